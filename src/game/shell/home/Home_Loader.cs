using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Online;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Opens the first screen of the home scene, plays its music, and watches the clock.</summary>
public sealed class Home_Loader : Component
{
    const string ClockMark = "CHECK_PLAYER_CHEAT_TIME_BACK";

    static readonly SavedFlag clockWasSetBack = new("HAS_CHEAT_TIME");

    /// <summary>The screen with which the next home scene begins; whoever loads the scene sets it.</summary>
    public static BoardID defaultBoard = BoardID.BoardHome;

    /// <summary>A screen that the command line wants to see, whatever the game would show.</summary>
    internal static BoardID wantedBoard;

    public override void OnEnable() => StartRoutine(CheckTimers());

    public override void OnStart()
    {
        GP_Datas.allAbilities.Clear();
        // The results may begin the scene with the lab.
        Board_TechLab.backBoard = BoardID.BoardHome;
        AudioManager.PlayMusic(AllClipName.Bgm_Home, false, false);
        this.PostEvent(EventID.OpenBoard, new BoardEvent(ChooseBoard()));
        (defaultBoard, wantedBoard) = (BoardID.BoardHome, BoardID.None);
    }

    static BoardID ChooseBoard()
    {
        if (wantedBoard != BoardID.None)
            return wantedBoard;
        var board = GameMode.playMode == PlayMode.Survival ? BoardID.BoardEndless : defaultBoard;
        return board is BoardID.BoardMaps or BoardID.BoardStage or BoardID.BoardUpgrades or BoardID.BoardSelectBoss
            or BoardID.BoardFightBoss or BoardID.BoardChallange or BoardID.BoardEndless ? board : BoardID.BoardHome;
    }

    IEnumerable<Wait> CheckTimers()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            if (DailyReset.Run())
                WelcomeBack();
            CheckClock();
        }
    }

    void WelcomeBack()
    {
        const float fromTop = 0.9f;
        if (PoolingManager.GetObject(UiTemplates.Toast, 0, CameraScaler.Size - fromTop, UiTemplates.NoticeDepth) is not { } toast)
            return;
        var holder = toast.Child(0);
        holder.Child(1).Get<Label>()!.SetText("txt_login");
        holder.Child(2).Get<Label>()!.SetText("txt_loginday", Board_GiftLogin.LogInCount);
        holder.Child(3).SetActive(false);
        toast.SetActive(true);
    }

    /// <summary>Notes, once, that the clock was set back; nothing else follows from it.</summary>
    static void CheckClock()
    {
        var passed = MyLibrary.GetTotalSecondsTravelTime(ClockMark);
        if (passed is > 0 or -1)
        {
            if (passed > 0 && clockWasSetBack.IsSet)
                clockWasSetBack.Set(false);
            MyLibrary.UpdateSystemTimeSaved(ClockMark, later: true);
        }
        else if (passed < 0 && clockWasSetBack.First())
            FBLogEvents.LogCheatTimeEvent();
    }

    [ProcessReset]
    static void ResetStatics() => (defaultBoard, wantedBoard) = (BoardID.BoardHome, BoardID.None);
}
