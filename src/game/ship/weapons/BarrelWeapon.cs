using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>One shot from every muzzle of a set; more power brings a larger set and faster shots.</summary>
public abstract class BarrelWeapon : CannonWeapon
{
    const float LeastInterval = 0.08f, MostStartSpeed = 50, MostSpeed = 38, IntervalStep = 0.005f, SpeedStep = 1.2f;
    const float SeekerSpeed = 24, SeekerLife = 6;

    static readonly Barrel mainCannon = new(0, 1);
    static readonly int[] allDestroyEffects = [91001, 91002, 91003];

    float startShotRate, startBltSpeed;
    Barrel[] currentListBarrels = [];
    Action<SceneObject, Vector3>? onSeekerHit;

    /// <summary>The sets by step of the power level.</summary>
    protected abstract Barrel[][] listAllBarrels { get; }

    /// <summary>Shots that some ranks send after the main cannon.</summary>
    protected int SeekerCount => rank switch { 3 => 2, 4 => 4, _ => 0 };

    public override void OnStart()
    {
        base.OnStart();
        SetBarrels();
    }

    public override void LevelUp()
    {
        base.LevelUp();
        SetBarrels();
    }

    protected void Setup(int normal, int powerUp, int mainFirst, int mainLater, float interval, float speed, float mainCannonSpeed)
    {
        (idBltNormal, idBltPowerUp) = (normal, powerUp);
        (idMainCannonBlt, idMainCannonBltAuto, idCannon) = (mainFirst, mainLater, mainLater);
        startShotRate = MathF.Max(LeastInterval, interval * (1 - addRateByDevice));
        startBltSpeed = MathF.Min(MostStartSpeed, speed * (1 + addSpeedByDevice));
        speedMainCannonBlt = mainCannonSpeed;
        timeRateMainCannon = Player_Get_Datas.GetMainCannonRate(2);
    }

    protected override void SetBarrels()
    {
        currentListBarrels = listAllBarrels[Math.Clamp(LevelStep, 0, listAllBarrels.Length - 1)];
        // Super power keeps the pace it began with; a ship that first comes in the middle of it has none yet.
        if (isSuper && shotRate > 0)
            return;
        shotRate = startShotRate - IntervalStep * Level;
        btlSpeed = MathF.Min(startBltSpeed + SpeedStep * Level, MostSpeed);
    }

    protected override void OnResetSuperPowerUp() => SetBarrels();

    protected override void Shoot(int idBlt)
    {
        foreach (var barrel in currentListBarrels)
            LaunchWing(idBlt, barrel.position, barrel.angle + MuzzleAngle, btlSpeed * (isSuper ? 2 : 1), throughShield && isSuper);
    }

    protected override void MainCannonShoot() => LaunchMain(mainCannon.position, mainCannon.angle + MuzzleAngle);

    /// <summary>A shot that gathers at a point beside the ship and then looks for an enemy.</summary>
    protected void LaunchSeeker(float angle, SceneObject? point) =>
        Shots.Launch(88001, Position, angle, null, BulletForceType.Ally, point, targetLayer, SeekerSpeed, SeekerLife,
            onSeekerHit ??= OnBulletMainCannonCollided2, null, throughShield && isSuper);

    void OnBulletMainCannonCollided2(SceneObject hit, Vector3 at)
    {
        Effects.Show(allDestroyEffects[Chance.Range(0, allDestroyEffects.Length)], at);
        HitByMainCannon(hit);
    }
}
