using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Base of the enemies that go for the ship instead of flying a way of their own.</summary>
public abstract class ShipHunter : Component
{
    /// <summary>Enough to break any of them.</summary>
    const float Everything = 9999999;

    /// <summary>The enemy that moves; this component may sit on its body.</summary>
    public SceneObject parentMove = null!;

    /// <summary>How near the ship must be.</summary>
    public float radius = 3;

    /// <summary>The field: left, right, bottom, top.</summary>
    public Vector4 border = new(-10, 10, -20, 20);

    readonly Damager shipDamager = new(), ownDamager = new(Everything);

    protected static SceneObject? Target => GP_Datas.Instance.player;
    protected static bool HasTarget => Exists(Target);
    protected float Distance => Vector2.Distance(parentMove.Position.XY(), Target!.Position.XY());

    protected bool IsOutside
    {
        get
        {
            var at = parentMove.Position;
            return at.X < border.X || at.X > border.Y || at.Y < border.Z || at.Y > border.W;
        }
    }

    protected void Leave() => parentMove.Get<Enemy_Destroy>()!.Destroy(DestroyType.WhenDone);
    protected void BreakItself() => parentMove.Get<IDamageable>()!.TakeDamage(ownDamager, false);

    /// <param name="dmg">Before the run makes it stronger.</param>
    protected void HurtShip(float dmg)
    {
        if (!HasTarget || Target!.GetInParents<Obj_Collider>()?.GetIDamageable() is not { } ship)
            return;
        shipDamager.damage = Enemy_Get_Datas.GetDamagePowered(dmg);
        ship.TakeDamage(shipDamager, false);
    }
}
