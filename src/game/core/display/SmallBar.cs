namespace Quorvane.Core;

/// <summary>The plain bars over machines.</summary>
public static class SmallBar
{
    /// <summary>Fills a share of a bar of that size, from the left.</summary>
    public static void Show(Sprite fill, Vector2 size, float share)
    {
        fill.Size = size with { X = size.X * share };
        fill.LocalPosition = fill.LocalPosition with { X = size.X * (share - 1) / 2 };
    }
}
