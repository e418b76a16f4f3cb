using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>
/// Decides which lessons a run gives, and gives them. A lesson stops the clock only while the ship is in play,
/// and waits only for what can be done while the clock stands, so that no player is ever stuck in one.
/// </summary>
public sealed partial class GP_Tutorials : Widget
{
    const string Freeze = "lesson";

    /// <summary>The view opens before the first lesson, not in its middle.</summary>
    const float OpenView = 0.8f;

    /// <summary>The steering hint stays so long at least; then the ship flies alone for a while before the next lesson.</summary>
    const float ReadTime = 3, FirstChange = 8, SecondChange = 33, ChangeInSecondRun = 3, DronesCome = 39, DronesSettle = 2.8f;
    const float SlowPace = 0.1f;

    public static GP_Tutorials? instance;

    /// <summary>A lesson of the opening is running: the pause board offers no way out.</summary>
    public static bool inTutorial;

    /// <summary>Whether letting go of the ship transforms it, whatever the player's settings say.</summary>
    public static bool AsksForChange { get; private set; }

    SceneObject player = null!;
    GP_Display display = null!;

    Action<int> through = _ => { };
    bool droneAppear, hasTouchBurst, hasChangePlayer, hasUseSkill, hasUseDroneSkill, closedByPause;

    /// <summary>Whether the hint about the game speed is on the screen.</summary>
    public bool ShowsSettings => tutSettings2.ActiveInTree;

    SceneObject btnTalent => display.allButtons[SkillColumn.Talent];

    public void OnChangePlayer() => hasChangePlayer = true;
    public void OnUseSkill() => hasUseSkill = true;
    public void OnUseDroneSkill() => hasUseDroneSkill = true;

    public override void OnCreate() => instance = this;

    public override void OnStart()
    {
        inTutorial = true;
        AsksForChange = false;
        display.btnPause?.SetActive(false);
        this.RegisterListener(EventID.OnTouchBurst, _ => hasTouchBurst = true);
        this.RegisterListener(EventID.OnDroneAppear, _ => droneAppear = true);
    }

    // The end of the run ends every lesson.
    public override void OnFrame()
    {
        // Neither a board nor a lost ship leaves room for a lesson.
        Object.Fade = GP_States.gameState == GameState.Paused && !ShowsSettings ? 0 : 1;
        // One hand at a time.
        efxFocusButton?.SetActive(!ShowsSettings);
        if (GP_States.gameState != GameState.Endgame || !AnythingShown && !AsksForChange)
            return;
        StopRoutines();
        HideAll();
        Unlock();
        GP_Time.Unfreeze(Freeze, Time.Pace);
    }

    // After the ship and the buttons have moved.
    public override void OnLate() => PlacePointers();

    public void RunTut(Action<int> through)
    {
        this.through = through;
        display.btnPause?.SetActive(true);
        if (GameMode.IsCampaign && GP_Setup.stageIndex == 0 && IndexTutorial == LessonStep.FirstStage)
        {
            through(StepCode.Play);
            StartRoutine(FirstRun());
            return;
        }
        if (GameMode.IsCampaign && GP_Setup.stageIndex == 1 && IndexTutorial == LessonStep.SecondStage)
        {
            through(StepCode.Play);
            through(StepCode.ShowButtons);
            through(StepCode.UnlockButtons);
            GP_Datas.Instance.isLockChange = false;
            StartRoutine(SecondRun());
            return;
        }

        through(StepCode.BringDrones);
        inTutorial = false;
        through(StepCode.PlayFreely);
        if (GP_Setup.stageIndex == 2 && !TouchSkillDone.IsSet)
            StartRoutine(TouchSkill());
        else if (Tech_Datas.HasOverdrive && !MainSkillDone.IsSet)
            StartRoutine(ShipSkill());
    }

    /// <summary>Tells once that the game has speeds to choose from.</summary>
    public void StartTutTimeScale()
    {
        if (!SpeedHintDone.IsSet)
            StartRoutine(GameSpeed());
    }

    /// <summary>The player pauses: a hint about the pause board has done its work.</summary>
    public void OnPaused()
    {
        closedByPause = ShowsSettings;
        if (ShowsSettings)
            OnPressedButtonQuitTutSettings();
    }

    void OnPressedButtonQuitTutSettings()
    {
        tutSettings2.SetActive(false);
        Unfocus(ref efxFocusPause);
        DarkenAround(null);
        GP_Time.Unfreeze(Freeze, GP_Time.timeScale);
    }

    IEnumerable<Wait> FirstRun()
    {
        yield return Wait.Seconds(OpenView);
        tutobjControl.SetActive(true);
        GP_Time.Freeze(Freeze);
        yield return Wait.RealSeconds(ReadTime);
        while (!IsFingerDown)
            yield return Wait.Frame;
        GP_Time.Unfreeze(Freeze, 1);
        tutobjControl.SetActive(false);

        yield return Wait.Seconds(FirstChange);
        yield return Wait.For(StartRoutine(ShipChange(tutobjChangePlane, true)));
        yield return Wait.Seconds(SecondChange);
        yield return Wait.For(StartRoutine(ShipChange(tutobjChangePlane2, false)));
    }

