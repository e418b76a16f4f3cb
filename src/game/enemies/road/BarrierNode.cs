/*
 * Switches a post between standing and broken, and breaks it on a hit or on contact. Barrier calls
 * Init to make it stand; TakeDamage, Destroyed and OnTriggerStay all end in Break, which shows the
 * effect and turns the collider off until the next Init.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>A post with its field: any hit opens it, and whoever flies into it is hurt.</summary>
public sealed class BarrierNode : Component, IDamageable
{
    const int BreakEffect = 91010, ShakeSteps = 20;
    const float ShakeLevel = 0.5f;

    public float damage = 50;
    public SceneObject activeObj = null!, dieObj = null!;

    Damager? damager;

    public void Init() => Active(true);

    public void Active(bool active)
    {
        activeObj.SetActive(active);
        dieObj.SetActive(!active);
        Get<Collider>()!.Enabled = active;
    }

    public void TakeDamage(Damager damager, bool ignoreInvincible) => Break();
    public void Destroyed() => Break();

    public override void OnTriggerStay(Collider other)
    {
        if (!Field.Holds(Position) || other.Object.Tag is not (Tag.Player or Tag.Enemy) || other.Get<Obj_Collider>() is not { } target)
            return;
        // Only those that come straight down in formation fly that low.
        if (other.GetInParents<Enemy_Movement>() is { } enemy
            && (enemy.typeMove != Enemy_Movement.TypeMove.PointToPoint || enemy.Position.Z != GameLayer.layerEnemy))
            return;
        // Made at the first contact and kept, so a later change of damage has no effect.
        damager ??= new Damager(damage);
        target.GetIDamageable()?.TakeDamage(damager, false);
        Break();
        if (other.Object.Tag == Tag.Player)
            VibrateCamera.ActionVibrateStatic(ShakeSteps, ShakeLevel);
    }

    void Break()
    {
        PoolingManager.GetObject(BreakEffect, Position)?.SetActive(true);
        Active(false);
    }
}
