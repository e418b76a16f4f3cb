using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>A tentacle that strikes once and is gone.</summary>
public sealed class Tentacle_Destroy2 : Component
{
    [Plays("Attack", ends: nameof(Die))]
    public Animator animator = null!;
    public SceneObject parent = null!;

    public override void OnEnable() => animator.Trigger("Attack");

    public void Die() => PoolingManager.PoolObject(parent);
}
