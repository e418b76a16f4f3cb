using System.Text.Json;

namespace Quorvane.Core;

/// <summary>JSON of any object, by its public fields and properties.</summary>
public static class JsonParse
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    public static string ToJson(object? value) => JsonSerializer.Serialize(value, options);

    /// <exception cref="JsonException">The text is no JSON of that type.</exception>
    public static T? FromJson<T>(string json) => JsonSerializer.Deserialize<T>(json, options);
}
