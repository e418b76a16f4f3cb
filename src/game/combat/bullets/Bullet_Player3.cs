/*
 * Runs a shot through three phases kept in stateBullet. SetBullet picks the gathering point and
 * sets the first deadline; OnFrame then moves the shot there, turns it through Aim, and lets it
 * fly. The deadlines are absolute times, so a reused bullet has to pass through SetBullet again.
 */
using Quorvane.Enemies;

namespace Quorvane.Combat;

/// <summary>Gathers at a point, aims at the nearest living enemy and shoots off.</summary>
public sealed class Bullet_Player3 : Bullet_Linearly
{
    enum Phase { Gathering, Aiming, Flying }

    const float GatherSpeed = 10, AimTime = 0.3f, AimRate = 26, IdleRate = 12;

    /// <summary>Shots that are given no point take these places beside their start in turn, so that a volley hangs at both wings.</summary>
    static readonly Vector3[] ownPlaces = [new(-1.3f, 0.5f, 0), new(1.3f, 0.5f, 0), new(-1.7f, -0.3f, 0), new(1.7f, -0.3f, 0)];
    static int placesTaken;

    static readonly HashSet<int> listIgroneEnemies = Cast.AllIgnoredBy(Ignorer.Shots);

    public float timeToCheckTarget = 0.5f;

    Phase stateBullet;
    Vector3 targetPoint;
    float timeToCheck, timeToLaunch;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        stateBullet = Phase.Gathering;
        timeToCheck = Time.Now + timeToCheckTarget;
        if (Exists(target))
            targetPoint = target!.Position;
        else
        {
            // The counter is shared by all these shots: at 5 it gives index 1, so the shot gathers
            // 1.3 to the right and 0.5 above its start.
            targetPoint = Position + ownPlaces[placesTaken++ % ownPlaces.Length];
            Angle = AngleTo(targetPoint);
        }
    }

    public override void OnFrame()
    {
        if (stop)
            return;
        // Once a deadline has passed, the guarded case no longer matches, and the plain one below
        // it spends that frame on the change of phase alone.
        switch (stateBullet)
        {
            case Phase.Gathering when Time.Now <= timeToCheck:
                Position = Maths.MoveTowards(Position, targetPoint, GatherSpeed * Time.Delta);
                break;
            case Phase.Gathering:
                stateBullet = Phase.Aiming;
                timeToLaunch = Time.Now + AimTime;
                // The target passed in served only as a gathering point; dropping it makes Aim
                // search for an enemy.
                target = null;
                break;
            case Phase.Aiming when Time.Now <= timeToLaunch:
                Aim();
                break;
            case Phase.Aiming:
                stateBullet = Phase.Flying;
                Head(Angle);
                break;
            default:
                Advance(rootBltSpd * Time.Delta);
                return;
        }
        EndIfOver(Position);
    }

    /// <summary>The nearest living enemy on the field, or none.</summary>
    public SceneObject? FindAndAttackEnemy() =>
        TargetFinder.Nearest(Position.XY(), TargetFinder.TallField, bulletInfo.targetLayer, listIgroneEnemies);

    void Aim()
    {
        // A target is kept while it exists; without one the search runs again in each aiming
        // frame.
        if (!Exists(target))
            target = FindAndAttackEnemy();
        // Without an enemy it turns back to 0, straight up, and more gently: in a frame of 1/60 s
        // the factor is 0.2 instead of 0.43.
        Angle = target != null
            ? Maths.LerpAngle(Angle, AngleTo(target.Position), AimRate * Time.Delta)
            : Maths.LerpAngle(Angle, 0, IdleRate * Time.Delta);
    }

    [ProcessReset]
    static void ResetStatics() => placesTaken = 0;
}
