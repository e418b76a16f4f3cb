using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>The first thing that runs: counts the start, resets what is daily, and leads new players straight into their first battles.</summary>
public sealed class Preload_Behaviour : Component
{
    internal static readonly SavedInt starts = new("OPEN_GAME");
    static readonly SavedFlag resetDone = new("RESET_DATA_070220");

    static bool isOpened;

    public override void OnCreate()
    {
        CountStart();
        ResetOldProfile();
        DailyReset.Run();
        if (Opening.Prepare() is { } scene)
            LoadingManager.LoadScene(scene);
    }

    static void CountStart()
    {
        if (isOpened)
            return;
        isOpened = true;
        starts.Value++;
    }

    /// <summary>Profiles from before the rewards had their present form start them anew, once.</summary>
    static void ResetOldProfile()
    {
        if (resetDone.First() && GP_Tutorials.IndexTutorial >= GP_Tutorials.MaxIndexTutorial)
        {
            Board_BattlePass.ClearDatas();
            Board_GiftLogin.ClearDatas();
            Board_Quest.ClearDatas();
        }
        else
            Store.Set("SpecialGift070220", 1);
    }

    [ProcessReset]
    static void ResetStatics() => isOpened = false;
}
