namespace Quorvane.Engine;

/// <summary>One texture: a page of the atlas, or an image that came at run time.</summary>
public sealed class ArtPage
{
    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>Its file with colours already multiplied by alpha, or else the file's bytes as they came.</summary>
    public string? File { get; init; }
    public byte[]? Image { get; init; }

    /// <summary>Whether any picture may need it at any moment, so that the program keeps it ready from the start.</summary>
    public bool IsEverywhere { get; init; }

    /// <summary>For the program: what it has made of this page.</summary>
    public object? Texture { get; set; }

    /// <summary>Whether it holds the letters of the fonts, as distances to their outlines.</summary>
    public bool IsLetters { get; init; }

    /// <summary>How far the distances reach round a letter, in pixels.</summary>
    public float Spread { get; init; }

    // Kept while a draw list is made: the last picture and batch that used this page, and its place among their pages.
    internal int Picture, Batch;
    internal ushort Index, Slot;
}
