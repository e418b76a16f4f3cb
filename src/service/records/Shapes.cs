using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>Records from and to JSON. Unknown and doubled fields are refused; one that is left out takes its default, unless it is required.</summary>
static class Shapes
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Reads what came from outside.</summary>
    /// <exception cref="ShapeException">It is no sound record of that kind.</exception>
    public static T Check<T>(string? json)
    {
        Require(json != null && Encoding.UTF8.GetByteCount(json) <= Lengths.Backup);
        try
        {
            var record = Read<T>(json!);
            Require(record is not null && (record as IShape)?.IsSound() != false);
            return record;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or ArgumentException)
        {
            throw new ShapeException();
        }
    }

    /// <summary>Reads what the service itself has stored.</summary>
    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, options)!;

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

    /// <summary>An object of records that are JSON already; null for none, as everywhere in the tree.</summary>
    public static string? Join(IEnumerable<(string Key, string Value)> children) =>
        string.Join(',', children.Select(child => $"{Write(child.Key)}:{child.Value}")) is { Length: > 0 } members ? $"{{{members}}}" : null;

    public static bool Fits(string? text, int characters) => text == null || text.Length <= characters || text.EnumerateRunes().Count() <= characters;

    public static void Require(bool holds)
    {
        if (!holds)
            throw new ShapeException();
    }
}
