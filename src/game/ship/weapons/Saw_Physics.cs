using Quorvane.Combat;

namespace Quorvane.Ship;

/// <summary>The teeth of a saw: they tell its weapon what they touch, in every physics step.</summary>
public sealed class Saw_Physics : BulletBreaker
{
    public Action<SceneObject>? onCollision;

    protected override void Touch(SceneObject touched) => onCollision?.Invoke(touched);
}
