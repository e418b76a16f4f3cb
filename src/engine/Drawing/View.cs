using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

/// <summary>What one camera sees while a picture is made.</summary>
struct View
{
    /// <summary>Where the cameras stand; nothing nearer is drawn.</summary>
    public const float Nearest = -100;

    public Vector2 Centre, Half;

    /// <summary>From world units to places in the view, which run from -1 to 1.</summary>
    public Vector2 Scale;
    public Layer Draws;
    public ulong Key;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool Sees(Vector2 place, float reach)
    {
        var away = Vector2.Abs(place - Centre);
        return away.X <= Half.X + reach && away.Y <= Half.Y + reach;
    }

    public readonly bool Sees(Rect area) =>
        area.Min.X <= Centre.X + Half.X && area.Max.X >= Centre.X - Half.X && area.Min.Y <= Centre.Y + Half.Y && area.Max.Y >= Centre.Y - Half.Y;
}
