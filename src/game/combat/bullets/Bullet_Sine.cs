/*
 * Keeps two places: pos runs straight along the heading, and Position is pos plus a sideways
 * offset. SetBullet fixes the starting point and the swing axis, OnFrame moves both places, and
 * OnPhysics ends the flight at the border. The speed comes from MoveSpeed, not from startSpeed.
 */
namespace Quorvane.Combat;

/// <summary>Flies the way it faces, swinging from side to side.</summary>
public sealed class Bullet_Sine : Bullet_Contact
{
    public float MoveSpeed = 2;

    /// <summary>Radians per second, and half the width of the swing.</summary>
    public float frequency = 10, magnitude = 1;

    public Boundary border = new(-10, 10, -15, 15);

    Vector3 axis, pos;
    float lifeTime;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        collided = false;
        // Counts the seconds flown; from 0 the sine is 0 too, so the swing begins at the launch
        // point without a jump.
        lifeTime = 0;
        pos = Position;
        axis = Maths.Right(Angle).WithZ();
    }

    public override void OnFrame()
    {
        if (collided)
            return;
        lifeTime += Time.Delta;
        pos += (Maths.Up(Angle) * (MoveSpeed * Time.Delta)).WithZ();
        // With the default values the offset first peaks at 1 after about 0.16 s, and a full swing
        // takes about 0.63 s.
        Position = pos + axis * (MathF.Sin(lifeTime * frequency) * magnitude);
    }

    public override void OnPhysics()
    {
        // Tests the middle line, so a swing across the border doesn't end the flight.
        if (!collided && !border.Holds(pos))
            OnDestroyed();
    }

    // The spark travels with what it sits on.
    protected override void DestroyedEffect(SceneObject? fxParent, Vector3 fxPosition) =>
        Effects.ShowHit(fxDestroyIndex, fxPosition, this, fxParent)?.SetParent(fxParent);
}
