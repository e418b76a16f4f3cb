using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Tells the enemy's side from everything else that has a collider.</summary>
public static class Threats
{
    /// <summary>Whether it belongs to an enemy, an enemy's bullet, or a hazard: blades, rings and whatever else waits for the ship alone.</summary>
    public static bool Includes(Collider one) => one.Object.Layer switch
    {
        Layer.Enemy => true,
        Layer.Bullet => one.Get<IBullet>()?.GetBulletForce() == BulletForceType.Enemy,
        Layer.Default => one.Hears == Layer.Player && one.Object.Tag != Tag.SpeedBoost,
        _ => false,
    };
}
