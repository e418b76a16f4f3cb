using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Stage;

/// <summary>Sets a run up, starts it, and decides what follows a pause, a death and the end.</summary>
[Order(StartOrder.Manager)]
public sealed partial class GP_Manager : Component
{
    const float OfferAfter = 2, NoSuperAfter = 10, LeaveAfterDefeat = 2, FadeSpeed = 6;

    public GP_Datas gpDatas = null!;
    public GP_Display gpDisplay = null!;
    public GP_Loader gpLoader = null!;
    public GP_Spawner gpSpawner = null!;
    public GP_UI gpUi = null!;
    public GP_Endgame gpEndgame = null!;
    public GP_Tutorials gpTutorials = null!;
    public GP_Controller gpController = null!;

    /// <summary>Only a versus run has these two.</summary>
    public BoardEndGamePVP? boardEndGamePVP;
    public GamePlayPVPManager? gamePlayPVPManager;

    /// <summary>The music that a continue brings back.</summary>
    AllClipName clipNameCurrent;
    bool backKeyPressed;

    // Listens before the boards do: the key that closes the pause board must not open it again.
    public override void OnCreate() => this.RegisterListener(EventID.OnEscape, _ => backKeyPressed = BoardManager.currentBoard == BoardID.None);

    public override void OnStart()
    {
        FadeScreen.Reveal(2);
        gpDatas.Init();
        RunFigures.Current.BeginRun();
        gpLoader.LoadObjects();
        gpSpawner.LoadPlayer();
        gpController.Init();
        GP_States.gameState = GameState.InInit;
        GP_Time.timeScale = 1;

        gpDatas.isLockChange = true;
        gpDisplay.lockUiTut = true;
        gpDisplay.SetStateButtonPowerup();
        gpDisplay.HideSkillButtons();

        gpController.onChangePlayer += gpTutorials.OnChangePlayer;
        gpController.onSkillPlayer += gpTutorials.OnUseSkill;
        gpController.onSkillDrone += gpTutorials.OnUseDroneSkill;
        gpUi.onClickChangePlayer += () => gpController.OnChangePlayer(false);
        gpUi.onClickPlayerSkill += gpController.OnUsePlayerSkill;
        gpUi.onClickPlayerTalent += gpController.OnUsePlayerTalent;
        gpUi.onClickDroneSkill += gpController.OnUseDroneSkill;
        gpUi.onClickPause = Pause;

        this.RegisterListener(EventID.OnReborn, OnReborn);
        this.RegisterListener(EventID.OnPlayerDie, CheckReborn);
        this.RegisterListener(EventID.OnExitReborn, OnExitReborn);
        this.RegisterListener(EventID.ChallangeFailedEvent, OnExitReborn);
        this.RegisterListener(EventID.SpawnEndedEvent, _ => gpEndgame.StartCheckEndgame(Win));
        this.RegisterListener(EventID.SpawnStartEvent, OnSpawnStart);
        this.RegisterListener(EventID.GameStartedEvent, GameStarted);
        if (wantedBoard != BoardID.None)
            StartRoutine(PlayUpTo(wantedBoard));
    }

    public override void OnFrame()
    {
        if (backKeyPressed)
            Pause();
        backKeyPressed = false;
    }

    // The others of a versus match don't wait.
    public override void OnFocus(bool gained)
    {
        if (!gained && Time.Scale > 0 && GameMode.playMode != PlayMode.PVP)
            Pause();
    }

    /// <summary>Leaves the battle for the results; a versus run ends on a board of its own.</summary>
    public void OpenEndgame()
    {
        if (GameMode.playMode == PlayMode.PVP)
            boardEndGamePVP!.Open(gamePlayPVPManager!);
        else
            FadeScreen.Hide(LeaveField, FadeSpeed);
    }

    // Only once the picture is covered, so that nothing is seen to vanish.
    void LeaveField()
    {
        foreach (var enemy in gpDatas.listActiveEnemies.ToArray())
            if (Exists(enemy))
                enemy.SetActive(false);
        gpDisplay.HideMap();
        LoadingManager.LoadScene(LoadingManager.Scene.Endgame);
    }

