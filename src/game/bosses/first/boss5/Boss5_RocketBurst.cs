using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>Launches rockets that burst into a ring of fragments when they end without a hit.</summary>
public sealed class Boss5_RocketBurst : Gun_Attack
{
    /// <summary>Pool id of the fragments.</summary>
    public int idFragment;
    public int numberFragment = 6;
    public float bltChildSpeed = 6, bltChildLifetime = 2;

    public override void OnBulletNormalDestroyed(SceneObject obj, Vector3 pos) =>
        BurstInto(idFragment, numberFragment, pos, bltChildSpeed, bltChildLifetime);
}
