/*
 * Steps straight towards the ship each frame, and on contact trades itself for a burst from the
 * pool, posting EMPAttack if the ship could take the touch.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>An orb that drifts after the ship and silences its weapons when it touches it.</summary>
public sealed class EMP : Component
{
    const int Burst = 90003;

    public float speed = 1;

    readonly Damager touch = new();
    bool impact;

    public override void OnEnable() => impact = false;

    public override void OnFrame()
    {
        var player = GP_Datas.Instance.player;
        if (Exists(player))
            Position = Maths.MoveTowards(Position, player.Position, speed * Time.Delta);
    }

    public override void OnTriggerBegin(Collider other)
    {
        // Once a touch has landed, impact blocks further contacts until the orb is enabled again.
        if (impact || other.Object != GP_Datas.Instance.player || other.Get<Obj_Collider>() is not { } ship)
            return;
        if (ship.GetIDamageable() is { } damageable)
        {
            damageable.TakeDamage(touch, false);
            this.PostEvent(EventID.EMPAttack);
            impact = true;
        }
        // Read before the orb is pooled, because the burst has to appear where the contact was.
        var at = Position;
        PoolingManager.PoolObject(Object);
        PoolingManager.GetObject(Burst, at)?.SetActive(true);
    }
}
