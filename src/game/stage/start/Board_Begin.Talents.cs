using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Ship;

namespace Quorvane.Stage;

// The way to the talent picker and back: ship and board make room for it.
public sealed partial class Board_Begin
{
    /// <summary>The stage index that a player has to reach before talents fly.</summary>
    public const int stageUnlockTalents = 10;

    const float Lift = 8, LiftSpeed = 12, TopSpeed = 16, BottomSpeed = 32, SwapPause = 0.5f;
    const float ShipSpeed = 32, ShipBrake = 0.2f, ShipSlowest = 4;

    /// <summary>The picker is on its way in, open, or on its way out.</summary>
    bool isTalentOpening;
    bool isTalentShown;

    public static bool AreTalentsOpen => Stage_Datas.StageTarget >= stageUnlockTalents;

    /// <summary>A player who has just reached the talents, and knows nothing of them, is sent to the picker first.</summary>
    static bool MustSeeTalents =>
        Stage_Datas.StageTarget == stageUnlockTalents && Board_Talents.GetTalentIndex == TalentKinds.None && !GP_Tutorials.TouchSkillDone.IsSet;

    /// <summary>How much taller than usual the picture is.</summary>
    float Taller => 2 * (interfaceView.Size - UIObjectAnchors.haftOfH);

    Vector3 BottomAway => new(0, -Taller - 17, 0);

    public void OnPressedButtonOpenTalents()
    {
        if (isTalentOpening || !isPlayerInitDone || !parentOpenTalents.ActiveSelf)
            return;
        isTalentOpening = true;
        movePlayer.Stop();
        gpStateAnimPlayer.SetStateAnimationPlayer(StateAnimationPlayer.Idle, 1, true);
        player.Position = spot;
        StartRoutine(OpenTalents());
    }

    void SetUpTalents()
    {
        if (Stage_Datas.StageTarget > stageUnlockTalents)
            GP_Tutorials.TouchSkillDone.Set();
        var isOffered = AreTalentsOpen && (GP_Tutorials.TouchSkillDone.IsSet || GP_Setup.stageIndex >= stageUnlockTalents);
        parentOpenTalents.SetActive(isOffered);
        parentOpenTalents.focusTalent.SetActive(!Board_Talents.WasOpened.IsSet);
        ShowTalent();
        this.RegisterListener(EventID.OnEscape, _ => CloseTalents());
    }

    /// <summary>Whether the start has to wait for a look at the picker; the button asks for it then.</summary>
    bool SendsToTalents()
    {
        if (!GameMode.IsCampaign || abilityIndex != Nothing || !MustSeeTalents || GP_Setup.stageIndex < stageUnlockTalents)
            return false;
        Board_Talents.WasOpened.Set(false);
        parentOpenTalents.focusTalent.SetActive(true);
        return true;
    }

    void ShowTalent()
    {
        var icon = "icons/" + TalentKinds.IconOf(Board_Talents.GetTalentIndex);
        parentOpenTalents.button.icon!.Show(icon);
        iconTalentRenderer.Show(icon);
        parentAbiFollow.SetActive(Player_Talent.IsTaken);
    }

    IEnumerable<Wait> OpenTalents()
    {
        StartRoutine(MovePlayer(false));
        StartRoutine(MoveTopUi(Lift));
        yield return Wait.Seconds(SwapPause);
        // Most runs never see it.
        popupTalents ??= Make<Board_Talents>(Object, active: false);
        popupTalents.onExit = CloseTalents;
        (popupTalents.top.LocalPosition, popupTalents.bottom.LocalPosition) = (new Vector3(0, Lift, 0), BottomAway);
        popupTalents.Open();
        StartRoutine(MoveObject(popupTalents.top, Vector3.Zero, TopSpeed));
        yield return Wait.For(StartRoutine(MoveObject(popupTalents.bottom, Vector3.Zero, BottomSpeed)));
        isTalentShown = true;
    }

    void CloseTalents()
    {
        if (!isTalentShown)
            return;
        isTalentShown = false;
        StartRoutine(BringBoardBack(popupTalents!));
        ShowTalent();
        if (MustSeeTalents)
            return;
        Board_Talents.WasOpened.Set();
        parentOpenTalents.focusTalent.SetActive(false);
    }

    IEnumerable<Wait> BringBoardBack(Board_Talents picker)
    {
        StartRoutine(MoveObject(picker.top, new Vector3(0, Lift, 0), TopSpeed));
        var bottom = StartRoutine(MoveObject(picker.bottom, BottomAway, BottomSpeed));
        yield return Wait.Seconds(SwapPause);
        var (ship, board) = (StartRoutine(MovePlayer(true)), StartRoutine(MoveTopUi(0)));
        yield return Wait.For(bottom);
        picker.SetActive(false);
        yield return Wait.For(ship);
        yield return Wait.For(board);
        isTalentOpening = false;
    }

    // What is too low to leave the picture fades on its way, and the buttons with it.
    IEnumerable<Wait> MoveTopUi(float height)
    {
        for (var move = StartRoutine(MoveObject(parentTopUi, new Vector3(0, height, 0), LiftSpeed)); ;)
        {
            parentTopUi.Fade = buttons.Fade = Math.Max(0, 1 - 2 * parentTopUi.LocalPosition.Y / Lift);
            buttons.SetActive(buttons.Fade > 0);
            if (!move.Running)
                yield break;
            yield return Wait.Frame;
        }
    }

    IEnumerable<Wait> MovePlayer(bool moveIn)
    {
        var target = moveIn ? spot : spot with { Y = -Taller - 19 };
        for (var speed = ShipSpeed; !Maths.Same(player.Position, target); speed -= moveIn && speed > ShipSlowest ? ShipBrake : 0)
        {
            player.Position = Maths.MoveTowards(player.Position, target, speed * Time.Delta);
            yield return Wait.Frame;
        }
    }

    /// <summary>The badge keeps its place beside the ship, which another camera shows.</summary>
    public override void OnLate()
    {
        if (parentAbiFollow.ActiveSelf)
            parentAbiFollow.Position = interfaceView.ToWorld(Camera.Main!.ToScreen(player.Position)).WithZ(Position.Z);
    }

    static IEnumerable<Wait> MoveObject(SceneObject moved, Vector3 target, float speed)
    {
        while (!Maths.Same(moved.LocalPosition, target))
        {
            moved.LocalPosition = Maths.MoveTowards(moved.LocalPosition, target, speed * Time.Delta);
            yield return Wait.Frame;
        }
    }
}
