using static Quorvane.Engine.Existence;

namespace Quorvane.Engine;

public enum MaskMode { None, Inside, Outside }

/// <summary>Something to be seen: where it lies among the others, and how it is coloured.</summary>
public abstract class Drawable : Component
{
    /// <summary>Sorting order within its group; higher ones lie on top.</summary>
    public int Order { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>0 own colours, 1 grey.</summary>
    public float Grey { get; set; }

    /// <summary>Hit flash, 0 to 1.</summary>
    public float White { get; set; }

    /// <summary>0 covers what lies below, 1 adds its light to it.</summary>
    public float Glow { get; set; }

    /// <summary>Colour added to the parts of a rig that was hit.</summary>
    public Color HitColor { get; set; } = new(0, 0, 0, 0);

    public MaskMode Mask { get; set; }
    public MaskArea? MaskBy { get; set; }

    /// <summary>In the world; valid without a picture.</summary>
    public abstract Rect Bounds { get; }
}

/// <summary>Keeps what hangs below it together when things are sorted for drawing.</summary>
public sealed class SortGroup : Component
{
    public int Order { get; set; }
}

/// <summary>An upright window, or hole, for the drawables that obey it.</summary>
public sealed class MaskArea : Component
{
    public Vector2 Offset { get; set; }
    public Vector2 Size { get; set; } = new(2.56f, 2.56f);

    /// <summary>In the world.</summary>
    public Rect Bounds => Rect.Around(Position.XY() + Offset * Object.WorldScale, Vector2.Abs(Size * Object.WorldScale));

    /// <summary>The area a drawable obeys: its own choice, else the nearest one above it or beside those above it.</summary>
    internal static MaskArea? Of(Drawable drawable)
    {
        if (Exists(drawable.MaskBy)) return drawable.MaskBy;
        for (var above = drawable.Object.Parent; above != null; above = above.Parent)
        {
            if (above.Get<MaskArea>() is { } own) return own;
            for (var i = 0; i < above.ChildCount; i++)
                if (above.Child(i).Get<MaskArea>() is { } beside) return beside;
        }
        return null;
    }
}
