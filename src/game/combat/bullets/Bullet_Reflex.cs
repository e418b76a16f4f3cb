/*
 * Flies like its base, but turns back at the edge of the field until countReflex reaches
 * maxCountReflex; after that it may leave. SetBullet clears the count for each launch.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Bounces off the edges of the screen some times before it leaves.</summary>
public sealed class Bullet_Reflex : Bullet_Linearly
{
    public int maxCountReflex = 1;

    int countReflex;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        countReflex = 0;
    }

    public override void OnFrame()
    {
        if (!actived || stop)
            return;
        Advance(rootBltSpd * Time.Delta);
        if (!stop && countReflex < maxCountReflex && !Field.Holds(Position))
            Reflect();
    }

    /// <summary>
    /// A hit with onTheWay set ends the flight even when throughAll is on.
    /// </summary>
    protected override bool GoesThrough(bool onTheWay) => throughAll && !onTheWay;

    void Reflect()
    {
        var (inside, way) = (Field.Clamp(Position), velocityVector);
        var beyond = Position - inside;
        // Only movement further outwards is turned: 0.2 past the right edge with a positive way.X
        // flips X, while a negative one stays.
        if (beyond.X * way.X > 0)
            way.X = -way.X;
        if (beyond.Y * way.Y > 0)
            way.Y = -way.Y;
        // Already on its way back in, so this uses up no bounce.
        if (way == velocityVector)
            return;
        countReflex++;
        velocityVector = way;
        Position = inside;
        Angle = Maths.AngleOf(way.XY()) - 90;
    }
}
