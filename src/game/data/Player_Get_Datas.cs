using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Data;

/// <summary>The balance of the ships: what points and levels of the tech lab and the abilities of a run make of their base values.</summary>
public static partial class Player_Get_Datas
{
    public const float stepCommon = 0.18f, stepLevel = 0.168f;
    public const float StartHp = 500;
    public const float BaseHpRecoverSpeed = 0.01f;
    public const float StartMagnetRange = 2.5f;
    public const float StartSecretWeaponDamage = 688, StartSecretWeaponDuration = 5;
    public const float StartMaxDuration = 5;

    /// <summary>Seconds without damage after a continue or an extra life.</summary>
    public const float TimeResetInvincible = 3;

    /// <summary>Gems that open a ship; -1: it is open from the start.</summary>
    public static readonly int[] PlayerCosts = [0, 2500, 3500, 5000, -1, 6500, -1, -1, -1, -1];

    static readonly float[] StartMainCannonDamages = [2500, 2850, 2689, 3900, 2000, 1000, 10000, 10200, 10500, 11000, 14000, 10000];
    static readonly float[] StartMainCannonRate = [4.8f, 6.8f, 4.8f, 4.8f, 4.8f, 7, 7, 7, 7, 7, 7, 7];
    static readonly float[] StartWingCannonDamages = [2500, 426, 689, 355, 1200, 345, 345, 345, 360, 360, 7800];

    // By the level of the stat; the last entry holds for all levels beyond.
    static readonly float[] hpRecover = [0, 1.02f, 1.05f, 1.08f, 1.08f, 1.12f, 1.12f, 1.12f, 1.15f, 1.15f, 1.15f];
    static readonly float[] immuneOneHit = [float.MaxValue, float.MaxValue, float.MaxValue, float.MaxValue, 45, 45, 40, 35, 35, 30, 25];
    static readonly float[] mainCannonRate = [0, 0.03f, 0.05f, 0.05f, 0.08f, 0.08f, 0.08f, 0.1f, 0.1f, 0.12f, 0.12f];
    static readonly float[] mainCannonCrit = [0, 0, 0, 0.05f, 0.05f, 0.1f, 0.15f, 0.15f, 0.18f, 0.18f, 0.2f];
    static readonly float[] powerBelow30 = [0, 0.1f, 0.2f, 0.2f, 0.3f, 0.3f, 0.3f, 0.4f, 0.4f, 0.5f, 0.5f];
    static readonly float[] killBelow30 = [0, 0, 0, 0.025f, 0.025f, 0.04f, 0.06f, 0.06f, 0.075f, 0.075f, 0.1f];
    static readonly float[] freeOverdrive = [60, 100, 90, 90, 80, 80, 70, 70, 70, 60];
    static readonly float[] healOnOverdrive = [0, 0, 0, 0.1f, 0.1f, 0.15f, 0.15f, 0.2f, 0.25f, 0.25f, 0.3f];
    static readonly float[] secretWeaponDuration = [0.8f, 0.8f, 0.85f, 0.85f, 0.9f, 0.9f, 0.92f, 0.92f, 0.95f, 0.95f, 1];
    static readonly float[] chargeCut = [0, 0, 0.1f, 0.1f, 0.2f, 0.3f, 0.3f, 0.4f, 0.5f, 0.5f, 0.5f];
    static readonly int[] rockets = [7, 8, 8, 8, 8, 8, 3, 3, 3, 10, 10];

    // By the level of the lab.
    static readonly int[] labMaxPower = [0, 1, 2, 2, 3, 3, 4, 4, 4, 4, 4];
    static readonly int[] labStartPower = [0, 0, 0, 1, 1, 2, 2, 3, 4, 4, 4];

    public static int CountPlayers => PlayerCosts.Length;

    public static int GetCostUnlockPlayer(int id) =>
        id >= FleetIds.FirstShip && id - FleetIds.FirstShip < PlayerCosts.Length ? PlayerCosts[id - FleetIds.FirstShip] : 0;

    /// <summary>Stars that a ship asks for: none.</summary>
    public static int GetCostStarUnlockPlayer(int id) => 0;

    /// <summary>Gems for a continue.</summary>
    public static int GetCostReborn(int count) => 30 * count;

    /// <summary>What so many points of a stat add to its base value. The magnet starts again from lower after its twentieth point.</summary>
    public static float GetStatGain(int stat, int points) => stat switch
    {
        TechStat.Magnet => MagnetPercent(points) / 1.8f,
        TechStat.SecretWeapon => stepCommon * points * 0.666f,
        TechStat.Invisibility => 0.012f * points,
        _ => stepCommon * points,
    };

    public static float GetHpStatPercent() => Gain(TechStat.Health) + abi7AddPlayerStartHp * Ability(RunAbility.TitanHull);
    public static float GetStartHp() => StartHp * (1 + GetHpStatPercent());

    /// <summary>Hit points that a health pick-up restores.</summary>
    public static float GetGainHpItem()
    {
        var share = Ability(RunAbility.FullRepair) >= 1 ? 1 : 0.35f;
        if (share < 1)
            share += Board_Items.GetStatPoints(3, 3) > 0 ? 0.16f : Board_Items.GetStatPoints(3, 0) > 0 ? 0.08f : 0;
        return share * GetStartHp();
    }

    public static float GetHpRecoverSpeed() => BaseHpRecoverSpeed * At(hpRecover, Level(TechStat.Health));

    /// <summary>Seconds between two hits that the ship ignores.</summary>
    public static float TimeToImmuneOneHit() => At(immuneOneHit, Level(TechStat.Health));