    void GameStarted(object? _)
    {
        gpSpawner.SpawnEnemies();
        gpTutorials.RunTut(OnThroughTut);
        gpDisplay.StartPlay();
    }

    /// <summary>What the lessons ask of the stage.</summary>
    void OnThroughTut(int code)
    {
        switch (code)
        {
            case StepCode.PlayFreely:
                Play();
                gpDisplay.lockUiTut = false;
                gpDatas.isLockChange = false;
                gpDisplay.ShowSkillButtons();
                gpDisplay.ShowUi();
                break;
            case StepCode.Play:
                Play();
                break;
            case StepCode.ShowButtons:
                gpDisplay.ShowUi();
                break;
            case StepCode.UnlockButtons:
                gpDisplay.lockUiTut = false;
                break;
            case StepCode.DroneButtonsOnly:
                gpDisplay.lockUiTut = true;
                gpDisplay.ShowDroneSkillButtons();
                break;
            case StepCode.BringDrones:
                gpLoader.StartDrones();
                break;
        }
    }

    void Play()
    {
        GP_States.gameState = GameState.Playing;
        gpController.GameStarted();
    }

    // Only a flying ship can be paused: neither before the start, nor between a death and what follows it, nor once the stage is cleared.
    void Pause()
    {
        if (FadeScreen.IsFading || gpDisplay.btnPause is not { ActiveInTree: true } || GP_States.gameState != GameState.Playing && !gpTutorials.ShowsSettings)
            return;
        GP_States.gameState = GameState.Paused;
        gpTutorials.OnPaused();
        gpDisplay.OnPauseGame();
    }

    void OnSpawnStart(object? _)
    {
        gpDatas.startDropCard = true;
        Delay(nameof(LockItemSuper), NoSuperAfter);
    }

    void LockItemSuper() => gpDatas.lockItemSuper = true;

    void CheckReborn(object? _)
    {
        if (GP_States.gameState == GameState.Endgame)
            return;
        GP_States.gameState = GameState.Paused;
        GP_Time.SetPace(1);
        Delay(nameof(ActiveBoardReborn), OfferAfter);
    }

    void ActiveBoardReborn()
    {
        if (GP_States.gameState == GameState.Endgame)
            return;
        if (Board_Reborn.IsOffered())
        {
            GP_Datas.countReborn++;
            GP_Time.Freeze("continue");
            this.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardReborn));
        }
        else
            OnExitReborn(null);
        clipNameCurrent = AudioManager.currentMusic;
        AudioManager.PlayMusic(AllClipName.None, false, true);
    }

    void OnReborn(object? _)
    {
        gpController.OnRebornDone();
        GP_Time.Unfreeze("continue", GP_Time.Restart);
        gpDatas.isTransforming = false;
        GP_States.gameState = GameState.Playing;
        // Between two pieces there was none, and the next may have begun meanwhile.
        if (clipNameCurrent != AllClipName.None)
            AudioManager.PlayMusic(clipNameCurrent, false, true);
    }

    /// <summary>The run is lost.</summary>
    void OnExitReborn(object? _)
    {
        if (GP_States.gameState == GameState.Endgame)
            return;
        GP_Datas.countDefeat++;
        GP_Time.Unfreeze("continue", 1);
        GP_States.gameState = GameState.Endgame;
        gpEndgame.SettleRun(false);
        gpDisplay.SetEndgame(false);
        gpDisplay.HidePause();
        Delay(nameof(OpenEndgame), LeaveAfterDefeat);
        AudioManager.PlayOneShot(AllClipName.Sfx_Defeat);
    }

    /// <summary>The stage is cleared, whatever the missions say.</summary>
    void Win()
    {
        if (GP_States.gameState == GameState.Endgame)
            return;
        this.PostEvent(EventID.OnVictory);
        GP_Datas.countDefeat = -1;
        GP_States.gameState = GameState.Endgame;
        gpDisplay.OffButtons();
        gpController.GameEnded();
    }
}
