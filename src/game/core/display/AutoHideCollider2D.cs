namespace Quorvane.Core;

/// <summary>An enemy fires and can be hurt only while this object is in the picture.</summary>
public sealed class AutoHideCollider2D : Component
{
    public SceneObject? parent;

    ICanAttack? iCanAttack;

    public override void OnCreate() => iCanAttack = parent?.Get<ICanAttack>();

    public override void OnFrame() => iCanAttack?.IsCanAttack = Field.Holds(Position);
}