    public static float GetMainCannonStatPercent() => Gain(TechStat.MainCannon);
    public static float GetMainCannonDamage(int i) => StartMainCannonDamages[i] * (1 + GetMainCannonStatPercent());
    public static float GetMainCannonRatePercent() => At(mainCannonRate, Level(TechStat.MainCannon));
    public static float GetMainCannonRate(int i) => StartMainCannonRate[i] * (1 - GetMainCannonRatePercent());
    public static float GetMainCannonCritPercent() => At(mainCannonCrit, Level(TechStat.MainCannon));

    public static float GetWingCannonStatPercent() => Gain(TechStat.WingCannons);

    public static float GetWingCannonDamage(int i) =>
        StartWingCannonDamages[i] * (1 + GetWingCannonStatPercent() + stepLevel * Player_Saved_Datas.GetPlayerLevel(FleetIds.FirstShip + i)) * 0.5f;

    public static float GetWingCannonDamageByBase(int i) => StartWingCannonDamages[i];
    public static float GetWingCannonDamageByLevel(int i) => StartWingCannonDamages[i] * stepLevel * Player_Saved_Datas.GetPlayerLevel(FleetIds.FirstShip + i);
    public static float GetWingCannonDamageByTech(int i) => StartWingCannonDamages[i] * GetWingCannonStatPercent();

    public static float AddPowerPercentWhenHpBelow30() => At(powerBelow30, Level(TechStat.WingCannons));
    public static float KillPercentWhenEnemyHpBelow30() => At(killBelow30, Level(TechStat.WingCannons));

    public static float GetMagnetStatPercent() => MagnetPercent(Points(TechStat.Magnet));
    public static float GetMagnetRange() => StartMagnetRange * (1 + Gain(TechStat.Magnet));

    /// <summary>Seconds between two free overdrive charges.</summary>
    public static float GetTimeFreeOverdrive() => At(freeOverdrive, Level(TechStat.Magnet));
    public static float GainHpPercentWhenUseOverDrive() => At(healOnOverdrive, Level(TechStat.Magnet));

    public static float GetSecretWeaponStatPercent() => Gain(TechStat.SecretWeapon);
    public static float GetSecretWeaponDamage() => StartSecretWeaponDamage * (1 + GetSecretWeaponStatPercent());
    public static float GetSecretWeaponDuration() => StartSecretWeaponDuration * At(secretWeaponDuration, Level(TechStat.SecretWeapon));

    /// <summary>What the talent of a stat deals without any point; 0 where there is no damage.</summary>
    public static float GetTalentStartDamage(int stat) => stat switch
    {
        TechStat.Bomb => 19600,
        TechStat.Rockets => 3690,
        TechStat.Stun => 1000,
        TechStat.Laser => 1350,
        TechStat.MegaBomb => 30000,
        _ => 0,
    };

    public static float GetTalentBombDamage() => Talent(TechStat.Bomb);
    public static float GetTalentRocketDamage() => Talent(TechStat.Rockets);
    public static float GetTalentStunDamage() => Talent(TechStat.Stun);
    public static float GetTalentInvisibleRanger() => 0.5f * (1 + Gain(TechStat.Invisibility));
    public static float GetTalentLaserDamage() => Talent(TechStat.Laser);
    public static float GetTalentMegaBombDamage() => Talent(TechStat.MegaBomb);

    /// <summary>Seconds that fill the touch charge.</summary>
    public static float GetMaxChargeDuration() => StartMaxDuration * (1 - At(chargeCut, Level(TechStat.Bomb)));
    public static int GetMaxCountRockets() => At(rockets, Level(TechStat.Bomb));

    /// <summary>What a level of the lab adds to the power that a run starts with, and to the highest.</summary>
    public static (int Start, int Most) GetLabPower(int level) => (At(labStartPower, level), At(labMaxPower, level));

    public static int GetMaxPowerUpPoints() =>
        6 + Math.Min(4, At(labMaxPower, Tech_Datas.GetTechLabLevel()) + Ability(RunAbility.PowerReserve) + 2 * Ability(RunAbility.GreatReserve));

    /// <summary>The power a run starts with. Asking uses up the start item that was taken along.</summary>
    public static int GetStartPowerUpPoints()
    {
        var points = At(labStartPower, Tech_Datas.GetTechLabLevel());
        if (GP_Datas.listUseItems[3])
        {
            GP_Datas.listUseItems[3] = false;
            points += 3;
        }
        return Math.Min(points, GetMaxPowerUpPoints());
    }

    /// <summary>The shares of a stage's enemies that its three missions ask for.</summary>
    public static float[] GetKillPercentMissionComplete(int mode) => mode switch
    {
        0 => [0.2f, 0.45f, 0.8f],
        1 => [0.35f, 0.6f, 0.98f],
        _ => [0.5f, 0.8f, 1],
    };

    static float Talent(int stat) => GetTalentStartDamage(stat) * (1 + Gain(stat));
    static float MagnetPercent(int points) => (points > 20 ? stepCommon / 3.5f : stepCommon) * points;
    static float Gain(int stat) => GetStatGain(stat, Points(stat));
    static int Points(int stat) => Tech_Datas.GetTechStatPoints(stat);
    static int Level(int stat) => Tech_Datas.GetTechStatLevel(stat);
    static int Ability(int index) => GP_Datas.GetNumberAbility(index);
    static T At<T>(T[] byLevel, int level) => byLevel[Math.Clamp(level, 0, byLevel.Length - 1)];
}
