/*
 * Shows the two difficulties of the current stage as tabs and the missions of the chosen one
 * below. OnEnable picks the tab to start with, and OnPressedButtonMode does the switching, whether
 * the player, OnEnable or the delayed jump asks for it. That method also writes
 * Stage_Datas.ModeCurrent, from which the run and the mission rows take their difficulty. The
 * board must set btnPlay before the panel is first enabled.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Campaign;

/// <summary>The difficulties of the chosen stage, and what each asks for and pays.</summary>
public sealed class Panel_Missions : Widget
{
    const float JumpDelay = 0.2f, TabsY = 5.85f, PanelY = 2.65f;

    /// <summary>
    /// One flag for each pair of stage and difficulty, so the jump is shown once per pair.
    /// </summary>
    static readonly SavedFlags jumps = new("JUMP_MODE_");
    /// <summary>
    /// Indexed by difficulty; one more in StageModes.Count needs a colour here and a tab name in
    /// Layout.
    /// </summary>
    static readonly Color[] headerColors = [Color.Hex("FFD953"), Color.Hex("FF008D")];

    readonly Stage_Mission[] listMissions = new Stage_Mission[3];
    readonly Mode_Item[] mode_Items = new Mode_Item[StageModes.Count];
    Label textHeader = null!, textPlace = null!;
    Sprite headerBG = null!, headerGlow = null!;
    Tabs modes = null!;
    Animator focusAnim = null!;
    Routine jump;

    /// <summary>Turns grey while the shown difficulty is closed.</summary>
    public Button btnPlay = null!;

    public override void OnEnable()
    {
        // Choose may clear Stage_Datas.IsContinue, so it is asked once and its answer kept.
        var (stage, mode) = (Stage_Datas.StageCurrent, StageModes.Choose(Stage_Datas.StageCurrent));
        for (var i = 0; i < mode_Items.Length; i++)
            mode_Items[i].Setup(StageModes.IsOpen(stage, i));
        if (mode == 0 || jumps[stage, mode])
        {
            OnPressedButtonMode(mode);
            return;
        }

        // The first time the light moves to the new difficulty before the player's eyes.
        jumps[stage, mode] = true;
        // This call stops any running jump, so it has to come before the new one is started. With
        // HARD as the target it shows NORMAL first.
        OnPressedButtonMode(mode - 1);
        jump = StartRoutine(DelaySetMode(mode));
    }

    /// <summary>Shows a difficulty, also a closed one, and makes it that of the next run.</summary>
    public void OnPressedButtonMode(int mode)
    {
        // A tab pressed during the delay cancels the pending jump, which would otherwise pull the
        // player away from that choice.
        jump.Stop();
        modes.Show(mode);
        // Must be set before RefreshMissions, which reads the difficulty from here.
        Stage_Datas.ModeCurrent = mode;
        textHeader.Text = Stage.RunName.OfStage(Stage_Datas.StageCurrent, mode);
        textPlace.SetText("txt_zone_name_" + Stage_Datas.StageCurrent / ZoneGates.ZoneSize);
        headerBG.Color = headerColors[mode];
        headerGlow.Color = headerColors[mode].WithAlpha(0.22f);
        // Grey is only a look: the button still takes presses, and the board answers one by
        // pointing at the difficulty to win first.
        btnPlay.Look = StageModes.IsOpen(Stage_Datas.StageCurrent, mode) ? Look.Gold : Look.Grey;
        RefreshMissions();
    }

    /// <summary>Shows which difficulty has to be won first.</summary>
    public void PointAtMode(int mode)
    {
        focusAnim.Position = modes.places[mode].Position;
        focusAnim.Trigger("Focus");
    }

    IEnumerable<Wait> DelaySetMode(int mode)
    {
        yield return Wait.RealSeconds(JumpDelay);
        OnPressedButtonMode(mode);
    }

    void RefreshMissions()
    {
        var (stage, mode) = (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent);
        // The first two missions show their bonus with sprite 0, the third with sprite 1.
        for (var i = 0; i < listMissions.Length; i++)
            listMissions[i].InitMission(Stage_Get_Datas.IsMissionCompleted(stage, mode, i), Stage_Get_Datas.GetStringInfo(stage, mode, i),
                $"{Stage_Get_Datas.GetBonus(stage, mode, i)} <sprite={(i < 2 ? 0 : 1)}>");
    }

    protected override void Layout()
    {
        headerGlow = Object.Picture(0, 7.5f, "ui/spot");
        (headerGlow.Size, headerGlow.Glow) = (new Vector2(11, 3.2f), 1);
        textHeader = Object.Title(0, 7.6f, "", 8);
        headerBG = Object.Picture(0, 7.02f, "ui/spot");
        headerBG.Size = new Vector2(7.4f, 0.11f);
        textPlace = Object.Caption(0, 6.7f, "", 3.2f);

        modes = Object.Tabs(0, TabsY, 8.2f, 0.9f, OnPressedButtonMode, "txt_stagemode_0", "txt_stagemode_1");
        for (var i = 0; i < mode_Items.Length; i++)
        {
            var tab = modes.places[i];
            mode_Items[i] = tab.Add<Mode_Item>();
            mode_Items[i].text = modes.labels[i];
            mode_Items[i].lockObj = modes.Object.Picture(tab.LocalPosition.X + 1.5f, 0, "ui/lock", 0.5f).Object;
        }
        var focus = Object.Group(0, TabsY, "Focus");
        focus.Sliced(0, 0, 4.3f, 1.3f, "ui/select");
        Rigs.Build("focus", focus);
        // Fetched only after the rig is built onto the group, and needed by PointAtMode.
        focusAnim = focus.Get<Animator>()!;

        var panel = Object.Panel(0, PanelY, 10.1f, 5);
        panel.Heading(-4.6f, 2.03f, "txt_missions");
        for (var i = 0; i < listMissions.Length; i++)
            listMissions[i] = panel.Part<Stage_Mission>(0, 0.93f - i * 1.26f);
    }
}
