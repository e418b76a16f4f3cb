namespace Quorvane.Combat;

/// <summary>Flies up the screen in a number of waves, each six units high, and then straight on.</summary>
public sealed class Bullet_SineWave : Bullet_Contact
{
    const float WaveHeight = 6;

    /// <summary>Half the width of the swing, times the launch angle.</summary>
    public float height = 30;

    public Boundary border = new(-6, 6, -20, 10);

    float speed, timePeriod, timeSinceStart, wavesEnd, m_height, pivot, standsUntil;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        collided = false;
        pivot = Position.X;
        speed = startSpeed;
        // Without an angle there is no swing; without speed it would stand there for ever.
        m_height = startAngle == 0 || startSpeed == 0 ? 0 : height / MathF.Abs(startAngle);
        standsUntil = startSpeed == 0 ? Time.Now + startLifetime : float.MaxValue;
        timePeriod = startSpeed == 0 ? 1 : WaveHeight / startSpeed;
        timeSinceStart = startAngle > 0 ? timePeriod / 2 : timePeriod;
        wavesEnd = timeSinceStart + startLifetime * timePeriod;
    }

    public override void OnFrame()
    {
        if (collided)
            return;
        var next = Position;
        next.X = pivot + m_height * MathF.Sin(MathF.Tau / timePeriod * timeSinceStart);
        next.Y += speed * Time.Delta;
        if (timeSinceStart < wavesEnd)
            timeSinceStart += Time.Delta;
        Position = next;
    }

    public override void OnPhysics()
    {
        if (!collided && (!border.Holds(Position) || Time.Reached(standsUntil)))
            OnDestroyed();
    }
}
