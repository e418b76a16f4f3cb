/*
 * Holds what WaveReader.ReadLibrary puts in and looks it up again when a record names a path or a
 * formation. PathOf and FormOf both split the written shape with ReadShape, find the name, and let
 * Moved mirror and shift the places. An unknown name or a malformed shape throws a
 * FormatException, which the reader turns into an error with its line.
 */
namespace Quorvane.Enemies;

/// <summary>What layouts share: paths, formations, and groups for generated layouts.</summary>
public sealed class WaveLibrary
{
    /// <summary>
    /// The key is the shape once parsed, not its text, so "sweep@1" and "sweep@1,0" share one
    /// curve.
    /// </summary>
    readonly Dictionary<(string Name, bool Mirrored, Vector2 Shift), BezierPath> curves = [];

    public Dictionary<string, (Vector2[] Places, bool IsClosed)> Paths { get; } = [];
    public Dictionary<string, Vector2[][]> Forms { get; } = [];
    public List<WaveBeat> Beats { get; } = [];

    /// <summary>A path by the way it is written: "-sweep@1,0" is mirrored, then moved. Equal ones share their curve.</summary>
    public BezierPath PathOf(string shape)
    {
        var (name, mirrored, shift) = ReadShape(shape);
        if (!Paths.TryGetValue(name, out var path))
            throw new FormatException($"there is no path \"{name}\"");
        if (!curves.TryGetValue((name, mirrored, shift), out var curve))
            curves[(name, mirrored, shift)] = curve = BezierPath.Through(Moved(path.Places, mirrored, shift), path.IsClosed);
        return curve;
    }

    public Vector2[][] FormOf(string shape)
    {
        var (name, mirrored, shift) = ReadShape(shape);
        if (!Forms.TryGetValue(name, out var form))
            throw new FormatException($"there is no formation \"{name}\"");
        // Makes new arrays at each call, so the stored formation stays as it was read.
        return Array.ConvertAll(form, line => Moved(line, mirrored, shift));
    }

    static (string, bool, Vector2) ReadShape(string shape)
    {
        // Only a minus at the front mirrors; those after the @ belong to the numbers. "-a@-1,2"
        // gives the name a, mirrored, with a shift of (-1, 2).
        var mirrored = shape.StartsWith('-');
        var parts = shape.TrimStart('-').Split('@');
        var shift = Vector2.Zero;
        if (parts.Length > 1)
        {
            var numbers = parts[1].Split(',');
            if (parts.Length > 2 || numbers.Length > 2 || !WavePoint.TryNumber(numbers[0], out shift.X)
                || numbers.Length > 1 && !WavePoint.TryNumber(numbers[1], out shift.Y))
                throw new FormatException($"\"{shape}\" is no shape: [-]name[@dx[,dy]]");
        }
        return (parts[0], mirrored, shift);
    }

    /// <summary>
    /// Mirroring comes before the shift, so the shift keeps its direction: (2, 5) mirrored and
    /// moved by (1, 0) ends at (-1, 5), not at (-3, 5).
    /// </summary>
    static Vector2[] Moved(Vector2[] places, bool mirrored, Vector2 shift) =>
        Array.ConvertAll(places, place => (mirrored ? place with { X = -place.X } : place) + shift);
}
