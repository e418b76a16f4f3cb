using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Data;

/// <summary>
/// The player's wallet and the options of play. Nothing here posts an event: whoever changes a value
/// for the player to see posts <c>GRUpdate</c> with its <see cref="TypeResource"/>. Values stop at their <see cref="ProfileRanges"/>.
/// </summary>
public static class GameDatas
{
    /// <summary>How much of the full picture each graphics level draws.</summary>
    public static readonly float[] percentGraphics = [0.5f, 0.6f, 0.7f, 0.8f, 0.9f, 1];

    public const int cheatCoins = 1000000, cheatGems = 100000;
    public const int cheatDroneCards = 2000, cheatPlayerCards = 2000, cheatDroneExp = 2300000;
    public const int cheatStageUnlocked = 99, cheatZoneUnlocked = 7, cheatTutIndex = LessonStep.Finished;

    /// <summary>Read in developer builds only: no button is padlocked; every campaign run plays the test stage.</summary>
    public static readonly bool unlock = false, fixedStagePlay = false;

    static readonly SavedInt coins = new("GCoins", Start(0, cheatCoins));
    static readonly SavedInt gems = new("Gems", Start(600, cheatGems));
    static readonly SavedInt energy = new("Energy", 200);
    static readonly SavedInt overDrive = new("OverDrive", 3);
    static readonly SavedInt starCount = new("StarCount", 0);
    static readonly SavedInt keyCount0 = new("KeyCount0", 0);
    static readonly SavedInt keyCount1 = new("KeyCount1", 0);
    static readonly SavedInt keyCount2 = new("KeyCount2", 0);
    static readonly SavedInt wingCoins = new("WingCoins", 0);
    static readonly SavedInt timeRewards = new("TimeRewards", 0);
    static readonly SavedInt vipPoints = new("VipPoints", 0);

    static readonly SavedInt typeControl = new("ControlType", 1);
    static readonly SavedInt uiLeftRight = new("UILeftRight", 0);
    static readonly SavedInt autoChangePlayer = new("AutoChangePlayer", 1);
    static readonly SavedInt autoChangePosition = new("AutoChangePosition", 0);
    static readonly SavedInt graphicsLevel = new("GraphicsLevel", 5);
    static readonly SavedInt tutorialShows = new("CountShowTutorial");
    static readonly SavedFlag premiumTaken = new("PREMIUM_DAILY_COLLECTED");

    static bool areStarsCounted;

    /// <summary>May go below 0, alone of all wallet values.</summary>
    public static int Coins { get => coins.Value; set => coins.Value = value; }

    public static int Gems
    {
        get => gems.Value;
        set
        {
            if (value < gems.Value)
            {
                Board_Quest.TotalGemSpend += gems.Value - Math.Max(value, -ProfileRanges.Top);
                Board_Quest.OnUpdateQuestValue(6, Board_Quest.TotalGemSpend);
            }
            gems.Value = value;
        }
    }

    public static int Energy { get => energy.Value; set => energy.Value = value; }
    public static int OverDrive { get => overDrive.Value; set => overDrive.Value = value; }

    /// <summary>All stars earned. The first read counts them anew from the stages.</summary>
    public static int StarCount
    {
        get
        {
            if (!areStarsCounted)
                CheckAndFixBug();
            return starCount.Value;
        }
        set => (starCount.Value, areStarsCounted) = (value, true);
    }

    public static int KeyCount0 { get => keyCount0.Value; set => keyCount0.Value = value; }
    public static int KeyCount1 { get => keyCount1.Value; set => keyCount1.Value = value; }
    public static int KeyCount2 { get => keyCount2.Value; set => keyCount2.Value = value; }
    public static int WingCoins { get => wingCoins.Value; set => wingCoins.Value = value; }
    public static int TimeRewards { get => timeRewards.Value; set => timeRewards.Value = value; }
    public static int VipPoints { get => vipPoints.Value; set => vipPoints.Value = value; }

    /// <summary>0 to 6. The last threshold of the list never counts.</summary>
    public static int PlayerVipLevel => Board_Vip.GetLevel(VipPoints);

    /// <summary>0: the ship flies to the finger; 1: it follows the drag; 2: it follows the drag at one and a half times.</summary>
    public static int TypeControl { get => typeControl.Value; set => typeControl.Value = value; }

    /// <summary>0: the buttons in play stand on the left; 1: on the right.</summary>
    public static int UILeftRight { get => uiLeftRight.Value; set => uiLeftRight.Value = value; }

    /// <summary>1: the ship transforms when the finger is lifted.</summary>
    public static int AutoChangePlayer { get => autoChangePlayer.Value; set => autoChangePlayer.Value = value; }

    /// <summary>1: the buttons gather at the ship when the finger is lifted.</summary>
    public static int AutoChangePosition { get => autoChangePosition.Value; set => autoChangePosition.Value = value; }

    /// <summary>0 to 5: the size of the picture drawn inside the window.</summary>
    public static int GraphicsLevel
    {
        get => graphicsLevel.Value;
        set
        {
            graphicsLevel.Value = value;
            Screen.Detail = percentGraphics[graphicsLevel.Value];
        }
    }

    /// <summary>How often the lesson panel of the home screen was shown.</summary>
    public static int countShowTutorial { get => tutorialShows.Value; set => tutorialShows.Value = value; }

    public static bool IsCollectPremiumDailyGift { get => premiumTaken.IsSet; set => premiumTaken.Set(value); }

    /// <summary>Makes the next look at the stars count them anew, for another profile.</summary>
    [ProcessReset]
    public static void RefreshDatas() => areStarsCounted = false;

    /// <summary>
    /// Counts the stars of all stages reached. Stars on the stage after the target prove that it was played,
    /// so the target is raised to it first; stars beyond that are cleared.
    /// </summary>
    static void CheckAndFixBug()
    {
        var next = Stage_Datas.StageTarget + 1;
        if (next <= Stage_Datas.MAX_STAGE_INDEX && Stage_Datas.GetStarStageMaster(next, 0) > 0)
            Stage_Datas.StageTarget = next;

        var sum = 0;
        for (var stage = 0; stage <= Stage_Datas.MAX_STAGE_INDEX; stage++)
            for (var mode = 0; mode < 3; mode++)
            {
                var stars = Stage_Datas.GetStarStageMaster(stage, mode);
                if (stage <= Stage_Datas.StageTarget)
                    sum += stars;
                else if (stars != 0)
                    Stage_Datas.SetStarStageMaster(stage, mode, 0);
            }
        Log.Message($"Star fixed:{sum}");
        StarCount = sum;
    }

    /// <summary>The value a new profile starts with.</summary>
    internal static int Start(int player, int developer) => App.Developer ? developer : player;
}
