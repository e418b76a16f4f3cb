namespace Quorvane.Engine;

/// <summary>Widths of the parts of a sliced picture that keep their size, in pixels.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom);

/// <summary>A picture from the atlas: where it lies there and how large it is meant to be.</summary>
public sealed class Art
{
    public required string Name { get; init; }
    public required Vector2 Pixels { get; init; }
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>In pixels from the upper left corner.</summary>
    public Vector2 Pivot { get; init; }
    public Edges Border { get; init; }

    /// <summary>The atlas page and the trimmed rectangle on it, in pixels, and that rectangle's place in the whole picture.</summary>
    public required ArtPage Page { get; init; }
    public Vector2 Place { get; init; }
    public Vector2 TrimmedSize { get; init; }
    public Vector2 TrimmedAt { get; init; }

    /// <summary>Width and height in world units.</summary>
    public Vector2 Size => Pixels / PixelsPerUnit;

    /// <summary>
    /// Makes art from a PNG or JPEG file at run time, centred, 100 pixels a unit; null and a warning when it is neither.
    /// </summary>
    public static Art? Decode(ReadOnlySpan<byte> image)
    {
        if (ImageHeader.SizeOf(image) is not { } size)
        {
            Log.Warning("An image could not be read: it is neither a PNG nor a JPEG file of a usable size");
            return null;
        }
        var pixels = new Vector2(size.Width, size.Height);
        return new Art
        {
            Name = "",
            Pixels = pixels,
            Pivot = pixels / 2,
            TrimmedSize = pixels,
            Page = new ArtPage { Width = size.Width, Height = size.Height, Image = image.ToArray() },
        };
    }

    /// <summary>The trimmed rectangle in world units from the pivot, y up.</summary>
    internal ref readonly Rect Trimmed
    {
        get
        {
            if (reach < 0)
                Measure();
            return ref trimmed;
        }
    }

    /// <summary>Lower left and upper right corner on the page, 0 to 1.</summary>
    internal ref readonly Vector4 OnPage
    {
        get
        {
            if (reach < 0)
                Measure();
            return ref onPage;
        }
    }

    /// <summary>The farthest that any of it lies from the pivot, in world units.</summary>
    internal float Reach
    {
        get
        {
            if (reach < 0)
                Measure();
            return reach;
        }
    }

    // Measured when first drawn, for it is read for every sprite of every picture.
    Rect trimmed;
    Vector4 onPage;
    float reach = -1;

    void Measure()
    {
        var page = new Vector2(Page.Width, Page.Height);
        trimmed = new Rect(new Vector2(TrimmedAt.X - Pivot.X, Pivot.Y - TrimmedAt.Y - TrimmedSize.Y) / PixelsPerUnit,
            new Vector2(TrimmedAt.X + TrimmedSize.X - Pivot.X, Pivot.Y - TrimmedAt.Y) / PixelsPerUnit);
        onPage = new Vector4(Place.X, Place.Y + TrimmedSize.Y, Place.X + TrimmedSize.X, Place.Y) / new Vector4(page, page.X, page.Y);
        reach = Vector2.Max(Vector2.Abs(trimmed.Min), Vector2.Abs(trimmed.Max)).Length();
    }
}