    IEnumerable<Wait> SecondRun()
    {
        StartRoutine(Drones());
        yield return Wait.Seconds(ChangeInSecondRun);
        yield return Wait.For(StartRoutine(ShipChange(tutobjChangePlane2, false)));
    }

    /// <summary>Stops until the player lets go of the ship, which transforms it, and goes on when a finger holds it again.</summary>
    IEnumerable<Wait> ShipChange(SceneObject hint, bool wakesCannon)
    {
        var record = GP_Datas.Instance;
        while (!IsPlaying || record.isTransforming)
            yield return Wait.Frame;
        ShowHint(hint);
        GP_Time.Freeze(Freeze);
        record.isLockChange = false;
        AsksForChange = true;
        hasChangePlayer = false;
        GP_Controller.lockOnlyPosition = GP_Controller.lockRestoreTime = true;
        while (!hasChangePlayer)
        {
            AskToLetGo(hint, IsFingerDown);
            yield return Wait.Frame;
        }

        AsksForChange = false;
        ShowGoOn(hint);
        GP_Time.Unfreeze(Freeze, SlowPace);
        if (wakesCannon)
            player.GetInParents<IPlayerSkill>()?.UnlockSpecialCannon();
        yield return Wait.Seconds(0.05f);
        while (record.isTransforming && !IsTouched)
            yield return Wait.Frame;

        while (!IsPlaying)
            yield return Wait.Frame;
        if (!IsTouched)
            GP_Time.Freeze(Freeze);
        Unlock();
        while (!IsFingerDown)
            yield return Wait.Frame;
        GP_Time.Unfreeze(Freeze, SlowPace);
        yield return Wait.Seconds(1);
        hint.SetActive(false);
    }

    IEnumerable<Wait> Drones()
    {
        yield return Wait.Seconds(DronesCome);
        hasUseDroneSkill = false;
        through(StepCode.BringDrones);
        while (!droneAppear)
            yield return Wait.Frame;
        yield return Wait.Seconds(DronesSettle);

        // Who has found the skill already, or uses another one right now, could not do what is asked while the clock stands.
        var slot = Drone_Saved_Datas.GetDroneUsed(0) >= 1 ? 0 : 1;
        while (!hasUseDroneSkill && (!IsPlaying || Time.Scale == 0 || GP_Datas.Instance.isUsingSkill || !GP_Datas.IsDroneAbilityReady(slot)))
            yield return Wait.Frame;
        if (hasUseDroneSkill)
            yield break;
        through(StepCode.DroneButtonsOnly);
        GP_Time.Freeze(Freeze);
        tutobjUseDroneSkill.SetActive(true);
        tutobjUseDroneSkill.GetInChildren<Label>()!.SetText(LanguageManager.GetText("txt_tut_drone", GP_UI.DroneKeys[slot]));
        var button = display.allButtons[SkillColumn.FirstDrone + slot];
        efxFocusButton = Focus(button);
        DarkenAround(button);
        while (!hasUseDroneSkill)
            yield return Wait.Frame;
        through(StepCode.UnlockButtons);
        GP_Time.Unfreeze(Freeze, GP_Time.timeScale);
        tutobjUseDroneSkill.SetActive(false);
        Unfocus(ref efxFocusButton);
        DarkenAround(null);
    }

    /// <summary>A ring marks the talent until it is used. Most players come here before they have one, and see nothing.</summary>
    IEnumerable<Wait> TouchSkill()
    {
        TouchSkillDone.Set();
        efxFocusButton = Focus(btnTalent);
        while (btnTalent.ActiveSelf && !hasTouchBurst)
            yield return Wait.Frame;
        Unfocus(ref efxFocusButton);
    }

    /// <summary>The battle goes on while a ring marks the overdrive.</summary>
    IEnumerable<Wait> ShipSkill()
    {
        hasUseSkill = false;
        efxFocusButton = Focus(display.allButtons[SkillColumn.Overdrive]);
        while (!hasUseSkill)
            yield return Wait.Frame;
        Unfocus(ref efxFocusButton);
        MainSkillDone.Set();
    }

    IEnumerable<Wait> GameSpeed()
    {
        while (!IsPlaying || Time.Scale == 0)
            yield return Wait.Frame;
        SpeedHintDone.Set();
        GP_Time.Freeze(Freeze);
        GP_States.gameState = GameState.Paused;
        Board_Pause.hasTutTimeScale = true;
        closedByPause = false;
        tutSettings2.SetActive(true);
        efxFocusPause = Focus(display.btnPause);
        DarkenAround(display.btnPause);
        while (tutSettings2.ActiveSelf)
            yield return Wait.Frame;
        if (!closedByPause)
            GP_States.gameState = GameState.Playing;
        inTutorial = false;
    }

    static bool IsPlaying => GP_States.gameState == GameState.Playing;
    static bool IsFingerDown => Input.PointerHeld || Input.Touches.Length > 0 && Input.Touches[0].Phase is not (TouchPhase.Ended or TouchPhase.Cancelled);
    static bool IsTouched => Input.PointerDown || Input.PointerUp || Input.PointerHeld || Input.Touches.Length > 0;

    static void Unlock()
    {
        AsksForChange = false;
        GP_Controller.lockOnlyPosition = GP_Controller.lockRestoreTime = false;
    }

    [ProcessReset]
    static void ResetStatics()
    {
        instance = null;
        inTutorial = AsksForChange = false;
    }
}
