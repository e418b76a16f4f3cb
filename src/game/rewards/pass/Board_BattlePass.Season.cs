using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

// The season with its kills, which map and results know without the board.
public partial class Board_BattlePass
{
    /// <summary>Kills that open each level.</summary>
    public static readonly int[] allLevelKillsCount = [200, 600, 1000, 1500, 2000, 2500, 3000, 3800, 4600, 5500, 6800, 8600, 11000, 12800, 15000, 18000];

    const int MostKills = 1000000;
    const double timeToReset = 604800, timeToStart = 86400;
    const string SeasonStart = "TIME_RESET_BATTLEPASS", PauseStart = "TIME_START_BATTLEPASS";

    /// <summary>What was taken of each level: the free reward, the same once more, the VIP reward.</summary>
    static readonly SavedFlags[] collected = [new("BATTLEPASS_COLLECT_FREE"), new("BATTLEPASS_COLLECT_VIDEO_FREE"), new("BATTLEPASS_COLLECT_VIP")];

    static readonly SavedInt kills = new("TOTAL_KILLS"), killsShown = new("TOTAL_KILLS_OLD"), unlocked = new("BATTLEPASS_UNLOCKED", -1);
    static readonly SavedFlag isOpen = new("IsSeasonOpen", true), isClosed = new("IsSeasonClose");

    public static int TotalKillsCount { get => kills.Value; set => kills.Value = Math.Min(value, MostKills); }

    /// <summary>The kills that the bar on the map has shown already.</summary>
    public static int TotalKillsCountOld { get => killsShown.Value; set => killsShown.Value = Math.Min(value, MostKills); }

    /// <summary>The highest level reached, -1 for none.</summary>
    public static int IndexUnlocked { get => unlocked.Value; set => unlocked.Value = value; }

    /// <summary>In a profile that calls the season both open and closed, it is closed.</summary>
    public static bool IsSeasonOpen { get => isOpen.IsSet && !isClosed.IsSet; private set => isOpen.Set(value); }

    static bool IsSeasonClose { get => isClosed.IsSet; set => isClosed.Set(value); }

    /// <summary>Moves the season on by the clock: open for a week, closed for a day. Whether it is open now.</summary>
    public static bool CheckSeasonOpening()
    {
        if (IsSeasonOpen && IsTimeSpecExpired())
            CloseSeason();
        else if (!IsSeasonOpen && IsSeasonStarted())
            StartSeason();
        return IsSeasonOpen;
    }

    /// <summary>Seconds until the season closes, or opens again.</summary>
    public static double TimeLeft => IsSeasonOpen ? timeToReset - Waiting.SinceFirst(SeasonStart) : timeToStart - Waiting.SinceFirst(PauseStart);

    public static bool IsTimeSpecExpired() => Waiting.SinceFirst(SeasonStart) >= timeToReset;
    public static bool IsSeasonStarted() => Waiting.SinceFirst(PauseStart) >= timeToStart;

    public static void CloseSeason()
    {
        if (IsSeasonClose)
            return;
        (IsSeasonClose, IsSeasonOpen) = (true, false);
        MyLibrary.UpdateSystemTimeSaved(PauseStart);
    }

    public static void StartSeason()
    {
        if (!IsSeasonOpen)
            ClearDatas();
    }

    /// <summary>Opens the season with nothing done and nothing collected.</summary>
    public static void ClearDatas()
    {
        (IsSeasonOpen, IsSeasonClose) = (true, false);
        ResetSeason();
    }

    public static void ResetSeason()
    {
        MyLibrary.UpdateSystemTimeSaved(SeasonStart);
        (TotalKillsCountOld, TotalKillsCount, IndexUnlocked) = (0, 0, -1);
        foreach (var taken in collected)
            for (var level = 0; level < allLevelKillsCount.Length; level++)
                taken[level] = false;
    }
}
