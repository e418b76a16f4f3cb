/*
 * Leads from a chosen stage into its battle. OnEnable resets the run's mode and abilities and sets
 * up the lesson's hand and buttons. A press on play passes three gates in turn: the item lesson, a
 * closed difficulty, and the advice to get stronger. What gets through ends in ThrowGetStrongest,
 * directly or by way of the advice popup, and the base class loads the battle.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The last screen before a campaign battle: difficulty, missions, what to take along, and the start.</summary>
[Board(BoardID.BoardStage)]
public sealed partial class Board_Stage : RunLobby
{
    readonly Pointer pointer = new();

    protected override BoardID Id => BoardID.BoardStage;

    // There is no way back while the lesson lasts.
    public override void Escape()
    {
        if (btnBack.ActiveSelf)
            OnPressedButtonBack();
    }

    public override void OnEnable()
    {
        // The lobbies of other modes leave their own value here through Prepare.
        GameMode.playMode = PlayMode.Normal;
        GP_Datas.allAbilities.Clear();
        ground.Art = MapGround.Far(Stage_Datas.StageCurrent / ZoneGates.ZoneSize);
        focus.SetActive(Focus_System.HasHomeFocus());
        pointer.PointAt(GP_Tutorials.IndexTutorial == LessonStep.SecondStage && Stage_Datas.StageCurrent == 1 ? btnPlay.Object : null);
        btnBack.SetActive(!Panel_Items.IsLesson);
        btnUpgrade.SetActive(!Panel_Items.IsLesson);
        if (Panel_Items.IsLesson)
            StartRoutine(CheckTutStartItemToPlay());
    }

    public override void OnPressedButtonPlay()
    {
        var (stage, mode) = (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent);
        if (Panel_Items.IsLesson && !Panel_Items.IsLessonDone)
            Panel_Items.ShowLesson();
        else if (!StageModes.IsOpen(stage, mode))
        {
            // Walks down to the nearest open difficulty. It ends at 0 at the latest, since
            // StageModes.IsOpen holds there for any stage.
            while (!StageModes.IsOpen(stage, mode))
                mode--;
            missions.PointAtMode(mode);
            FloatingText.Show("txt_winmodefirst", Palette.Gold);
        }
        else if (IsNotStrongest())
            GetStrongest(ThrowGetStrongest);
        else
            ThrowGetStrongest();
    }

    public override void OnPressedButtonBack() => Open(BoardID.BoardMaps);

    public override void ThrowGetStrongest()
    {
        if (!StageModes.IsOpen(Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent))
            return;
        this.PostEvent(EventID.GRUpdate, TypeResource.Energy);
        base.ThrowGetStrongest();
    }

    /// <summary>In the third lesson the hand points at the item first, and here when that is taken.</summary>
    IEnumerable<Wait> CheckTutStartItemToPlay()
    {
        while (!Panel_Items.IsLessonDone)
            yield return Wait.Frame;
        // The items panel has a pointer of its own, which it hides once the item is marked.
        pointer.PointAt(btnPlay.Object);
    }
}
