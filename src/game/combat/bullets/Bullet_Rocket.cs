/*
 * Moves at bltSpd, which first falls to minSpd, rests there for timeDelayLaunch, and then climbs
 * back towards rootBltSpd. SetBullet starts this cycle, OnFrame drives it, and launch marks that
 * the sag is over. A hit or the end of the flight tells the shooter and pools the rocket.
 */
namespace Quorvane.Combat;

/// <summary>Leaves its tube fast, sags almost to a stop, and then takes off.</summary>
public sealed class Bullet_Rocket : Bullet_Flight
{
    const float SweepSpeed = 12;

    public float minSpd = 0.2f;

    /// <summary>Speed lost with each frame of the sag, and how quickly it comes back.</summary>
    public float deltaLerp = 0.5f, betaLerp = 5;

    /// <summary>Seconds at the lowest speed.</summary>
    public float timeDelayLaunch;

    public int explosion = 91007;

    float bltSpd, timeToLaunch;
    bool launch;

    /// <summary>
    /// Strike leaves stop set, so a rocket from the pool has to clear it.
    /// </summary>
    public override void OnEnable() => stop = false;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        linecastOn = startSpeed >= SweepSpeed;
        bltSpd = startSpeed;
        launch = false;
        Fly(startAngle, startSpeed, startLifetime);
    }

    public override void OnFrame()
    {
        // The sag takes a fixed amount per frame, not per second, so without the test of
        // Time.Scale a paused game would go on braking.
        if (!actived || stop || Time.Scale <= 0)
            return;
        if (!launch)
            Sag();
        else if (timeToLaunch < Time.Now)
            bltSpd = Maths.Lerp(bltSpd, rootBltSpd, betaLerp * Time.Delta);
        Advance(bltSpd * Time.Delta);
    }

    protected override bool Strike(Collider hit, Vector3 at, bool onTheWay)
    {
        if (actived)
            TellHit(hit);
        actived = false;
        stop = true;
        Effects.Show(explosion, at);
        PoolBullet();
        return true;
    }

    protected override void OnDestroyed()
    {
        TellEnd();
        PoolBullet();
    }

    void Sag()
    {
        // From speed 10 with the default values this takes 20 frames: 19 steps lead to 0.5, and
        // the next is held at 0.2.
        bltSpd = MathF.Max(minSpd, bltSpd - deltaLerp);
        if (bltSpd > minSpd)
            return;
        launch = true;
        timeToLaunch = Time.Now + timeDelayLaunch;
    }
}
