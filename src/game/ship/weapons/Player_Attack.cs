using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>
/// Base of every ship's weapon: power, damage, the main cannon's turns, and what a hit costs.
/// How a weapon fires, and whether it fires at all, is its own business: some shoot, one is a saw.
/// </summary>
public abstract class Player_Attack : Component
{
    const int LastFinished = 36000;
    const float FinishBelow = 0.3f, MostPowerShare = 2, MainCannonFactor = 1.5f;
    const float DemoSuperPower = 3, DemoPause = 5;
    const int DemoLevels = 4;

    /// <summary>The ship's id.</summary>
    public int id;
    public Layer targetLayer = Layer.Enemy;

    /// <summary>Flies in a preview: always in battle, silent, and showing off its powers.</summary>
    public bool demo;

    /// <summary>C, B, A, S, SS are 0 to 4.</summary>
    public int rank;
    public bool maincannonActived, stopAttack, IsVictory;

    public float addPowerByDevice, addRangeByDevice, addSpeedByDevice, addRateByDevice, addCritByDevice;

    /// <summary>Where the light of a shot appears, and what it pushes back.</summary>
    public SceneObject[] muzzles = [];
    public Recoil[] recoils = [];

    /// <summary>What heavy guns show at a shot besides the light.</summary>
    public EffectShow? blast;

    protected readonly Damager damager = new();
    protected float timeRateMainCannon = 999, timeToShotMainCannon;
    protected int numberAddMainCannonCount;

    const float rateAddMainCannon = 0.2f;
    float timeToShotMainCannonDelay, timeDemo;
    int turnMainCannonCount;
    bool isAddPowerWhenKill;
    Player_Ingame? playerIngame;

    public Player_Ingame? playerIngameScript => playerIngame ??= GetInParents<Player_Ingame>();
    public static int maxLv => Player_Get_Datas.GetMaxPowerUpPoints();
    public bool isSuper => playerIngameScript is { IsPowerUp: true };

    public static int Level
    {
        get => Player_Ingame.Level;
        set => Player_Ingame.Level = value;
    }

    public virtual float GetWingCannonDamage =>
        Player_Get_Datas.GetWingCannonDamage(Index) * (1 + 0.01f * Level + dmgTechItem0) * (1 + AbilityPower);

    public virtual float GetWingCannonMaxPowerDamage => 2 * GetWingCannonDamage;
    public float GetMainCannonDamage => Player_Get_Datas.GetMainCannonDamage(Index);

    /// <summary>What the upgrades of the power-up item add.</summary>
    public static float dmgTechItem0 =>
        Board_Items.GetStatPoints(1, 4) >= 1 && Level == maxLv ? 0.3f
        : Board_Items.GetStatPoints(1, 3) >= 1 ? 0.2f
        : Board_Items.GetStatPoints(1, 0) >= 1 ? 0.08f : 0;

    /// <summary>The ship's place in the balance tables.</summary>
    protected int Index => id - FleetIds.FirstShip;

    /// <summary>Which set of barrels the power level has reached: the next at each of the first levels, then at every second one.</summary>
    protected static int LevelStep => Level <= 2 ? Level : (Level - 2) / 2 + 2;

    /// <summary>Whether the abilities for close combat count for this weapon.</summary>
    protected virtual bool IsMelee => false;

    /// <summary>What the abilities of the run add to the wing cannon.</summary>
    float AbilityPower => Player_Get_Datas.abi11AddWingCannonDmg * GP_Datas.GetNumberAbility(RunAbility.SharpWings) + (IsMelee ? MeleePower : 0);

    static float MeleePower =>
        Player_Get_Datas.abi26AddDmgMelee * GP_Datas.GetNumberAbility(RunAbility.StormWeapons)
        + Player_Get_Datas.abi27AddDmgMelee * GP_Datas.GetNumberAbility(RunAbility.StrongWeapons);

    public override void OnCreate()
    {
        rank = Player_Saved_Datas.GetPlayerRank(id);
        maincannonActived = Tech_Datas.GetTechStatPoints(TechStat.MainCannon) > 0;
        GetDeviceAddPowerPercent();
    }

    public override void OnEnable()
    {
        ReadAbilities();
        if (!demo)
            return;
        Level = 1;
        // The attacks of the ranks belong to the main cannon.
        UnlockSpecialCannon();
    }

    public override void OnStart() => this.RegisterListener(EventID.GameStartedEvent, _ =>
    {
        // The last ability is chosen when the ship is already there.
        ReadAbilities();
        StartAttack(false);
    });

    public virtual void SetPlayerRank(int _rank)
    {
        rank = _rank;
        timeToShotMainCannon = Time.Now + 0.25f;
    }

    void ReadAbilities()
    {
        numberAddMainCannonCount = demo ? 0 : GP_Datas.GetNumberAbility(RunAbility.ExtraBarrel);
        isAddPowerWhenKill = !demo && GP_Datas.GetNumberAbility(RunAbility.Hunter) > 0;
    }

    /// <param name="_isStart">Whether the ship has just come to the front: then the main cannon fires at once.</param>
    public abstract void StartAttack(bool _isStart);

    public virtual void StopAttack()
    {
        stopAttack = true;
        if (playerIngameScript is { } ingame)
            ingame.IsAttacking = false;
    }

    public virtual void ResumeAttack()
    {
        stopAttack = false;
        if (playerIngameScript is { } ingame)
            ingame.IsAttacking = true;
    }

