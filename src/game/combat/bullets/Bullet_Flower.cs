using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Drifts to a point near its target and opens there; what it does then is up to its attack clip.</summary>
public sealed class Bullet_Flower : Bullet_Object
{
    const float Near = 0.1f, Share = 5.3f;

    [Plays("Attack")] public Animator? anim;

    Vector3 targetPosition;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        targetPosition = Exists(target) ? PointNear(target!.Position.XY()) : Vector3.Zero;
        SetActive(true);
        StartRoutine(Attack());
    }

    Vector3 PointNear(Vector2 goal)
    {
        var share = Chance.Range(2, 6) / Share;
        var point = Vector2.Lerp(Position.XY(), goal, share);
        var (x, y) = (Chance.Range(0.5f, 1.5f), Chance.Range(0.5f, 1.5f));
        return new Vector3(point.X + (Chance.Range(0, 2) == 1 ? x : -x), point.Y + (Chance.Range(0, 2) == 1 ? y : -y), GameLayer.layerBullet);
    }

    IEnumerable<Wait> Attack()
    {
        while (Vector2.Distance(Position.XY(), targetPosition.XY()) > Near)
        {
            Position = Maths.Lerp(Position, targetPosition, bulletInfo.startSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        anim?.Trigger("Attack");
    }
}
