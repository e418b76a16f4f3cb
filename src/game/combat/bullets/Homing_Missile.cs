/*
 * Adds to its base a hold at the launch angle, a search at intervals and a way to give up the
 * chase. The base calls Search while there is no target and Follow while there is an active one;
 * both work with heldUntil.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Holds its launch angle for a moment, then follows its target.</summary>
public sealed class Homing_Missile : Missile
{
    const float SearchPause = 1;

    float heldUntil, startVelocity;
    bool follow;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        follow = true;
        // Holds an angle in degrees, despite its name.
        startVelocity = startAngle;
        heldUntil = Time.Now + timeDelay;
    }

    protected override void Search()
    {
        if (Time.Now < timeToCheck)
            return;
        // Set before the search, so that a vain one also waits a second for the next.
        timeToCheck = Time.Now + SearchPause;
        var found = FindTargets();
        if (found.Count == 0)
            return;
        // Taken from the list at once, because all missiles share it and the next search refills
        // it.
        target = found[Chance.Range(0, found.Count)].Object;
        // Too close to turn in time: it flies on as it was launched.
        if (IsClose(target.Position))
            heldUntil = float.MaxValue;
    }

    protected override void Follow(Vector3 goal)
    {
        if (Time.Now < heldUntil)
            Angle = startVelocity;
        else if (follow)
        {
            if (IsLockedNow)
                return;
            TurnTo(goal);
        }
        // Also runs during the hold: a missile that isn't homing and comes within radiusFree then
        // won't turn later either.
        if (!IsClose(goal))
            return;
        if (isHoming)
            spdLerp++;
        else
            follow = false;
    }

    protected override void DestroyedEffect(Vector3 at)
    {
        // Strike calls this wherever the hit was, so a hit off the field shows nothing.
        if (Field.Holds(at))
            base.DestroyedEffect(at);
    }
}
