using System.Text.Json;

namespace Quorvane.Enemies;

/// <summary>A world as its file describes it. Drawings are named within the world's folder; speeds are in units a second.</summary>
/// <param name="Tint">Of the first and of the last stage; those between shade from one to the other.</param>
/// <param name="Shores">Pieces that are drawn to lie at the left border of the field, or mirrored at the right one.</param>
/// <param name="Turning">Pieces on whose pivot the drawing NAME-top turns, with its degrees a second.</param>
public sealed record TerrainFile(
    string Name, string[] Tint, string[] Shores, Dictionary<string, float> Turning, TerrainFile.Region[] Regions, int Meteors, int Clouds, string[] Flyers)
{
    /// <summary>A part of the world with a ground of its own.</summary>
    /// <param name="From">Its first stage within the world, from 0.</param>
    /// <param name="Layers">From the lowest up.</param>
    public sealed record Region(int From, FarLayer Far, Layer[] Layers, WeatherLayer? Weather = null);

    public sealed record FarLayer(string Art, float Speed);

    /// <param name="Gap">The usual open stretch between two pieces on one side.</param>
    /// <param name="Scale">With a dim <paramref name="Tint"/>, for what lies far below.</param>
    public sealed record Layer(string[] Pieces, float Speed, float Gap, float Scale = 1, string Tint = "#ffffff");

    /// <param name="Art">A drawing of the folder terrain/weather.</param>
    public sealed record WeatherLayer(string Art, string Tint, float Alpha, float Speed);

    static readonly JsonSerializerOptions options = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase, RespectRequiredConstructorParameters = true };

    public Region RegionOf(int stage) => Array.FindLast(Regions, region => region.From <= stage) ?? Regions[0];

    /// <summary>Null, with a line in the log, when the file is missing or wrong.</summary>
    public static TerrainFile? Read(int theme)
    {
        var file = $"terrains/{theme}.json";
        try
        {
            if (Assets.Text(file) is not { } text)
                Log.Warning($"There is no {file}");
            else if (JsonSerializer.Deserialize<TerrainFile>(text, options) is { Tint.Length: > 0, Regions.Length: > 0 } read)
                return read;
            else
                Log.Warning($"{file}: a world needs a tint and a region");
        }
        catch (JsonException e)
        {
            Log.Warning($"{file}: {e.Message}");
        }
        return null;
    }
}
