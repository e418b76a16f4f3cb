using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Shows pooled effects.</summary>
public static class Effects
{
    public const int Spark = 90003, Critical = 90031, AirRing = 91016, Staged = 91017, RailHit = 91018, Glint = 91019, Gain = 91020;

    const int MostSparks = 12;

    static readonly Color onEnemies = Color.Hex("8CEBFF"), onShields = Color.White, onPlayer = Color.Hex("FFB36A");

    internal static int sparksAlive;

    /// <summary>Takes an effect from the pool, puts it there and switches it on.</summary>
    public static SceneObject? Show(int id, Vector3 at, float angle = 0)
    {
        if (id == Spark && sparksAlive >= MostSparks)
            return null;
        var effect = PoolingManager.GetObject(id, at, angle);
        effect?.SetActive(true);
        return effect;
    }

    /// <summary>The mark of a hit: it flies back from where the bullet went, in the colour of what was hit.</summary>
    public static SceneObject? ShowHit(int id, Vector3 at, Bullet_Object bullet, SceneObject? on)
    {
        var effect = Show(id, at, bullet.Angle + 180);
        if (effect?.Get<EffectShow>() is { } show)
            show.Tint(on?.Tag == Tag.Shield ? onShields : bullet.force == BulletForceType.Ally ? onEnemies : onPlayer);
        return effect;
    }

    [ProcessReset]
    static void ResetStatics() => sparksAlive = 0;
}
