using System.Text.Json;

namespace Quorvane.Enemies;

/// <summary>A theme of the scenery as its file describes it.</summary>
public sealed record TerrainFile(string Name, string[] Tint, TerrainFile.FarLayer Far, TerrainFile.Layer[] Layers, int Meteors, int Clouds, string[] Flyers)
{
    public sealed record FarLayer(string Art, float Speed);

    /// <param name="Room">What may be added to a tile, by its name.</param>
    public sealed record Layer(string[] Tiles, float Speed, Dictionary<string, Room>? Room = null);

    /// <param name="Props">Those that the tile doesn't show yet.</param>
    /// <param name="Open">Places without a drawing: left, bottom, right, top from the tile's middle.</param>
    public sealed record Room(string[] Props, float[][] Open);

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
