namespace Quorvane.Combat;

/// <summary>Turns steadily while it flies, by a set amount or by chance.</summary>
public sealed class Bullet_Curve : Bullet_Linearly
{
    const int randomTheta = 3;
    const float MostTurn = 30;

    /// <summary>Draws a turn at each launch and may let it grow.</summary>
    public bool randomCurve;

    /// <summary>The drawn turn grows without limit and counts for each frame: the bullet spirals ever tighter.</summary>
    public bool circle;

    /// <summary>Degrees per second, counter-clockwise.</summary>
    public float deltaCurve = 0.5f;

    /// <summary>Seconds of straight flight before it turns.</summary>
    public float timeToAddSpeed;
    public float minAddSpeed = 0.004f;

    int beta = 1;
    bool addSpeed;
    float timeAddSpeed;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        if (randomCurve)
        {
            deltaCurve = 5 * Chance.Range(0, randomTheta);
            beta = Chance.Range(0, 6) < 4 ? 1 : -1;
            deltaCurve *= beta;
            addSpeed = Chance.Range(0, 6) < 3;
        }
        timeAddSpeed = Time.Now + timeToAddSpeed;
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
    }

    public override void OnFrame()
    {
        if (!actived || stop)
            return;
        Advance(rootBltSpd * Time.Delta);
        if (!stop && (timeToAddSpeed <= 0 || Time.Reached(timeAddSpeed)))
            Turn();
    }

    protected override bool GoesThrough(bool onTheWay) => throughAll && !onTheWay;

    void Turn()
    {
        if (randomCurve && (circle || addSpeed && MathF.Abs(deltaCurve) < MostTurn) && Time.Scale > 0)
            deltaCurve += Chance.Range(minAddSpeed, 1.5f * minAddSpeed) * beta * 100;
        Angle += deltaCurve * (randomCurve && circle ? Time.Scale : Time.Delta);
        Head(Angle);
    }
}
