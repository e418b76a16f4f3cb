/*
 * Runs the campaign map: it refreshes what the player has reached, scrolls to a stage and answers
 * taps on stages, gates and buttons. OnEnable is the way in: Refresh brings the parts up to date,
 * ChooseStage picks the stage, GoTo scrolls there and PointAtLesson guides a beginner. Taps either
 * open a board, open the gate popup, or explain through Say what is missing. The popup reports
 * back to CallbackFotification. Progress lives in Stage_Datas, where stages count from 0, while
 * texts show numbers from 1.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The campaign as a road through ten worlds, with the ways to the other modes.</summary>
[Board(BoardID.BoardMaps)]
public sealed partial class Board_Maps : Board
{
    /// <summary>The other modes open when the player may enter a stage beyond these.</summary>
    public const int unlockFightBoss = 14, unlockChallange = 4, unlockEndless = 0;

    const int unlockFocusButtons = 19;
    const float NodeTop = 0.75f, GateTop = 1.6f, BubbleRoom = 2, Arrival = 3.5f, RoadReach = 4;

    /// <summary>The first map of a process begins at the newest stage, later ones where the player was.</summary>
    static bool first;

    readonly Pointer pointer = new();
    Popup_Fotification? popupFotification;
    Popup_MapHelp? popupTutorial;
    /// <summary>
    /// Belongs to this board object, unlike the static first, which outlives it.
    /// </summary>
    bool hasArrived;

    public override void Escape() => OnPressedButtonBack();

    public override void OnEnable()
    {
        Refresh(false);
        var stage = ChooseStage();
        // The first time, the view jumps to 3.5 before the stage and GoTo glides the rest: for a
        // stage at X 20 the content starts at -16.5 and moves to -20. Later it glides from where
        // the map was left.
        if (!hasArrived)
            scrView.SetPosition(new Vector3(Arrival - MapRoad.Stage(stage).X, 0, 0));
        hasArrived = true;
        GoTo(stage);
        PointAtLesson();
    }

    // Only what is near the picture lives: a hundred stages with their roads and stars are a lot to look through in every frame.
    public override void OnLate()
    {
        var middle = -scrView.viewPort.LocalPosition.X;
        // Half the window plus RoadReach: a window 10.8 wide keeps nodes within 9.4 of the middle,
        // so they wake before they scroll into view.
        var reach = scrView.boxBound.Size.X / 2 + RoadReach;
        foreach (var node in stages)
            node.SetActive(Math.Abs(node.LocalPosition.X - middle) < reach);
    }

    public void OnPressedButtonBack() => Open(BoardID.BoardHome);
    public void OnPressedButtonFocusTarget() => Propose(Stage_Datas.StageTarget);

    /// <summary>Shows the first stage that still lacks stars.</summary>
    public void OnPressedButtonCollectStar()
    {
        // Goes by stage first and mode second, so the earliest stage with a gap in any mode wins.
        // With all stars collected the newest stage is proposed instead.
        for (var stage = 0; stage <= Stage_Datas.StageTarget; stage++)
            for (var mode = 0; mode < StageModes.Count; mode++)
                if (Stage_Datas.GetStarStageMaster(stage, mode) < StageModes.FullStars)
                {
                    Propose(stage);
                    return;
                }
        Propose(Stage_Datas.StageTarget);
    }

    /// <summary>
    /// The cases go from narrow to wide. During the second lesson only stage 1 may be entered;
    /// otherwise stages up to the newest open. The stage right behind a reached but closed gate
    /// points to that gate, and anything further names the newest stage, target + 1 as the player
    /// counts. The check against ZoneGates.Count comes before gates[gate] is read, as there may be
    /// no closed gate left.
    /// </summary>
    void OnClickStageButton(Stage_Behaviour node)
    {
        var (stage, target, gate) = (node.Index, Stage_Datas.StageTarget, Stage_Datas.ZoneUnlocked);
        if (GP_Tutorials.IndexTutorial == LessonStep.SecondStage && stage != 1)
            Say(stages[1].Object, NodeTop, "txt_map_stagefirst", 2);
        else if (stage <= target)
        {
            Stage_Datas.StageCurrent = stage;
            Open(BoardID.BoardStage);
        }
        else if (stage == target + 1 && gate < ZoneGates.Count && target == ZoneGates.StageOf(gate) && ZoneGates.IsReached(gate))
        {
            gates[gate].anim.Trigger("Pop");
            Say(gates[gate].Object, GateTop, "txt_map_gatefirst");
        }
        else
            Say(node.Object, NodeTop, "txt_map_stagefirst", target + 1);
    }

    void OnPressedButtonZoneLock(Zone gate)
    {
        var current = Stage_Datas.ZoneUnlocked;
        // Only the next closed gate, once reached, brings up the popup. A gate beyond it refers to
        // the one that must be opened first, and the rest name the stage before the tapped gate.
        if (gate.Index == current && ZoneGates.IsReached(current))
        {
            popupFotification ??= Popup.Make<Popup_Fotification>(Object);
            popupFotification.SetPopupInformations(current, CallbackFotification);
        }
        else if (gate.Index > current && ZoneGates.IsReached(current))
            Say(gate.Object, GateTop, "txt_map_gatefirst");
        else
            Say(gate.Object, GateTop, "txt_map_stagefirst", ZoneGates.StageOf(gate.Index) + 1);
    }

    /// <summary>
    /// Three answers arrive here: an opened gate lights its zone slowly and moves on to the newest
    /// stage, a wish to collect stars leads to an unfinished stage, and a plain exit leaves the map
    /// as it is.
    /// </summary>
    void CallbackFotification(bool claimed, bool exit)
    {
        if (claimed)
        {
            Refresh(true);
            Propose(Stage_Datas.StageTarget);
        }
        else if (!exit)
        {
            // Comes first, because the next line reads StageCurrent.
            StageModes.ChooseUnfinished();
            Propose(Stage_Datas.StageCurrent);
        }
    }

    void ViewStory()
    {
        IntroManager.viewIntro = false;
        LoadingManager.FadeToScene(LoadingManager.Scene.Intro);
    }

    void ViewTutorial() => (popupTutorial ??= Popup.Make<Popup_MapHelp>(Object)).SetActive(true);

    void Refresh(bool gateOpened)
    {
        ground.Light(gateOpened);
        goal.Refresh();
        foreach (var node in stages)
            node.SetStars();
        foreach (var gate in gates)
            gate.Refresh();
        requireLevels.SetActive(false);
        Mark(Stage_Datas.StageTarget);
        focusButtons.SetActive(Stage_Datas.StageTarget > unlockFocusButtons);
        battlePass.Refresh();
        // A mode with last 14 opens once the newest stage is 15; until then its lock shows last +
        // 1, also 15.
        foreach (var (button, last) in modeButtons)
            if (Stage_Datas.StageTarget > last)
                button.Unlock();
            else
                button.Lock(LanguageManager.GetText("txt_fightbosscommingsoon", last + 1), modeLockPlace);
    }

    /// <summary>
    /// Picks the stage to scroll to and may change StageCurrent on the way. With target 12 and
    /// current 5, the first map of a process sets and returns 12; a later one returns 5 if the kind
    /// of run keeps its stage. When a run is to be continued, StageCurrent stays as it is and the
    /// target is returned.
    /// </summary>
    static int ChooseStage()
    {
        if (!Stage_Datas.IsContinue && (!first || !RunKind.Current.KeepsStage))
            Stage_Datas.StageCurrent = Stage_Datas.StageTarget;
        first = true;
        return Stage_Datas.IsContinue ? Stage_Datas.StageTarget : Math.Min(Stage_Datas.StageTarget, Stage_Datas.StageCurrent);
    }

    void Propose(int stage)
    {
        Mark(stage);
        GoTo(stage);
    }

    void Mark(int stage)
    {
        stageTarget.LocalPosition = stages[stage].LocalPosition;
        // The marker is moved even while hidden, and stays hidden through the second lesson, when
        // the pointer shows the way.
        stageTarget.SetActive(GP_Tutorials.IndexTutorial > LessonStep.SecondStage);
    }

    void GoTo(int stage) => scrView.MoveToPosition(new Vector3(-stages[stage].LocalPosition.X, 0, 0));

    void Say(SceneObject place, float above, string text, params object[] values)
    {
        scrView.Reveal(place, BubbleRoom);
        requireLevels.Show(place, above, text, values);
    }

    void PointAtLesson()
    {
        var lesson = GP_Tutorials.IndexTutorial;
        btnBack.SetActive(lesson > LessonStep.SecondStage);
        // In these lessons the step's number is also the index of the stage to tap; later there is
        // nothing to point at.
        pointer.PointAt(lesson <= LessonStep.SecondStage ? stages[lesson].Object : null);
    }

    [ProcessReset]
    static void ResetStatics() => first = false;
}
