using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The last screen before a campaign battle: difficulty, missions, what to take along, and the start.</summary>
[Board(BoardID.BoardStage)]
public sealed partial class Board_Stage : Board
{
    const float FadeSpeed = 2;

    Popup_GetStronger? popupGetStrongest;
    readonly Pointer pointer = new();
    bool isQuiting;

    // There is no way back while the lesson lasts.
    public override void Escape()
    {
        if (btnBack.ActiveSelf)
            OnPressedButtonBack();
    }

    public override void OnEnable()
    {
        GameMode.playMode = PlayMode.Normal;
        GP_Datas.allAbilities.Clear();
        isQuiting = false;
        ground.Art = MapGround.Far(Stage_Datas.StageCurrent / ZoneGates.ZoneSize);
        focus.SetActive(Focus_System.HasHomeFocus());
        pointer.PointAt(GP_Tutorials.IndexTutorial == 1 && Stage_Datas.StageCurrent == 1 ? btnPlay.Object : null);
        btnBack.SetActive(!Panel_Items.IsLesson);
        btnUpgrade.SetActive(!Panel_Items.IsLesson);
        if (Panel_Items.IsLesson)
            StartRoutine(CheckTutStartItemToPlay());
    }

    public void OnPressedButtonPlay()
    {
        var (stage, mode) = (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent);
        if (Panel_Items.IsLesson && !Panel_Items.IsLessonDone)
            Panel_Items.ShowLesson();
        else if (!StageModes.IsOpen(stage, mode))
        {
            while (!StageModes.IsOpen(stage, mode))
                mode--;
            missions.PointAtMode(mode);
            FloatingText.Show("txt_winmodefirst", Palette.Gold, 4.6f);
        }
        else if (Ways.Exist(BoardID.BoardUpgrades) && IsNotStrongest())
            GetStrongest();
        else
            ThrowGetStrongest();
    }

    public void OnPressedButtonBack() => Open(BoardID.BoardMaps);

    public void OnPressedButtonUpgrade()
    {
        Board_TechLab.backBoard = BoardID.BoardStage;
        Open(BoardID.BoardUpgrades);
    }

    void OnPressedButtonPlayThrowGetStrongest()
    {
        Stage_Datas.IsIgroneStrongest = true;
        ThrowGetStrongest();
    }

    void GetStrongest()
    {
        popupGetStrongest ??= Popup.Make<Popup_GetStronger>(Object);
        (popupGetStrongest.onUpgrade, popupGetStrongest.onPlayAnyway) = (OnPressedButtonUpgrade, OnPressedButtonPlayThrowGetStrongest);
        popupGetStrongest.Show(CountAdvice());
    }

    /// <summary>Starts the run, once.</summary>
    void ThrowGetStrongest()
    {
        if (isQuiting || !StageModes.IsOpen(Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent))
            return;
        isQuiting = true;
        this.PostEvent(EventID.GRUpdate, TypeResource.Energy);
        LoadingManager.FadeToScene(LoadingManager.Scene.Loading, FadeSpeed);
    }

    /// <summary>In the third lesson the hand points at the item first, and here when that is taken.</summary>
    IEnumerable<Wait> CheckTutStartItemToPlay()
    {
        while (!Panel_Items.IsLessonDone)
            yield return Wait.Frame;
        pointer.PointAt(btnPlay.Object);
    }
}
