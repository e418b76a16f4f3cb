using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>A JSON value kept as its text, which travels as that value and not as a string. No text is JSON's null.</summary>
[JsonConverter(typeof(Converter))]
public readonly record struct Json(string? Text)
{
    /// <summary>Whether it is JSON at all, and no longer than the largest record.</summary>
    public bool IsFitToSend
    {
        get
        {
            try
            {
                JsonDocument.Parse(Text ?? "null").Dispose();
                return Encoding.UTF8.GetByteCount(Text ?? "") <= Lengths.Backup;
            }
            catch (Exception e) when (e is JsonException or ArgumentException)
            {
                return false;
            }
        }
    }

    sealed class Converter : JsonConverter<Json>
    {
        public override bool HandleNull => true;

        public override Json Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Null)
                return default;
            using var document = JsonDocument.ParseValue(ref reader);
            return new Json(document.RootElement.GetRawText());
        }

        public override void Write(Utf8JsonWriter writer, Json value, JsonSerializerOptions options) => writer.WriteRawValue(value.Text ?? "null");
    }
}