    /// <param name="_touchAbility">Whether the touch charge, which holds the ship busy, silences the weapon.</param>
    public virtual void SkillOn(bool _touchAbility)
    {
        if (_touchAbility && playerIngameScript is { } ingame)
            ingame.IsBusy = true;
        StopAttack();
    }

    public virtual void SkillOff(bool _touchAbility)
    {
        if (_touchAbility && playerIngameScript is { } ingame)
            ingame.IsBusy = false;
        StartAttack(false);
    }

    public virtual void LevelUp()
    {
        if (demo)
            Level = Level + DemoLevels > maxLv ? 0 : Level + DemoLevels;
        else if (Level < maxLv)
            Level++;
    }

    public void KillEnemy()
    {
        if (isAddPowerWhenKill)
            addPowerByDevice = MathF.Min(addPowerByDevice + Player_Get_Datas.abi17AddPowerPerKill, MostPowerShare);
    }

    public virtual void SuperPowerUp()
    {
        if (playerIngameScript is not { } ingame)
            return;
        if (demo)
            ingame.timeToResetSuperPowerUp = Time.Now + DemoSuperPower;
        else
            ingame.timeToResetSuperPowerUp = MathF.Max(ingame.timeToResetSuperPowerUp, Time.Now) + ingame.timeSuperPowerUp;
        ingame.IsPowerUp = true;
    }

    public void UnlockSpecialCannon() => maincannonActived = true;

    public void EndSuperPower()
    {
        if (!isSuper)
            return;
        playerIngameScript!.IsPowerUp = false;
        OnResetSuperPowerUp();
    }

    protected virtual void OnResetSuperPowerUp() { }

    protected void CheckResetSuperPowerUp()
    {
        if (playerIngameScript?.timeToResetSuperPowerUp < Time.Now)
            EndSuperPower();
    }

    /// <summary>Whether the weapon may fire now. After victory it stops by itself; a preview shows its super power from time to time.</summary>
    protected bool MayFire()
    {
        if (IsVictory && !stopAttack)
        {
            StopAttack();
            return false;
        }
        if (stopAttack)
            return false;
        if (!demo)
            return playerIngameScript is not { IsAttacking: false } && GP_States.gameState == GameState.Playing;
        if (Time.Reached(timeDemo))
        {
            timeDemo = Time.Now + DemoPause;
            SuperPowerUp();
        }
        return true;
    }

    /// <summary>Whether a volley of the main cannon is due. A turn has one volley, and one more for each stack of its ability.</summary>
    protected bool MainCannonDue()
    {
        if (!maincannonActived || !Time.Reached(timeToShotMainCannon))
            return false;
        if (numberAddMainCannonCount >= 1)
        {
            if (!Time.Reached(timeToShotMainCannonDelay))
                return false;
            timeToShotMainCannonDelay = Time.Now + rateAddMainCannon;
            if (++turnMainCannonCount <= numberAddMainCannonCount)
                return true;
            turnMainCannonCount = 0;
        }
        timeToShotMainCannon = Time.Now + timeRateMainCannon;
        return true;
    }

    /// <summary>A hit of the wing cannon, with everything that may make it stronger.</summary>
    protected void HitByWing(SceneObject? hit)
    {
        if (!Exists(hit) || hit!.Get<Obj_Collider>() is not { } proxy || proxy.GetIDamageable() is not { } target || !Exists(target))
            return;
        var damage = isSuper ? GetWingCannonMaxPowerDamage
            : GetWingCannonDamage * (1 + (!demo && Player_Health.IsLow ? Player_Get_Datas.AddPowerPercentWhenHpBelow30() : 0));
        damage *= 1 + addPowerByDevice;
        if (Chance.Range(0f, 1f) <= addCritByDevice)
            damage *= 2;
        if (proxy.GetId() is >= 1 and <= LastFinished && proxy.GetIHealth() is { } health
            && health.GetCurrentHealth() < FinishBelow * health.GetStartHealth()
            && Player_Get_Datas.KillPercentWhenEnemyHpBelow30() >= Chance.Range(0f, 1f))
            damage = health.GetStartHealth() - health.GetCurrentHealth();
        damager.damage = damage;
        target.TakeDamage(damager, false);
    }

    protected void HitByMainCannon(SceneObject? hit, float factor = MainCannonFactor)
    {
        var isCritical = Chance.Range(0f, 1f) <= Player_Get_Datas.GetMainCannonCritPercent();
        damager.damage = GetMainCannonDamage * factor * (isCritical ? 2 : 1);
        Hits.Hurt(hit, damager);
    }

    /// <summary>The light and the push of a shot.</summary>
    protected void ShowShot()
    {
        foreach (var muzzle in muzzles)
            MuzzleFlash.Show(muzzle, BulletForceType.Ally);
        foreach (var part in recoils)
            part.Kick();
        blast?.Play();
    }

    void GetDeviceAddPowerPercent()
    {
        foreach (var instance in Player_Device_Saved_Datas.GetPlayerDevices(id))
        {
            if (instance == -1 || Device_Saved_Data.GetDevice(instance) is not { } device)
                continue;
            var first = Device_Get_Data.GetStatValue1(device) / 100;
            var second = Device_Get_Data.GetStatValue2(device) / 100;
            switch (device.id / 1000)
            {
                case 2: (addPowerByDevice, addCritByDevice) = (first, second); break;
                case 3: addRangeByDevice = first; break;
                case 4: (addRateByDevice, addSpeedByDevice) = (MathF.Min(1, first), second); break;
            }
        }
    }
}
