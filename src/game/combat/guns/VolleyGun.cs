using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Combat;

/// <summary>
/// Base of the guns that fire volleys: all barrels at once, or one after the other in a sweep. A number of
/// volleys makes a turn, and a pause parts the turns.
/// </summary>
public abstract class VolleyGun : Component
{
    public SceneObject parentBarrels = null!;

    /// <summary>Hears of bullets that ended without a hit.</summary>
    public Action<SceneObject, Vector3>? eventBulletDestroyed;

    /// <summary>The gun fires only while this is true.</summary>
    public bool isAttack;

    /// <summary>Bullets travel with the map that carries the owner.</summary>
    public bool bltPinMap;

    /// <summary>Pauses between volleys, between the barrels of a sweep (0: all at once), and between turns.</summary>
    public float shotRate = 0.5f, bRate, turnRate = 3;

    /// <summary>Volleys of a turn; 0: it never ends.</summary>
    public float turnNumber;
    public float bltSpeed, bulletLifetime = 5;
    public int idBlt;
    public Layer targetLayer;

    /// <summary>All bullets fly at this angle, however the barrels point.</summary>
    public bool fixedAngle;
    public float angleFixed = -90;

    /// <summary>Sweeps go back and forth.</summary>
    public bool isReverse;

    /// <summary>Most that a shot of a sweep strays.</summary>
    public float deltaAngle;

    /// <summary>Before the stage makes it stronger.</summary>
    public float damage;
    public AllClipName shootAudioClipName;
    public Recoil? recoil;

    protected float timeToShot, timeToTurn;
    protected int countTurn;

    readonly Damager damager = new();
    Action<SceneObject, Vector3>? collided, destroyed;
    float timeToBarrelShot;
    int bCount;
    bool inverse, isTurnStarted;

    public override void OnEnable()
    {
        timeToShot = timeToTurn = timeToBarrelShot = 0;
        countTurn = bCount = 0;
        inverse = false;
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
    }

    public override void OnDisable()
    {
        // With its owner's next life the gun opens a new turn.
        if (!ActiveInTree)
            isTurnStarted = false;
    }

    public override void OnPhysics()
    {
        if (!isAttack || !MayFire() || !Time.Reached(timeToTurn))
            return;
        if (!isTurnStarted)
        {
            isTurnStarted = true;
            OnStartTurnShoot();
        }
        if (!Time.Reached(timeToShot))
            return;
        if (bRate > 0)
            SweepStep();
        else
            Volley();
    }

    /// <summary>One bullet from every barrel.</summary>
    public void Shooting()
    {
        if (IsSilenced)
            return;
        for (var i = 0; i < parentBarrels.ChildCount; i++)
            Shoot(parentBarrels.Child(i), 0);
    }

    protected virtual void OnStartTurnShoot() { }
    protected virtual void OnEndTurnShoot() { }
    protected virtual bool MayFire() => true;
    protected virtual bool IsSilenced => false;

    /// <summary>What its bullets may steer at.</summary>
    protected virtual SceneObject? Aim => null;

    void Volley()
    {
        timeToShot = Time.Now + shotRate;
        Shots.Play(shootAudioClipName);
        Shooting();
        CountTurn();
    }

    void SweepStep()
    {
        if (!Time.Reached(timeToBarrelShot) || parentBarrels.ChildCount == 0)
            return;
        Shots.Play(shootAudioClipName);
        Shoot(parentBarrels.Child(bCount), deltaAngle > 0 ? Chance.Range(-deltaAngle, deltaAngle) : 0);
        timeToBarrelShot = Time.Now + bRate;

        var back = isReverse && inverse;
        bCount += back ? -1 : 1;
        if (back ? bCount > 0 : bCount < parentBarrels.ChildCount)
            return;
        inverse = !inverse;
        timeToShot = Time.Now + shotRate;
        bCount = isReverse && inverse ? Math.Max(0, parentBarrels.ChildCount - 2) : 0;
        CountTurn();
    }

    void CountTurn()
    {
        if (turnNumber <= countTurn || ++countTurn < turnNumber)
            return;
        isTurnStarted = false;
        OnEndTurnShoot();
        countTurn = 0;
        timeToTurn = Time.Now + turnRate;
    }

    void Shoot(SceneObject barrel, float stray)
    {
        var bullet = Shots.Launch(idBlt, barrel, (fixedAngle ? angleFixed : barrel.Angle) + stray, bltPinMap ? Parent?.Parent : null,
            BulletForceType.Enemy, Aim, targetLayer, bltSpeed, bulletLifetime,
            collided ??= OnBulletNormalCollided, destroyed ??= OnBulletNormalDestroyed);
        if (bullet != null)
            recoil?.Kick();
    }

    void OnBulletNormalCollided(SceneObject hit, Vector3 at) => Hits.Hurt(hit, damager);
    void OnBulletNormalDestroyed(SceneObject bullet, Vector3 at) => eventBulletDestroyed?.Invoke(bullet, at);

    protected void TakeRhythm(GunData[] all)
    {
        if (GunData.Pick(all, Stage_Datas.ModeCurrent) is not { } data)
            return;
        var slowness = 1 + Player_Get_Datas.abi19ReduceEnemyShotRate * GP_Datas.GetNumberAbility(RunAbility.Jammer);
        bRate = data.timeShot * slowness;
        shotRate = data.timeReload * slowness;
        turnRate = data.timeRounds * slowness;
        turnNumber = data.countMags;
    }
}
