using Quorvane.Data;

namespace Quorvane.Rewards;

// The levels and what is still to be had of them, which the map knows without the board.
public partial class Board_BattlePass
{
    /// <summary>The two rewards of a level. The free one can be taken twice.</summary>
    public const int Free = 0, Vip = 1;

    const int First = 0, OnceMore = 1, VipTaken = 2;

    public static bool IsCollectedFree(int level) => IsTaken(First, level);
    public static bool IsCollectedVideoFree(int level) => IsTaken(OnceMore, level);
    public static bool IsCollectedVip(int level) => IsTaken(VipTaken, level);

    /// <summary>The highest level that so many kills reach, -1 for none.</summary>
    public static int GetLevelBattlePass(int killCount)
    {
        var level = allLevelKillsCount.Length - 1;
        while (level >= 0 && killCount < allLevelKillsCount[level])
            level--;
        return level;
    }

    /// <summary>Whether a reached level has something left.</summary>
    public static bool hasGet()
    {
        for (var level = 0; level <= IndexUnlocked; level++)
            if (CanCollect(level, Free) || CanCollect(level, Vip))
                return true;
        return false;
    }

    public static bool CanCollect(int level, int track) =>
        level <= IndexUnlocked && !(track == Vip ? IsCollectedVip(level) : IsCollectedFree(level) && IsCollectedVideoFree(level));

    /// <summary>Gives a reward of a level; null if the level isn't reached or nothing is left.</summary>
    public static IReadOnlyList<Reward>? Collect(int level, int track)
    {
        if (!CanCollect(level, track))
            return null;
        collected[track == Vip ? VipTaken : IsCollectedFree(level) ? OnceMore : First][level] = true;
        return Granting.Give(Shop_Pack.allBattlePassPacks[level][track]);
    }

    static bool IsTaken(int what, int level) => collected[what][level];
}
