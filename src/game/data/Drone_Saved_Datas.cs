using Quorvane.Online;

namespace Quorvane.Data;

/// <summary>What the player has made of each drone, the two that fly along, and the experience that all of them share.</summary>
public static class Drone_Saved_Datas
{
    static readonly SavedFlags unlocked = new("DroneUnlocked");
    static readonly SavedKeys levels = new("DroneLevel"), ranks = new("DroneRank"),
        cards = new("DroneCards"), used = new("DroneUsed");

    /// <summary>The first drone belongs to everybody.</summary>
    public static bool IsDroneUnlocked(int id)
    {
        if (id == FleetIds.FirstDrone)
            unlocked[id] = true;
        return id <= FleetIds.FirstDrone || unlocked[id];
    }

    public static void SetDroneUnlocked(int id)
    {
        FBLogEvents.LogEventBuyDrones(id);
        unlocked[id] = true;
    }

    public static int GetDroneLevel(int id) => Store.GetInt(levels[id]);
    public static void SetDroneLevel(int id, int level) => Store.Set(levels[id], level);

    /// <summary>0 to 4 for C, B, A, S and SS. No drone is below A.</summary>
    public static int GetDroneRank(int id) => Store.GetInt(ranks[id], 2);
    public static void SetDroneRank(int id, int rank) => Store.Set(ranks[id], rank);

    public static int GetDroneCards(int id) => Store.GetInt(cards[id], GameDatas.Start(0, GameDatas.cheatDroneCards));
    public static void SetDroneCards(int id, int count) => Store.Set(cards[id], count);

    /// <summary>The drone in slot 0 or 1; 0: the slot is empty.</summary>
    public static int GetDroneUsed(int slot) => Store.GetInt(used[slot]);
    public static void SetDroneUsed(int slot, int id) => Store.Set(used[slot], id);

    public static int GetDroneExp() => Store.GetInt("DroneExp", GameDatas.Start(0, GameDatas.cheatDroneExp));
    public static void SetDroneExp(int exp) => Store.Set("DroneExp", exp);
}
