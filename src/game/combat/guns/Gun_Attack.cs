using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Combat;

/// <summary>
/// The gun of enemies and bosses. It empties magazines, reloads after each and pauses after a round of them,
/// and hurts what its bullets report.
/// </summary>
public class Gun_Attack : Component
{
    const float Lowest = -3, FirstFragment = 30;

    /// <summary>Whoever says whether its guns may fire: the enemy on this object or above it.</summary>
    public SceneObject? iCanAttackParent;

    /// <summary>Seconds from each activation to the first shot.</summary>
    public float timeStart = 1;
    public GunType gunType;

    /// <summary>Its children are the barrels.</summary>
    public SceneObject parentBarrels = null!;
    public GunData[] allGunDatas = [new()];
    public BulletForceType forceType;
    public Layer targetLayer;
    public int bltId;
    public float bltSpeed, bltLifetime = 5;

    /// <summary>Before the stage makes it stronger.</summary>
    public float bltDamage;

    /// <summary>Bullets travel with the map that carries the owner.</summary>
    public bool bltPinToMap;
    public AllClipName shootAudioClipName;

    /// <summary>The part that jerks back at each shot.</summary>
    public Recoil? recoil;

    public int countShots, countMags;
    public float timeShot, timeReload = 0.5f, timeRounds = 3;

    /// <summary>A finished round neither closes nor is told.</summary>
    public bool infinityRounds;
    public bool isStunned;
    public bool isAuto = true;
    public bool isRoundStart, isReadyToShoot;

    public Action<bool>? startEvent;
    public Action? shotEvent, magStartEvent, magEndedEvent, roundEndedEvent;

    /// <summary>A bullet has ended, or has hit something that can be a target.</summary>
    public Action<Vector3>? onBulletDestroyed;

    /// <summary>A bullet has ended without a hit.</summary>
    public Action<SceneObject, Vector3>? onBulletNormalDestroyed;

    public SceneObject? goBlt;
    public Damager bltDamager = new();

    protected int countOfBlts, countOfMags;
    protected float timeToStart, timeToShot, timeToReload, timeToRounds;

    ICanAttack? iCanAttack;
    Action<SceneObject, Vector3>? collided, destroyed;

    public override void OnCreate() => iCanAttack = iCanAttackParent?.GetInParents<ICanAttack>();

    public override void OnEnable()
    {
        isStunned = false;
        TakeRhythm();
        Rewind();
        timeToStart = Time.Now + timeStart;
        bltDamager.damage = GetDamage();
    }

    public override void OnDisable()
    {
        if (ActiveInTree)
            return;
        // The owner is gone; with its next life the gun starts like a new one.
        isRoundStart = isReadyToShoot = infinityRounds = false;
        isAuto = true;
    }

    public override void OnPhysics()
    {
        if (!MayFire())
            return;
        if (gunType == GunType.Sync)
            SyncStep();
        else if (gunType == GunType.Auto && isAuto)
            AutoStep();
    }

    /// <summary>Opens a round, or starts the open one anew.</summary>
    public virtual void StartSyncAttack(bool _infinityRound)
    {
        infinityRounds = _infinityRound;
        Rewind();
        SyncStep();
        isReadyToShoot = true;
    }

    public void StopSyncAttack() => isReadyToShoot = false;
    public void ReadyToShoot() => isReadyToShoot = true;
    public void StopAutoAttack() => isAuto = false;
    public void ResumeAutoAttack() => isAuto = true;

    public void ShootOnBarrel(SceneObject barrel)
    {
        PlayShot();
        Shoot(barrel);
    }

    public void ShootDefault() => ShootOnBarrel(parentBarrels.Child(0));

    /// <summary>Launches one bullet, without a sound.</summary>
    public virtual void Shoot(SceneObject? _barrel)
    {
        if (_barrel != null && !isStunned)
            Launch(bltId, _barrel, _barrel.Angle, Aim);
    }

    public virtual void MagEnded()
    {
        timeToReload = Time.Now + timeReload;
        magEndedEvent?.Invoke();
        if (countMags <= 0 || countOfMags >= countMags || ++countOfMags < countMags)
            return;
        countOfMags = 0;
        if (!infinityRounds)
        {
            isRoundStart = false;
            roundEndedEvent?.Invoke();
        }
        timeToRounds = Time.Now + timeRounds;
    }

