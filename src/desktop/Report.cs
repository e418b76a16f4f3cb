using System.IO;
using System.Text.Json;

namespace Quorvane.Desktop;

/// <summary>Writes what happened in a run for scripts to read.</summary>
static class Report
{
    public static void Write(string file, Measures measures, long frames, string reached, string board)
    {
        var figures = RunFigures.Current;
        using var stream = File.Create(file);
        using var json = new Utf8JsonWriter(stream, new JsonWriterOptions { Indented = true });
        json.WriteStartObject();
        json.WriteString("outcome", figures.Outcome);
        json.WriteString("reached", reached);
        json.WriteString("board", board);
        json.WriteNumber("frames", frames);
        json.WriteNumber("stage", figures.Stage);
        json.WriteNumber("mode", figures.Mode);
        json.WriteNumber("kills", figures.Kills);
        json.WriteNumber("coins", figures.Coins);
        json.WriteNumber("damageTaken", figures.DamageTaken);
        json.WriteNumber("quietSeconds", MathF.Round(figures.QuietSeconds, 2));
        json.WriteNumber("thinShare", MathF.Round(figures.ThinShare, 3));
        json.WriteNumber("liveObjects", figures.LiveObjects);
        json.WriteNumber("pooledObjects", figures.PooledObjects);
        json.WriteNumber("frameMsMedian", MathF.Round(measures.Share(0.5), 4));
        json.WriteNumber("frameMsP99", MathF.Round(measures.Share(0.99), 4));
        json.WriteNumber("frameMsMax", MathF.Round(measures.Share(1), 4));
        json.WriteNumber("bytesPerFrame", measures.BytesPerFrame);
        json.WritePropertyName("ranking");
        JsonSerializer.Serialize(json, figures.Ranking, JsonSerializerOptions.Web);
        WriteList(json, "warnings", Log.Warnings);
        WriteList(json, "errors", Log.Errors);
        json.WriteEndObject();
    }

    static void WriteList(Utf8JsonWriter json, string name, IReadOnlyList<string> lines)
    {
        json.WriteStartArray(name);
        foreach (var line in lines)
            json.WriteStringValue(line);
        json.WriteEndArray();
    }
}
