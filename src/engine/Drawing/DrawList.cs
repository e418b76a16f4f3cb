namespace Quorvane.Engine;

/// <summary>What a camera frame consists of: sorted quads, in batches of one texture page each.</summary>
public sealed class DrawList
{
    static readonly DrawList list = new();

    internal static DrawList Build() => list;
}
