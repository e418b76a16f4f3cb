namespace Quorvane.Engine;

/// <summary>What all that hangs below an object shares when it is drawn: its sort group, its fade, and who counts its place in the tree.</summary>
sealed class DrawScope
{
    readonly SceneObject owner;
    int measured;
    float fade;
    ulong groupKey;

    public DrawScope? Above;
    public SortGroup? Group;

    /// <summary>The scene root or pool copy within which things are counted.</summary>
    public SceneObject Top;

    public DrawScope(SceneObject owner) => this.owner = Top = owner;

    /// <summary>The product of all fades up the tree.</summary>
    public float Fade(int picture)
    {
        if (measured != picture) Measure(picture);
        return fade;
    }

    /// <summary>The group's part of the sorting key.</summary>
    public ulong GroupKey(int picture)
    {
        if (measured != picture) Measure(picture);
        return groupKey;
    }

    void Measure(int picture)
    {
        measured = picture;
        fade = owner.Fade * (Above?.Fade(picture) ?? 1);
        groupKey = Group == null ? 0 : DrawKey.Group(Group.Order, Group.Object.Position.Z, Group.Rank);
    }
}
