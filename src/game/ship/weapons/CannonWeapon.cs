using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Ship;

/// <summary>A weapon of two cannons: the wings fire all the time, the main cannon now and then.</summary>
public abstract class CannonWeapon : Player_Attack
{
    const float Life = 2, ReadyTime = 0.168f;

    protected int idBltNormal, idBltPowerUp, idMainCannonBlt, idMainCannonBltAuto, idCannon;
    protected float shotRate, btlSpeed, speedMainCannonBlt, timeToShot;

    /// <summary>The upgrade that lets wing shots pass enemy shields is bought.</summary>
    protected bool throughShield;

    Action<SceneObject, Vector3>? onWingHit, onMainHit;

    public override void OnCreate()
    {
        base.OnCreate();
        onWingHit = OnBulletNormalCollided;
        onMainHit = OnBulletMainCannonCollided;
        SetupDatas();
        throughShield = Board_Items.GetStatPoints(2, 4) > 0;
    }

    public override void OnFrame()
    {
        foreach (var _ in Time.Beats)
            Fire();
    }

    void Fire()
    {
        if (!MayFire())
            return;
        if (MainCannonDue())
        {
            MainCannonShoot();
            idCannon = idMainCannonBltAuto;
            MainCannonAttack();
        }
        var isSuper = this.isSuper;
        if (WingDue(isSuper))
            Shoot(isSuper ? idBltPowerUp : idBltNormal);
        if (isSuper)
            CheckResetSuperPowerUp();
    }

    public override void StartAttack(bool _isStart)
    {
        if (IsVictory || playerIngameScript is { IsBusy: true })
            return;
        timeToShotMainCannon = _isStart ? 0 : Time.Now + timeRateMainCannon;
        if (_isStart)
        {
            idCannon = idMainCannonBlt;
            timeToShot = Time.Now + ReadyTime;
        }
        if (playerIngameScript is { skillActived: true })
            return;
        SetBarrels();
        ResumeAttack();
    }

    /// <summary>Reads the balance of the ship.</summary>
    protected abstract void SetupDatas();

    /// <summary>One volley of the wings.</summary>
    protected abstract void Shoot(int idBlt);

    /// <summary>One volley of the main cannon, and what some ships send after it.</summary>
    protected abstract void MainCannonShoot();
    protected virtual void MainCannonAttack() { }

    /// <summary>Fits the muzzles to the power level.</summary>
    protected virtual void SetBarrels() { }

    protected virtual bool WingDue(bool isSuper)
    {
        if (!Time.Reached(timeToShot))
            return false;
        timeToShot = Time.Now + shotRate * (isSuper ? 0.5f : 1);
        ShowShot();
        if (!demo)
            Shots.PlayRapid(AllClipName.Sfx_Shot2);
        return true;
    }

    protected virtual void OnBulletNormalCollided(SceneObject hit, Vector3 at) => HitByWing(hit);
    protected virtual void OnBulletMainCannonCollided(SceneObject hit, Vector3 at) => HitByMainCannon(hit);

    /// <summary>Sends a wing shot off from a place measured from the weapon.</summary>
    protected SceneObject? LaunchWing(int idBlt, Vector2 from, float angle, float speed, bool throughShield) =>
        Shots.Launch(idBlt, Muzzle(from, 0), angle, null, BulletForceType.Ally, null, targetLayer, speed, Life, onWingHit, null, throughShield);

    protected void LaunchMain(Vector2 from, float angle, SceneObject? target = null) =>
        Shots.Launch(idCannon, Muzzle(from, 0.1f), angle, null, BulletForceType.Ally, target, targetLayer, speedMainCannonBlt, Life, onMainHit, null, false);

    /// <summary>The first child never leans with the ship, so shots don't veer.</summary>
    protected float MuzzleAngle => Object.Child(0).LocalAngle;

    Vector3 Muzzle(Vector2 from, float nearer) =>
        (Position.XY() + from * Scale.X).WithZ(demo ? Position.Z + 0.1f : GameLayer.layerBullet - nearer);
}
