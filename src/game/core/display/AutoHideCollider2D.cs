namespace Quorvane.Core;

/// <summary>An enemy fires and can be hurt only while this object is in the picture.</summary>
public sealed class AutoHideCollider2D : Component
{
    public SceneObject? parent;

    ICanAttack? iCanAttack;
    Vector2 extents;

    public override void OnCreate() => iCanAttack = parent?.Get<ICanAttack>();

    public override void OnStart()
    {
        if (Camera.Main is { } camera)
            extents = new Vector2(camera.Aspect, 1) * camera.Size;
    }

    public override void OnFrame()
    {
        if (iCanAttack == null)
            return;
        var at = Vector2.Abs(Position.XY());
        iCanAttack.IsCanAttack = at.X < extents.X && at.Y < extents.Y;
    }
}