    public virtual void OnBulletNormalDestroyed(SceneObject obj, Vector3 pos)
    {
        onBulletDestroyed?.Invoke(pos);
        onBulletNormalDestroyed?.Invoke(obj, pos);
    }

    public virtual void OnBulletNormalCollided(SceneObject obj, Vector3 pos)
    {
        if (!Exists(obj) || obj.Get<Obj_Collider>() == null)
            return;
        onBulletDestroyed?.Invoke(pos);
        Hits.Hurt(obj, bltDamager);
    }

    /// <summary>What its bullets may steer at.</summary>
    protected SceneObject? Aim => forceType == BulletForceType.Enemy ? GP_Datas.Instance.player : null;

    protected virtual float GetDamage() => Enemy_Get_Datas.GetDamagePowered(bltDamage);

    /// <summary>How much longer its pauses are than those in its record.</summary>
    protected virtual float Slowness => 1 + Player_Get_Datas.abi19ReduceEnemyShotRate * GP_Datas.GetNumberAbility(RunAbility.Jammer);

    protected virtual bool IsPlaceFit => Position.Y >= Lowest;

    protected void Launch(int id, SceneObject barrel, float angle, SceneObject? target)
    {
        goBlt = Shots.Launch(id, barrel, angle, bltPinToMap ? Parent?.Parent : null, forceType, target, targetLayer, bltSpeed, bltLifetime,
            collided ??= OnBulletNormalCollided, destroyed ??= OnBulletNormalDestroyed);
        if (goBlt == null)
            return;
        recoil?.Kick();
        shotEvent?.Invoke();
    }

    /// <summary>Sends a ring of small bullets off, which hurt like those of the gun.</summary>
    protected void BurstInto(int id, int number, Vector3 at, float speed, float lifetime)
    {
        for (var i = 0; i < number; i++)
            Shots.Launch(id, at, 360f / number * i + FirstFragment, null, BulletForceType.Enemy, null, targetLayer, speed, lifetime,
                collided ??= OnBulletNormalCollided, null, false);
    }

    protected bool MayFire() =>
        Time.Reached(timeToStart)
        && iCanAttack is not { IsCanAttack: false }
        && IsPlaceFit
        && (timeRounds <= 0 || Time.Reached(timeToRounds))
        && (timeReload <= 0 || Time.Reached(timeToReload));

    protected void AutoStep()
    {
        if (countOfBlts == 0)
            magStartEvent?.Invoke();
        if (timeShot <= 0)
            Burst();
        else if (Time.Reached(timeToShot))
            Step();
    }

    protected void Rewind()
    {
        countOfBlts = countOfMags = 0;
        timeToShot = timeToReload = timeToRounds = 0;
    }

    void SyncStep()
    {
        if (!isRoundStart)
        {
            isRoundStart = true;
            isReadyToShoot = false;
            startEvent?.Invoke(true);
        }
        else if (isReadyToShoot)
            AutoStep();
    }

    void Burst()
    {
        if (countShots >= 1)
            for (countOfBlts = 0; countOfBlts < countShots; countOfBlts++)
                Shoot(parentBarrels.Child(0));
        else if (parentBarrels.ChildCount == 0)
            Shoot(parentBarrels);
        else
            for (var i = 0; i < parentBarrels.ChildCount; i++)
                Shoot(parentBarrels.Child(i));
        PlayShot();
        MagEnded();
    }

    void Step()
    {
        Shoot(parentBarrels.Child(countShots >= 1 ? 0 : countOfBlts));
        countOfBlts++;
        timeToShot = Time.Now + timeShot;
        PlayShot();
        if (countOfBlts != (countShots >= 1 ? countShots : parentBarrels.ChildCount))
            return;
        MagEnded();
        countOfBlts = 0;
    }

    void TakeRhythm()
    {
        if (GunData.Pick(allGunDatas, Stage_Datas.ModeCurrent) is not { } data)
            return;
        var slowness = Slowness;
        countShots = data.countShots;
        countMags = data.countMags;
        timeShot = data.timeShot * slowness;
        timeReload = data.timeReload * slowness;
        timeRounds = data.timeRounds * slowness;
    }

    void PlayShot() => Shots.Play(shootAudioClipName);
}
