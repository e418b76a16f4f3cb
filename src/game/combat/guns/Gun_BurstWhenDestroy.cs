namespace Quorvane.Combat;

/// <summary>Sprays bullets that burst into a ring when they end without a hit.</summary>
public sealed class Gun_BurstWhenDestroy : Gun_RandomAngle_Attack
{
    const float FirstAngle = 30;

    public int idFragment = 81012, numberFragment = 6;
    public float bltChildSpeed = 6, bltChildLifetime = 2;

    Action<SceneObject, Vector3>? collidedChild;

    public override void OnBulletNormalDestroyed(SceneObject obj, Vector3 pos)
    {
        for (var i = 0; i < numberFragment; i++)
            Shots.Launch(idFragment, pos, 360f / numberFragment * i + FirstAngle, null, BulletForceType.Enemy, null, targetLayer,
                bltChildSpeed, bltChildLifetime, collidedChild ??= OnBulletNormalCollided, null, false);
    }
}
