using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Ship;

/// <summary>A dense spray ahead of the ship, one shot a frame, three in super power.</summary>
public sealed class Player_Attack_4 : CannonWeapon
{
    const int MainCannon = 80003, Missile = 88004, SuperShots = 20, SuperBullets = 3;
    const float MostSpeed = 42, SuperSpread = 15, SuperShift = 0.2f, SoundTime = 0.08f, SuperSoundTime = 0.04f;
    const float MissileSpeed = 24, MissileLife = 6, MissileFactor = 5;

    static readonly int[] allNumberBullets = [3, 4, 5, 6, 7, 8, 9, 12, 13, 14];
    static readonly float[] missileAngles = [60, -60, 120, -120];
    static readonly HashSet<int> listIgroneEnemies = Cast.AllIgnoredBy(Ignorer.Missiles);

    float startShotRate, startBltSpeed, superPowerUpShotRate, superPowerUpBltSpeed;
    float timeToBarrelShot, timeToPlaySound, angleDelta;
    int numberNormal, bCount;
    Action<SceneObject, Vector3>? onMissileHit;

    public override float GetWingCannonMaxPowerDamage => 1.4f * GetWingCannonDamage;

    public override void OnEnable()
    {
        base.OnEnable();
        if (isSuper)
            SpeedUp();
    }

    public override void LevelUp()
    {
        base.LevelUp();
        SetBarrels();
    }

    public override void SuperPowerUp()
    {
        SpeedUp();
        base.SuperPowerUp();
    }

    protected override void OnResetSuperPowerUp() => SetBarrels();

    protected override void SetupDatas()
    {
        (idBltNormal, idBltPowerUp) = (Player_Get_Datas.p4_idBltNormal, Player_Get_Datas.p4_idBltPowerUp);
        idMainCannonBlt = idMainCannonBltAuto = idCannon = MainCannon;
        speedMainCannonBlt = Player_Get_Datas.p4_speedMainCannonBlt;
        startShotRate = MathF.Max(0.06f, Player_Get_Datas.p4_startShotRate * (1 - addRateByDevice));
        startBltSpeed = MathF.Min(50, Player_Get_Datas.p4_startBltSpeed * (1 + addSpeedByDevice));
        superPowerUpShotRate = MathF.Max(0.03f, Player_Get_Datas.p4_superPowerUpShotRate * (1 - addRateByDevice));
        superPowerUpBltSpeed = MathF.Min(50, Player_Get_Datas.p4_superPowerUpBltSpeed * (1 + addSpeedByDevice));
    }

    protected override void SetBarrels()
    {
        bCount = 0;
        numberNormal = allNumberBullets[Math.Clamp(LevelStep, 0, allNumberBullets.Length - 1)];
        if (isSuper)
            return;
        angleDelta = MathF.Min(3 * (Level / 10) + 5, 15);
        shotRate = startShotRate - 0.005f * Level;
        btlSpeed = MathF.Min(startBltSpeed + 1.5f * Level, MostSpeed);
    }

    // A volley is many shots, one after another; then the weapon takes breath.
    protected override bool WingDue(bool isSuper)
    {
        if (numberNormal == 0 || !Time.Reached(timeToShot) || !Time.Reached(timeToBarrelShot))
            return false;
        timeToBarrelShot = Time.Now + (shotRate - 0.01f) * 0.3f / allNumberBullets.Length;
        if (++bCount >= (isSuper ? SuperShots : numberNormal))
        {
            bCount = 0;
            timeToShot = Time.Now + shotRate;
        }
        if (!Time.Reached(timeToPlaySound))
            return true;
        timeToPlaySound = Time.Now + (isSuper ? SuperSoundTime : SoundTime);
        ShowShot();
        if (!demo)
            AudioManager.PlayOneShot(AllClipName.Sfx_Shot1);
        return true;
    }

    protected override void Shoot(int idBlt)
    {
        if (!isSuper)
        {
            LaunchWing(idBlt, new Vector2(0, 0.5f), Chance.Range(-angleDelta, angleDelta) + MuzzleAngle, btlSpeed, false);
            return;
        }
        for (var i = 0; i < SuperBullets; i++)
        {
            var angle = Chance.Range(-SuperSpread, SuperSpread);
            var shift = Chance.Range(0f, SuperShift) * (angle > 0 ? 1 : -1);
            LaunchWing(idBlt, new Vector2(shift, 0), angle + MuzzleAngle, btlSpeed, throughShield);
        }
    }

    protected override void MainCannonShoot() => LaunchMain(new Vector2(0, 1), MuzzleAngle);

    protected override void MainCannonAttack()
    {
        var count = rank switch { 3 => 2, 4 => 4, _ => 0 };
        onMissileHit ??= (hit, _) => HitByMainCannon(hit, MissileFactor);
        for (var i = 0; i < count; i++)
            Shots.Launch(Missile, Position, missileAngles[i], null, BulletForceType.Ally,
                TargetFinder.Nearest(Position.XY(), TargetFinder.TallField, targetLayer, listIgroneEnemies),
                targetLayer, MissileSpeed, MissileLife, onMissileHit, null, throughShield && isSuper);
    }

    protected override void OnBulletMainCannonCollided(SceneObject hit, Vector3 at) => HitByMainCannon(hit, 1);

    void SpeedUp() => (shotRate, btlSpeed) = (superPowerUpShotRate, superPowerUpBltSpeed);
}
