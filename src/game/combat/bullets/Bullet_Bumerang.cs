using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Flies out, stops, and comes back to its thrower ever faster. It hurts all it touches on both ways.</summary>
public sealed class Bullet_Bumerang : Bullet_Object
{
    const float tDelay = 0.5f, SpeedChange = 30, Home = 0.2f;

    bool isMove;
    float speed, returnSpeed, t;
    Vector3 start;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        LocalAngle = startAngle;
        speed = returnSpeed = startSpeed;
        start = Position;
        t = 0;
        isMove = true;
    }

    public override void OnFrame()
    {
        if (!isMove)
            return;
        if (speed > 0)
        {
            Position += (Maths.Up(Angle) * (speed * Time.Delta)).WithZ();
            speed -= SpeedChange * Time.Delta;
        }
        else if (t < tDelay)
            t += Time.Delta;
        else
            Return();
    }

    public override void OnTriggerBegin(Collider other)
    {
        if (IsTarget(other) && other.Get<Obj_Collider>()?.GetIDamageable() != null)
            TellHit(other, true);
    }

    void Return()
    {
        var home = Exists(target) ? target!.Position : start;
        if (Vector2.Distance(Position.XY(), home.XY()) <= Home)
        {
            isMove = false;
            PoolBullet();
            return;
        }
        Position = Maths.MoveTowards(Position, home with { Z = Position.Z }, returnSpeed * Time.Delta);
        returnSpeed += SpeedChange * Time.Delta;
    }
}
