using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Shell;

namespace Quorvane.Stage;

/// <summary>The stopped battle: what is being played, its missions, the settings of play, and the ways back and out.</summary>
[Board(BoardID.BoardPause, LoadingManager.Scene.Game)]
public sealed partial class Board_Pause : Board
{
    const int NormalSpeed = 1;

    /// <summary>The speeds that the slider offers, and how they are called.</summary>
    public static readonly float[] listTimeScales = [0.8f, 1, 1.2f, 1.5f, 2];
    static readonly string[] speedNames = ["Speed Slow", "Speed Normal", "Speed Fast", "Speed Very Fast", "Fast and furious"];

    /// <summary>What follows once the board has closed.</summary>
    Action? boardAction;

    /// <summary>The board is about to close, and hears no button any more.</summary>
    bool isQuiting;

    static int SpeedIndex => Array.IndexOf(listTimeScales, GP_Time.timeScale) is >= 0 and var index ? index : NormalSpeed;

    public override void OpenBoard()
    {
        base.OpenBoard();
        goTutTimeScale.SetActive(hasTutTimeScale);
        hasTutTimeScale = false;
        isQuiting = false;
        AudioManager.Pause = true;

        btnRestart.SetActive(!GP_Tutorials.inTutorial);
        btnBack.SetActive(!GP_Tutorials.inTutorial);
        settings.Refresh();
        sliderGameSpeed.Show(SpeedIndex);
        ShowSpeed();
        if (GameMode.IsCampaign)
            ShowMissions();
    }

    public override void CloseBoard()
    {
        var action = boardAction;
        boardAction = null;
        action?.Invoke();
        if (PoolingManager.GetObject(UiTemplates.RisingText, new Vector3(0, -0.8f, 0)) is { } label)
        {
            label.GetInChildren<Label>()!.SetText(speedNames[SpeedIndex]);
            label.SetActive(true);
        }
        base.CloseBoard();
    }

    public override void Escape() => OnPressedButtonResume();

    public void OnPressedButtonResume() => Quit(Resume);
    public void OnPressedButtonRestart() => Ask(() => Leave(RunKind.Current.Lobby));
    public void OnPressedButtonBackToHome() => Ask(() => Leave(RunKind.Current.Before));
    public void OnPressedButtonExitPVP() => Ask(() =>
    {
        PVPManager.LeaveRoom();
        Leave(RunKind.Current.Lobby);
    });

    void Quit(Action action)
    {
        if (isQuiting)
            return;
        isQuiting = true;
        boardAction = action;
        Close(BoardID.BoardPause);
    }

    void Ask(Action leave) =>
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_leave"), LanguageManager.GetText("txt_leaverun"), () => Quit(leave));

    // Time crawls until a finger holds the ship again, unless a lesson still stops it.
    void Resume()
    {
        this.PostEvent(EventID.ResumeGameEvent);
        GP_Time.Unfreeze("pause", GP_Time.Restart);
        AudioManager.Pause = false;
    }

    // The battle stands still until it is gone.
    static void Leave(BoardID board)
    {
        if (GameMode.playMode == PlayMode.FightBoss)
            GameMode.waveIndex = 0;
        Home_Loader.defaultBoard = board;
        LoadingManager.FadeToScene(LoadingManager.Scene.Home, 2);
    }

    void OnSpeed(float value)
    {
        GP_Time.timeScale = listTimeScales[Math.Clamp((int)value, 0, listTimeScales.Length - 1)];
        ShowSpeed();
    }

    void ShowSpeed() => textTimeScale.Set($"{GP_Time.timeScale:0.0}");

    /// <summary>A star is lit when an earlier run has done its mission or this one already has; only new ones still pay.</summary>
    void ShowMissions()
    {
        var (stage, mode) = (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent);
        var enemies = GP_Datas.Instance.countEnemies;
        var reached = enemies > 0 ? Board_Endgame.GetMissionCompleted(GP_Datas.killCount, enemies) : -1;
        for (var i = 0; i < missions.Length; i++)
        {
            var doneBefore = Stage_Get_Datas.IsMissionCompleted(stage, mode, i);
            missions[i].InitMission(i <= reached || doneBefore,
                Stage_Get_Datas.GetStringInfo(stage, mode, i), $"<sprite={(i < 2 ? 0 : 1)}> {Stage_Get_Datas.GetBonus(stage, mode, i)}");
            missions[i].IsPaid = doneBefore;
        }
    }
}
