using System.Text.Json;

namespace Quorvane.Enemies;

/// <summary>A theme of the scenery as its file describes it.</summary>
public sealed record TerrainFile(string Name, string[] Tint, TerrainFile.FarLayer Far, TerrainFile.Layer[] Layers, string[] Props, int Meteors, int Clouds, string[] Flyers)
{
    public sealed record FarLayer(string Art, float Speed);
    public sealed record Layer(string[] Tiles, float Speed);

    static readonly JsonSerializerOptions options = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase, RespectRequiredConstructorParameters = true };

    /// <summary>Null, with a line in the log, when the file is missing or wrong.</summary>
    public static TerrainFile? Read(int theme)
    {
        var file = $"terrains/{theme}.json";
        try
        {
            if (Assets.Text(file) is { } text)
                return JsonSerializer.Deserialize<TerrainFile>(text, options);
            Log.Warning($"There is no {file}");
        }
        catch (JsonException e)
        {
            Log.Warning($"{file}: {e.Message}");
        }
        return null;
    }
}
