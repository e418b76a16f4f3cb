using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Data;

/// <summary>The balance of the drones that fly beside the ship.</summary>
public static class Drone_Get_Datas
{
    static readonly float[] BaseDamages = [450, 600, 3000, 120, 1500, 260, 6800, 150, 1500];
    static readonly float[] StartDroneSkillDamages = [680, 2800, 9000, 800, 8800, 260, 16000, 1024, 8800];

    /// <summary>Stars that open a drone for nothing, and gems that open it at once.</summary>
    static readonly int[] UnlockStarCosts = [0, 20, 100, 500, 500, 20, 100, 500, 500];
    static readonly int[] UnlockNowCosts = [200, 200, 500, 2500, 3500, 200, 500, 2500, 3500];

    public static readonly int[] StartRanks = [2, 2, 2, 2, 2, 2, 2, 2, 2];

    /// <summary>Level cap by rank.</summary>
    public static readonly int[] MaxLevelPerRanks = [10, 20, 30, 60, 100];

    /// <summary>Cards that lead to each rank.</summary>
    public static readonly int[] CardUpgrades = [0, 10, 20, 80, 250];

    /// <summary>Gems that lead from ranks A and S to the next one, by drone.</summary>
    static readonly (int A, int S)[] craftCosts =
        [(1500, 3000), (500, 1000), (600, 1500), (900, 2000), (1500, 3000), (1500, 3000), (600, 1500), (900, 2000), (1500, 3000)];

    internal static readonly SavedFlag skillUsed = new("FIRST_USE_DRONESKILL");

    /// <summary>Seconds before a drone's skill is ready again.</summary>
    const float allAbiDroneCooldown = 90;

    // The guns of each family of drones.
    public const float d1_turnRate = 0.68f, d1_shotRate = 3, d1_shotSpeed = 10;
    public const int d1_idBlt = 86012, d1_turnNumber = 1;
    public const float d3_shotRate = 2, d3_shotSpeed = 24;
    public const int d3_idBlt = 80014, d3_turnNumber = 3;
    public const float d4_shotRate = 3;
    public const int d4_turnNumber = 3;
    public const float d5_turnRate = 0.68f, d5_shotRate = 0.1f, d5_shotSpeed = 18;
    public const int d5_idBlt = 86001, d5_turnNumber = 5;

    public static int CountDrones => BaseDamages.Length;

    /// <summary>Damage of a shot at a rank; -1 takes the drone's own.</summary>
    public static float GetBaseDamage(int id, int rank)
    {
        if (rank == -1)
            rank = Drone_Saved_Datas.GetDroneRank(id);
        var factor = rank < 3 ? 1.2f : rank == 3 ? 1.3f : 1.35f;
        return factor * (1 + 0.16f * Drone_Saved_Datas.GetDroneLevel(id)) * BaseDamages[id - FleetIds.FirstDrone]
            * (1 + Player_Get_Datas.abi21AddDmgDrone * GP_Datas.GetNumberAbility(RunAbility.DroneFury));
    }

    public static float GetDroneSkillDamage(int id)
    {
        var rank = Drone_Saved_Datas.GetDroneRank(id);
        var factor = rank < 3 ? 1.2f : rank == 3 ? 1.5f : 1.8f;
        return factor * (1 + 0.16f * Drone_Saved_Datas.GetDroneLevel(id)) * StartDroneSkillDamages[id - FleetIds.FirstDrone]
            * (1 + Player_Get_Datas.abi20AddDmgSkillDrone * GP_Datas.GetNumberAbility(RunAbility.SkillMaster));
    }

    /// <summary>Seconds that a drone's skill lasts.</summary>
    public static float GetDroneSkillAttackDuration(int id)
    {
        if (id < FleetIds.FirstDrone || id >= FleetIds.FirstDrone + CountDrones || id == 20002)
            return 5;
        var rank = Drone_Saved_Datas.GetDroneRank(id);
        return (id is 20001 or 20006 ? 5 : 6) + (rank == 4 ? 2 : rank == 3 ? 1 : 0);
    }

    /// <summary>Seconds before the skill of a slot is ready again. The very first request of a profile gets a short one.</summary>
    public static float GetDroneAbilityCooldown(int slot)
    {
        if (GameMode.IsActiveChallangeMissions(1))
            return float.MaxValue;
        if (skillUsed.First())
            return 8;
        return Drone_Saved_Datas.GetDroneUsed(slot) == 0
            ? 0
            : allAbiDroneCooldown * Math.Max(1 - Player_Get_Datas.abi14ReduceCooldown * GP_Datas.GetNumberAbility(RunAbility.QuickSkills), 0);
    }

    /// <summary>Drone experience for the next level.</summary>
    public static int GetUpgradeCostExp(int level) => 1000 + 800 * level;

    public static int GetUpgadeCostCoins(int id, int level) => Tech_Datas.GetDroneUpgradePrice(id, level);
    public static int GetUpgradeCostGems(int id, int level) => Tech_Datas.GetUpgradeDronePriceGem(id, level);

    /// <summary>Gems for a drone's next rank.</summary>
    public static int GetCostCraftDrone(int id)
    {
        if (!Drone_Saved_Datas.IsDroneUnlocked(id))
            return 0;
        var (a, s) = craftCosts[id - FleetIds.FirstDrone];
        return Drone_Saved_Datas.GetDroneRank(id) switch { 2 => a, 3 => s, _ => 9999 };
    }

    /// <summary>These open for gems only.</summary>
    public static bool IsNoStarUnlock(int id) => id is >= 20004 and <= 20009;

    public static int GetUnlockStarCost(int id) => OfDrone(UnlockStarCosts, id);
    public static int GetUnlockNowCost(int id) => OfDrone(UnlockNowCosts, id);

    static int OfDrone(int[] table, int id) => (uint)(id - FleetIds.FirstDrone) < table.Length ? table[id - FleetIds.FirstDrone] : table[^1];
}
