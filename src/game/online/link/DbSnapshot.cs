using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>What was stored at a path, as JSON text; null when nothing was.</summary>
public sealed record DbSnapshot(string? Json)
{
    [MemberNotNullWhen(true, nameof(Json))]
    public bool HasValue => Json != null;

    /// <summary>The value as a record; null when nothing is stored, or something of another shape, which counts as a failed read.</summary>
    public T? Read<T>() where T : class
    {
        try
        {
            return HasValue ? JsonParse.FromJson<T>(Json) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
