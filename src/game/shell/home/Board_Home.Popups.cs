using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Shell;

// What home shows by itself: one thing at each visit, the first that is due.
public sealed partial class Board_Home
{
    const int TutorialShows = 3;
    const float RateAfter = 1;

    Popup? popupPremium, popupSpecialGift, popupRate;
    Routine autoPopup;

    /// <summary>Says what home is for, at the first three visits that nothing else covers.</summary>
    public void ShowTutorial()
    {
        if (GameDatas.countShowTutorial >= TutorialShows)
            return;
        GameDatas.countShowTutorial++;
        panelTutorial.SetActive(true);
    }

    public void OpenRate() => (popupRate ??= Popup.Make<Popup_Rate>(Object)).SetActive(true);

    void ShowAutomaticPopup()
    {
        if (!GameDatas.IsCollectPremiumDailyGift)
            ShowGift(popupPremium ??= Popup.Make<Popup_PremiumDailyRewards>(Object));
        else if (Popup_SpecialGift.IsDue)
            ShowGift(popupSpecialGift ??= Popup.Make<Popup_SpecialGift>(Object));
        else if (Board_GiftLogin.IsMaxTime())
            StartRoutine(OfferIdleGift());
        else
        {
            ShowTutorial();
            autoPopup = StartRoutine(AskForRating());
        }
    }

    void ShowGift(Popup popup)
    {
        popup.fliesInto = btnGift.Object;
        popup.SetActive(true);
    }

    // The board is still being opened when it is enabled.
    IEnumerable<Wait> OfferIdleGift()
    {
        yield return Wait.Frame;
        if (BoardManager.currentBoard != BoardID.BoardHome)
            yield break;
        Board_GiftLogin.defaultTab = 1;
        Open(BoardID.BoardLogIn, LoadBoardMode.Additive);
    }

    IEnumerable<Wait> AskForRating()
    {
        yield return Wait.Seconds(RateAfter);
        if (Popup_Rate.IsDue && Popup.Top == null)
            OpenRate();
    }
}
