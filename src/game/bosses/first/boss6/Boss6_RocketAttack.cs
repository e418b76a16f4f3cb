using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>Launches rockets at places of their own, and after each magazine lets a row of others fall from above the picture.</summary>
public sealed class Boss6_RocketAttack : Gun_Attack
{
    const int Explosion = 91002;
    const float Top = 12, Depth = 5, RainLife = 5, Down = 180;

    static readonly float[][] listStartPositions = [[-5, -3, -1, 1, 3, 5], [-5.5f, -3.5f, -1.5f, 0.5f, 2.5f, 4.5f], [-4.5f, -2.5f, -0.5f, 1.5f, 3.5f, 5.5f]];

    /// <summary>What the rocket of each barrel flies at.</summary>
    public SceneObject[] listTargets = [];

    /// <summary>Pool id and speed of the rockets that fall.</summary>
    public int btlChildId;
    public float bltChildSpeed;

    Action<SceneObject, Vector3>? collided, destroyed;

    public override void Shoot(SceneObject? barrel)
    {
        if (barrel != null)
            Launch(bltId, barrel, barrel.Angle, listTargets[barrel.SiblingIndex]);
    }

    public override void MagEnded()
    {
        base.MagEnded();
        ShootRockets();
    }

    public override void OnBulletNormalDestroyed(SceneObject bullet, Vector3 place)
    {
        base.OnBulletNormalDestroyed(bullet, place);
        Effects.Show(Explosion, place - new Vector3(0, 0, 0.1f));
    }

    void ShootRockets()
    {
        foreach (var x in listStartPositions[Chance.Range(0, listStartPositions.Length)])
            Shots.Launch(btlChildId, new Vector3(x, Top, Depth), Down, null, forceType, null, targetLayer, bltChildSpeed, RainLife,
                collided ??= OnBulletNormalCollided, destroyed ??= OnBulletNormalDestroyed, false);
    }
}
