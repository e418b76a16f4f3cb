namespace Quorvane.Engine;

/// <summary>An upright window, or hole, for the drawables that obey it.</summary>
public sealed class MaskArea : Component
{
    public Vector2 Offset { get; set; }
    public Vector2 Size { get; set; } = new(2.56f, 2.56f);

    /// <summary>In the world.</summary>
    public Rect Bounds => Rect.Around(Position.XY() + Offset * Object.WorldScale, Vector2.Abs(Size * Object.WorldScale));

    /// <summary>Grows whenever an area is switched or the tree changes, so that drawables look for theirs again.</summary>
    internal static int Changes { get; set; }

    /// <summary>The area a drawable obeys: its own choice, else the nearest one above it or beside those above it.</summary>
    internal static MaskArea? Of(Drawable drawable) => drawable.ActiveMask;

    /// <summary>The nearest one on an object or those above it, or on a child of any of them.</summary>
    internal static MaskArea? Nearest(SceneObject? from)
    {
        for (var at = from; at != null; at = at.Parent)
        {
            if (ActiveOn(at) is { } own)
                return own;
            for (var i = 0; i < at.ChildCount; i++)
                if (ActiveOn(at.Child(i)) is { } beside)
                    return beside;
        }
        return null;
    }

    internal override void ActivityChanged(bool active) => Changes++;

    static MaskArea? ActiveOn(SceneObject one) => one.ActiveInTree && one.Get<MaskArea>() is { Enabled: true } area ? area : null;
}
