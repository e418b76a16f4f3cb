/*
 * Reads the text of a sound effect into a Recipe. Parse looks at the first word of each line:
 * keywords set the family, limit or room, `as` parses another clip by calling Parse again and
 * takes over its layers, and other lines go to LayerParser. Family and limit stay null until set,
 * so that copied values and defaults only fill gaps.
 */
namespace Quorvane.AssetBuilder.Audio;

/// <summary>A sound effect as text: its family, its layers and the room around it.</summary>
sealed record Recipe(Family Family, int Limit, double Room, List<Layer> Layers)
{
    /// <param name="read">Gives the text of another clip for <c>as CLIP +1</c>, or null.</param>
    public static Recipe Parse(string file, string text, Func<string, string?> read, int depth = 0)
    {
        Family? family = null;
        int? limit = null;
        var room = 0.0;
        var layers = new List<Layer>();
        LineReader? last = null;
        foreach (var line in LineReader.Lines(file, text))
        {
            last = line;
            switch (line.Peek)
            {
                case "family":
                    line.Word("family");
                    var name = line.Word("family");
                    family = Family.Find(name) ?? throw line.Error($"there is no family '{name}'");
                    break;
                case "limit":
                    line.Word("limit");
                    limit = line.Whole("limit");
                    break;
                case "rev":
                    line.Word("room");
                    room = line.Number("room");
                    if (room is <= 0 or > 10)
                        throw line.Error("a room lasts up to 10 seconds");
                    break;
                case "as":
                    line.Word("clip");
                    var clip = line.Word("clip");
                    var semitones = line.AtEnd ? 0 : line.Number("number of semitones");
                    // The depth starts at 0, so nine copies in a row still pass, while a circle
                    // ends here and not in a stack overflow.
                    if (depth > 8)
                        throw line.Error("these clips copy each other in a circle");
                    var other = Parse(clip + ".txt", read(clip) ?? throw line.Error($"there is no clip '{clip}'"), read, depth + 1);
                    // A family or limit line further down still overwrites what is copied here.
                    // The other limit is already filled in, so it goes before the default of this
                    // file's own family.
                    family ??= other.Family;
                    limit ??= other.Limit;
                    room = Math.Max(room, other.Room);
                    // +12 doubles the frequency factor and -12 halves it; without a number it is
                    // 1.
                    foreach (var layer in other.Layers)
                        layers.Add(layer.Shifted(Math.Pow(2, semitones / 12)));
                    break;
                default:
                    layers.Add(LayerParser.Parse(line, music: false));
                    break;
            }
            // Each case takes just the words it knows, so anything left over is a mistake.
            if (!line.AtEnd)
                throw line.Error($"'{line.Peek}' means nothing here");
        }

        if (last is null)
            throw new PatchException(file, 1, "the file says nothing");
        if (family is null)
            throw last.Error("the family is missing");
        return layers.Count == 0 ? throw last.Error("there is no layer") : new(family, limit ?? family.Limit, room, layers);
    }
}
