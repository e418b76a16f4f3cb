using System.Linq;

namespace Quorvane.Data;

/// <summary>The pictures with which rewards are drawn, by reward index, id or rank.</summary>
public static class DataShopPack
{
    /// <summary>Frame by reward index: the more precious, the higher the rank.</summary>
    static readonly int[] boxRanks = [3, 4, 0, 0, 0, 0, 0, 4, 0, 1, 2, 3, 4, 1, 3, 3, 2, 3, 4, 4, 4, 4];

    static Art?[]? rewards, ranks, drones, ships;
    static Dictionary<int, Art?>? devices;

    public static Art?[] allSpriteRewards => rewards ??= Load(Shop_Pack.Kinds, i => $"icons/rewards/{i}");

    /// <summary>The frames of ranks C, B, A, S and SS.</summary>
    public static Art?[] allRankSprites => ranks ??= Load(5, i => $"icons/device-frames/{i}");

    public static Art?[] listSpriteDrones => drones ??= Load(Drone_Get_Datas.CountDrones, i => $"drones/{FleetIds.FirstDrone + i}/portrait");
    public static Art?[] listSpritePlayers => ships ??= Load(Player_Get_Datas.CountPlayers, i => $"ships/{FleetIds.FirstShip + i}/portrait");

    // Shown where the drone, ship or item is drawn only when the reward is taken.
    public static Art? cardDroneRandomSprite => allSpriteRewards[14];
    public static Art? cardPlayerRandomSprite => allSpriteRewards[15];
    public static Art? itemRandomSprite => Assets.Get<Art>("icons/menu/items");

    /// <summary>By device id, 1011 to 5015.</summary>
    public static Dictionary<int, Art?> allDeviceIcons => devices ??= (
        from type in Enumerable.Range(1, 5)
        from rank in Enumerable.Range(0, 5)
        select type * 1000 + 11 + rank).ToDictionary(id => id, id => Assets.Get<Art>($"icons/devices/{id}"));

    /// <summary>The frame of a reward's cell, null for what is no reward.</summary>
    public static Art? GetBoxSpriteGeneral(int index) =>
        (uint)index < boxRanks.Length ? allRankSprites[boxRanks[index]] : null;

    static Art?[] Load(int count, Func<int, string> path) =>
        Enumerable.Range(0, count).Select(i => Assets.Get<Art>(path(i))).ToArray();

    [ProcessReset]
    static void ResetStatics()
    {
        rewards = ranks = drones = ships = null;
        devices = null;
    }
}
