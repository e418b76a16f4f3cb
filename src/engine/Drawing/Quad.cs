using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>
/// Pictures, whole or filled up to a share; a letter; a picture whose x axis runs along the quad's upward side;
/// and a white strip with smooth long edges.
/// </summary>
public enum QuadKind : byte { Picture, FillLeft, FillBottom, FillRing, Glyph, Turned, Smooth }

/// <summary>
/// One rectangle to draw, laid out as the graphics card reads it. Places are those of the view: -1 to 1, y up.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Quad
{
    /// <summary>Lower left corner, and the sides that start there.</summary>
    public Vector2 Corner, Across, Up;

    /// <summary>How far the opposite corner lies from where it would complete the parallelogram.</summary>
    public Vector2 Slant;

    /// <summary>The corner and the one opposite to it on the texture, 0 to 1.</summary>
    public Vector4 OnPage;

    /// <summary>Red, green, blue and alpha at the lower and the upper side, not premultiplied.</summary>
    public uint Lower, Upper;

    /// <summary>Colour added where the picture is.</summary>
    public uint Added;
    public byte Grey, White, Glow, Shine;

    /// <summary>Left, bottom, right and top of the mask, -1 to 1.</summary>
    public short MaskLeft, MaskBottom, MaskRight, MaskTop;

    /// <summary>Which part of the whole drawing this is, 0 to 1 from its lower left corner.</summary>
    public ushort PartLeft, PartBottom, PartRight, PartTop;

    /// <summary>Which texture of its batch.</summary>
    public ushort Page;
    public QuadKind Kind;
    public MaskMode Mask;

    /// <summary>Visible share of a filled picture; for glyphs where the edge lies in the distance field.</summary>
    public ushort Amount;

    /// <summary>How far a glyph's edge fades, in the same measure.</summary>
    public ushort Softness;

    internal readonly bool IsPlain => Kind == QuadKind.Picture && Mask == MaskMode.None && (Added | Grey | White | Shine) == 0;
}

/// <summary>
/// Quads that are drawn together: the first one, how many, and the first of their textures in the list's pages.
/// Plain ones are pictures without any effect but tint and glow.
/// </summary>
public readonly record struct Batch(int First, int Count, int FirstPage, int PageCount, bool IsPlain);
