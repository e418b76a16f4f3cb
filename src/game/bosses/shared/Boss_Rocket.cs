using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Bosses;

/// <summary>Sends a rocket up; a mark follows the ship, stands still, and then the rocket comes down on it.</summary>
public sealed class Boss_Rocket : Component
{
    const int Mark = 90007, Rocket = 90008, Explosion = 91007;
    const float Above = 24;

    [Plays("Launch")] public Animator animator = null!;
    public SceneObject? target, bullet;

    /// <summary>Seconds to the first launch, between the mark's stop and the fall, of the chase, and between two strikes.</summary>
    public float startTime, delay = 0.1f, duration = 3, loopTime = 3;

    /// <summary>Reach of the strike, and its damage before the run makes it stronger.</summary>
    public float ranger = 2, damage = 600;

    readonly Damager damager = new();
    ObjectMove mark = null!, rocket = null!;

    public override void OnStart()
    {
        target = PoolingManager.GetObject(Mark)!;
        bullet = PoolingManager.GetObject(Rocket)!;
        mark = target.Get<ObjectMove>()!;
        rocket = bullet.Get<ObjectMove>()!;
        Delay(nameof(AttackRocket), startTime);
    }

    public override void OnDisable()
    {
        CancelDelayed(nameof(AttackRocket));
        // A strike that is under way would have nobody left to end it.
        target?.SetActive(false);
        bullet?.SetActive(false);
    }

    public void AttackRocket() => animator.Trigger("Launch");

    public void ShootOut()
    {
        bullet!.Angle = 0;
        rocket.SetMoveToPosition(Position, Position + new Vector3(0, Above, 0), Check);
    }

    public void Check()
    {
        if (GP_Datas.Instance.player is { } ship && Exists(ship))
            mark.SetMoveToTarget(ship.Position, ship, duration, Attack);
    }

    public void Attack()
    {
        bullet!.Angle = 180;
        rocket.SetMoveToTargetDelay(target!.Position + new Vector3(0, Above, 0), target, delay, CheckHit);
    }

    public void CheckHit()
    {
        Effects.Show(Explosion, target!.Position);
        target.SetActive(false);
        bullet!.SetActive(false);
        if (GP_Datas.Instance.player is { } ship && Exists(ship) && (ship.Position - target.Position).XY().Length() < ranger)
        {
            damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
            Hits.Hurt(ship, damager);
        }
        Delay(nameof(AttackRocket), loopTime);
    }
}
