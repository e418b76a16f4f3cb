using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Stage;

/// <summary>Offers to go on after the ship was lost: once for free, then for gems.</summary>
[Board(BoardID.BoardReborn, LoadingManager.Scene.Game)]
public sealed partial class Board_Reborn : Board
{
    const float BarStartsAfter = 0.2f, BarStep = 0.01f, FullestBar = 0.95f;

    /// <summary>What the hand still does for the lost ship decides nothing here.</summary>
    const float DeafFor = 0.5f;

    bool isQuiting;
    float value, openedAt;

    /// <summary>Whether the run may go on once more. The first time is free, but never in versus.</summary>
    public static bool IsOffered()
    {
        var taken = GP_Datas.countReborn;
        if (GameMode.IsActiveChallangeMissions(0) || GP_Datas.maxCountReborn != -1 && taken >= GP_Datas.maxCountReborn)
            return false;
        return taken == 0 && RunKind.Current.HasFreeContinue
            || IsHasRebornByVideoAds() || GameDatas.Gems >= Player_Get_Datas.GetCostReborn(taken + 1);
    }

    /// <summary>Whether the second continue comes without the full price.</summary>
    public static bool IsHasRebornByVideoAds() => RunKind.Current.HasFreeContinue && GP_Datas.countReborn <= 1 && Exists(VideoAds.instance);

    public override void OpenBoard()
    {
        base.OpenBoard();
        // A run counts the offer before it opens the board; without a run it shows the first.
        var count = Math.Max(GP_Datas.countReborn, 1);
        isQuiting = false;
        openedAt = Time.Real;
        AudioManager.Pause = true;
        textGems.Value = GameDatas.Gems;
        btnContinueFree.SetActive(count <= 1);
        btnContinueByGems.SetActive(count > 1);
        addPA.SetActive(Tech_Datas.HasOverdrive);

        // In versus the first one too is offered only to those who could pay for it.
        if (!RunKind.Current.HasFreeContinue && count == 1)
            textInfo.SetText("txt_reborn_versus", Player_Get_Datas.GetCostReborn(count));
        else
            textInfo.SetText("txt_reborn_info");

        var limit = GP_Datas.maxCountReborn;
        if (limit == -1)
            textReborn.SetText("txt_reborn");
        else
            textReborn.SetText("txt_pair", "txt_reborn", $"{limit - count + 1}/{limit}");
        btnContinueByGems.Text = $"{LanguageManager.GetText("txt_continue")}<sprite=1>{Player_Get_Datas.GetCostReborn(count)}";
        ShowProgress(0);
        StartRoutine(FillBar());
    }

    public override void CloseBoard()
    {
        base.CloseBoard();
        AudioManager.Pause = false;
    }

    public override void Escape() => OnPressedButtonBack();

    void OnPressedButtonBack()
    {
        if (!Leave())
            return;
        Close(BoardID.BoardReborn);
        this.PostEvent(EventID.OnExitReborn);
    }

    static void ClickMoreGame()
    {
        App.OpenLink(GameHyperlinks.LinkTideWarden);
        FBLogEvents.LogEventClickTideWarden();
    }

    void OnPressedButtonContinueFree()
    {
        if (Leave())
            GoOn();
    }

    void OnPressedButtonContinueByGems()
    {
        if (!Leave())
            return;
        var price = Player_Get_Datas.GetCostReborn(GP_Datas.countReborn);
        if (GameDatas.Gems < price)
            GameDatas.Gems = 0;
        else
        {
            GameDatas.Gems -= price;
            if (GameMode.IsCampaign)
                FBLogEvents.LogEventContinueByGems(GP_Setup.stageIndex, GP_Setup.stageMode);
        }
        if (Tech_Datas.HasOverdrive)
            this.PostEvent(EventID.OnPlayerAddOverdrive, 1);
        GoOn();
    }

    // Only the first press counts.
    bool Leave() => !isQuiting && Time.Real - openedAt >= DeafFor && (isQuiting = true);

    void GoOn()
    {
        this.PostEvent(EventID.OnReborn);
        Close(BoardID.BoardReborn);
    }

    /// <summary>Shows how far the run had come, and never quite the end.</summary>
    IEnumerable<Wait> FillBar()
    {
        yield return Wait.RealSeconds(BarStartsAfter);
        var all = GP_Datas.Instance.countEnemies;
        var target = Math.Min(GP_Datas.killCount < all ? (float)GP_Datas.killCount / all : 1, FullestBar);
        while (value != target)
        {
            ShowProgress(Maths.MoveTowards(value, target, BarStep));
            yield return Wait.Frame;
        }
    }
}
