using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

public enum MaskMode : byte { None, Inside, Outside }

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

    internal int ListIndex = -1;
    SceneObject? maskSoughtFor;
    MaskArea? nearestMask;
    int masksThen;

    /// <summary>Writes its quads, if any of it can be seen there.</summary>
    internal abstract void Draw(DrawList list, in View view);

    internal MaskArea? ActiveMask
    {
        get
        {
            if (MaskBy is { Gone: false })
                return MaskBy;
            if (maskSoughtFor != Object.Parent || masksThen != MaskArea.Changes)
            {
                (maskSoughtFor, masksThen) = (Object.Parent, MaskArea.Changes);
                nearestMask = MaskArea.Nearest(Object.Parent);
            }
            return nearestMask;
        }
    }

    /// <summary>The fade of everything above, while a picture is made.</summary>
    private protected float Fade => Object.Scope.Fade(DrawList.Picture);

    /// <summary>Writes what all quads of this drawable share; false when nothing of it would be seen.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private protected bool Begin(out Quad style, in View view)
    {
        style = default;
        var fade = Color.A * Fade;
        if (fade <= 0)
            return false;
        style.Lower = style.Upper = DrawList.Pack(Color with { A = fade });
        if (HitColor.A > 0)
            style.Added = DrawList.Pack(HitColor);
        if (Grey != 0)
            style.Grey = DrawList.Share(Grey);
        if (White != 0)
            style.White = DrawList.Share(White);
        if (Glow != 0)
            style.Glow = DrawList.Share(Glow);
        style.PartRight = style.PartTop = ushort.MaxValue;
        if (Mask != MaskMode.None && ActiveMask is { } area)
        {
            style.Mask = Mask;
            var from = (area.Bounds.Min - view.Centre) * view.Scale;
            var to = (area.Bounds.Max - view.Centre) * view.Scale;
            (style.MaskLeft, style.MaskBottom, style.MaskRight, style.MaskTop) = (Place(from.X), Place(from.Y), Place(to.X), Place(to.Y));
            if (Mask == MaskMode.Inside && (style.MaskLeft >= style.MaskRight || style.MaskBottom >= style.MaskTop))
                return false;
        }
        return true;

        static short Place(float inView) => (short)(Math.Clamp(inView, -1, 1) * short.MaxValue);
    }

    internal override void ActivityChanged(bool active)
    {
        if (active)
            DrawList.Add(this);
        else
            DrawList.Remove(this);
    }
}
