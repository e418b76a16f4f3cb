/*
 * Follows the ship with a warning line until it is told to shoot, then strikes the place where it
 * stopped. SetTarget starts the routine, Shoot merely sets the flag that ends its loop, and the
 * routine returns the object to the pool after the strike.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>A mark that trails the ship on a line from the hand of the horned mask, and strikes where it is when it is told to.</summary>
public sealed class Wukong_Shoot : Component
{
    const int Explosion = 91002, Blast = 91009;
    const float Trailing = 2, StrikeTime = 0.25f;

    public float radiusAttack = 1.5f;
    public BeamLine line = null!;
    public Layer clearMaskTarget = Layer.Player;

    readonly Damager damager = new();
    readonly List<Collider> found = [];
    bool shoot;

    public void SetTarget(SceneObject point, SceneObject target, float dmg)
    {
        // A pooled mark still has the flag from its last strike; it must be cleared before the
        // routine starts, or the loop would end at once.
        shoot = false;
        damager.damage = dmg;
        StartRoutine(CheckEnemies(point, target));
    }

    public void Shoot() => shoot = true;

    IEnumerable<Wait> CheckEnemies(SceneObject point, SceneObject target)
    {
        Position = target.Position;
        for (var age = 0f; !shoot; age += Time.Delta)
        {
            // Covers a share of the remaining way: 0.04 of it for a frame of 0.02 seconds. The cap
            // of 1 keeps a long frame from overshooting.
            Position = Vector3.Lerp(Position, target.Position, MathF.Min(1, Trailing * Time.Delta));
            line.Warn(point.Position, Position, WarningLine.Pulse(age));
            yield return Wait.Frame;
        }
        line.Show(point.Position, Position, 0.3f, true);
        // The mark stands still during this wait, so a ship that leaves the circle in time is not
        // hit.
        yield return Wait.Seconds(StrikeTime);
        DestroyEffect();
        PoolingManager.PoolObject(Object);
    }

    void DestroyEffect()
    {
        Physics.AllInCircle(Position.XY(), radiusAttack, clearMaskTarget, found);
        foreach (var hit in found)
            if (hit.Get<Obj_Collider>()?.GetIHealth() != null)
                Hits.Hurt(hit, damager, true);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        Effects.Show(Explosion, Position);
        Effects.Show(Blast, Position);
    }
}
