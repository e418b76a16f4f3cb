using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

/// <summary>What all that hangs below an object shares when it is drawn: its sort group and its fade.</summary>
sealed class DrawScope(SceneObject? owner)
{
    /// <summary>Of everything without a group or a fade.</summary>
    public static readonly DrawScope Plain = new(null);

    int measured;
    float fade = 1;
    ulong groupKey;

    public DrawScope? Above;
    public SortGroup? Group;

    /// <summary>The product of all fades up the tree.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Fade(int picture)
    {
        if (measured != picture)
            Measure(picture);
        return fade;
    }

    /// <summary>The group's part of the sorting key.</summary>
    public ulong GroupKey(int picture)
    {
        if (measured != picture)
            Measure(picture);
        return groupKey;
    }

    void Measure(int picture)
    {
        measured = picture;
        if (owner == null)
            return;
        fade = owner.Fade * (Above?.Fade(picture) ?? 1);
        groupKey = Group == null ? 0 : DrawKey.Group(Group);
    }
}
