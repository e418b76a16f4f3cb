/*
 * Builds the pause board from top to bottom: title, missions or handicaps, settings, list of
 * controls, buttons. Layout keeps the widgets in fields that OpenBoard, ShowMissions and ShowSpeed
 * fill later, so it must run before them. The upper block gives back its height, and the settings
 * and controls hang below it, while the buttons stay at a fixed place.
 */
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

public sealed partial class Board_Pause
{
    const float RowPitch = 1.2f;

    PlaySettings settings = null!;
    Slider sliderGameSpeed = null!;
    Label textTimeScale = null!;
    SceneObject btnBack = null!, btnRestart = null!, goTutTimeScale = null!;
    /// <summary>
    /// Filled for PlayMode.Normal alone; ShowMissions uses all three without a null check.
    /// </summary>
    readonly Stage_Mission[] missions = new Stage_Mission[3];

    protected override void Layout()
    {
        var top = Object.Group(0, 0, "Title");
        top.Caption(0, 8.75f, "txt_paused", 3.6f);
        top.Title(0, 7.85f, TitleOfRun(), 7, 9.8f);

        var goals = GameMode.playMode switch { PlayMode.Normal => AddMissions(), PlayMode.Challange => AddHandicaps(), _ => 0 };
        // Hangs 0.15 below the upper block, whose top is at 7.1. Missions give 7.1 - 4 - 0.15 =
        // 2.95; the settings then end at -4.55 and the controls at -7.6, just above the resume
        // button's top at -7.65.
        AddSettings(goals > 0 ? 7.1f - goals - 0.15f : 5.6f);
        AddButtons();
        // Has to come last, as it finds only sliders that exist by now.
        LookThroughInterface();
    }

    static string TitleOfRun() => GameMode.playMode switch
    {
        PlayMode.Normal => RunName.OfStage(GP_Setup.stageIndex, Stage_Datas.ModeCurrent, " <color=#FFCF33FF>", "</color>"),
        PlayMode.FightBoss => $"<color=#D9334B>{LanguageManager.GetText(RunKind.Current.Name())}</color> [{RunName.Wave}]",
        _ => RunKind.Current.Name(),
    };

    /// <summary>The three missions of the stage; gives the height that they take.</summary>
    float AddMissions()
    {
        const float height = 4;
        var panel = Object.Panel(0, 7.1f - height / 2, 10.1f, height);
        for (var i = 0; i < missions.Length; i++)
        {
            missions[i] = panel.Part<Stage_Mission>(0, (1 - i) * RowPitch);
            // The clock of the battle stands still while the board is open.
            missions[i].anim.RealTime = true;
        }
        return height;
    }

    /// <summary>The handicaps that are switched on, if there are any.</summary>
    float AddHandicaps()
    {
        const float pitch = 0.72f;
        var count = GameMode.listChallangeMissionActived.Count(on => on);
        if (count == 0)
            return 0;
        var height = count * pitch + 0.5f;
        var panel = Object.Panel(0, 7.1f - height / 2, 10.1f, height);
        // Centres the rows: three handicaps stand at 0.72, 0 and -0.72.
        var y = (count - 1) * pitch / 2;
        for (var i = 0; i < GameMode.listChallangeMissionActived.Length; i++)
        {
            // A skipped handicap leaves no gap, since y moves only for a drawn one; i still picks
            // its icon and text.
            if (!GameMode.IsActiveChallangeMissions(i))
                continue;
            panel.Icon(-4.2f, y, "handicaps/" + i, 0.66f);
            panel.Body(-3.6f, y, "txt_challange_mission_" + i, 3.8f, 7.6f);
            y -= pitch;
        }
        return height;
    }

    void AddSettings(float from)
    {
        var panel = Object.Panel(0, from - PlaySettings.Height / 2, 10.1f, PlaySettings.Height);
        settings = panel.Part<PlaySettings>(0, 0);
        // The slider gives an index into listTimeScales, 0 to 4, not a speed; OnSpeed translates
        // it.
        textTimeScale = settings.AddOwn("txt_gamespeed", listTimeScales.Length - 1, OnSpeed, out sliderGameSpeed);
        goTutTimeScale = settings.Object.Sliced(0, PlaySettings.OwnY, 9.95f, 1, "ui/select").Object;
        Object.Panel(0, from - PlaySettings.Height - 0.15f - ControlsList.Height / 2, 10.1f, ControlsList.Height).Part<ControlsList>(0, 0);
    }

    void AddButtons()
    {
        const float y = -8.45f;
        Object.Button(0, y, 4.4f, 1.6f, Look.Gold, "txt_resume", OnPressedButtonResume);
        if (GameMode.playMode == PlayMode.PVP)
        {
            btnRestart = Object.Group(0, 0, "No restart");
            btnBack = Object.Button(-3.75f, y, 2.6f, 1.2f, Look.Red, "txt_leave", OnPressedButtonExitPVP).Object;
            return;
        }
        btnBack = Object.Button(-3.75f, y, 2.6f, 1.2f, Look.Red, "txt_leave", OnPressedButtonBackToHome).Object;
        btnRestart = Object.Button(3.75f, y, 2.6f, 1.2f, Look.Blue, "txt_restart", OnPressedButtonRestart).Object;
    }

    // The main camera of the battle zooms, sinks and shakes; fingers see the board through the other one.
    void LookThroughInterface()
    {
        var sliders = new List<Slider>();
        Object.GetAll(sliders, true);
        foreach (var slider in sliders)
            slider.cameraView = GesturesManager.Instance?.listCameras.FirstOrDefault();
    }
}
