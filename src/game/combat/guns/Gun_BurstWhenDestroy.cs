namespace Quorvane.Combat;

/// <summary>Sprays bullets that burst into a ring when they end without a hit.</summary>
public sealed class Gun_BurstWhenDestroy : Gun_RandomAngle_Attack
{
    public int idFragment = 81012, numberFragment = 6;
    public float bltChildSpeed = 6, bltChildLifetime = 2;

    public override void OnBulletNormalDestroyed(SceneObject obj, Vector3 pos) =>
        BurstInto(idFragment, numberFragment, pos, bltChildSpeed, bltChildLifetime);
}
