/*
 * Runs the screen of the key box chosen in typeBox, which has to be set before the board opens. A
 * press asks KeyBoxes for an opening; if it gets one, OpenBox hides the controls, plays the
 * animation and hands the rewards to the cover, whose closing brings the controls back through
 * CloseBox. Meanwhile UpdateTimer redraws keys, price and waiting time about once a second.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>One key box: opened for keys, for gems, or now and then for nothing.</summary>
[Board(BoardID.BoardQuestRewards)]
public sealed partial class Board_QuestRewards : Board
{
    const float OpeningTime = 1;

    /// <summary>The box to show.</summary>
    public static int typeBox;

    /// <summary>
    /// True from an accepted press until the cover has closed; it holds off a second opening and
    /// the way back.
    /// </summary>
    bool isOpening;

    public override void OpenBoard()
    {
        base.OpenBoard();
        ShowBox();
        ResfreshRewards();
        boxAnimator.Trigger("Appear");
    }

    public override void OnEnable()
    {
        SetOpening(false);
        shield.SetActive(false);
        StartRoutine(UpdateTimer());
    }

    public override void Escape() => OnPressedButtonBack();

    public void OnPressedButtonBack()
    {
        if (!isOpening)
            Open(BoardID.BoardQuest);
    }

    public void OnPressedButtonOpenNow()
    {
        if (isOpening)
            return;
        // The price is paid and all rewards but the last are saved before the animation starts;
        // null means the purchase didn't go through and nothing was drawn.
        if (KeyBoxes.OpenNow(typeBox) is { } opening)
            StartRoutine(OpenBox(opening));
        else
            Popup_Notices.Shared.NoGems();
    }

    public void OnPressedButtonOpenFree()
    {
        if (!isOpening && KeyBoxes.OpenFree(typeBox) is { } opening)
            StartRoutine(OpenBox(opening));
    }

    IEnumerable<Wait> OpenBox(KeyBoxOpening opening)
    {
        SetOpening(true);
        boxAnimator.Trigger("Open");
        AudioManager.PlayOneShot(AllClipName.Sfx_Transform1);
        shield.SetActive(true);
        yield return Wait.Seconds(OpeningTime);
        shield.SetActive(false);
        // The last reward isn't the player's yet: TakeBonus saves it, and runs only as the
        // callback of a video offer.
        coverRewards.Show(opening.Rewards, CloseBox, () => VideoAds.Offer(opening.TakeBonus));
    }

    void CloseBox()
    {
        SetOpening(false);
        boxAnimator.Trigger("Appear");
        ResfreshRewards();
    }

    void SetOpening(bool isOpening)
    {
        this.isOpening = isOpening;
        controls.SetActive(!isOpening);
        back.SetActive(!isOpening);
    }

    void ResfreshRewards()
    {
        var (held, need, price) = (KeyBoxes.GetKeys(typeBox), Board_Quest.BoxKeyCost[typeBox], KeyBoxes.GetPrice(typeBox));
        keyProgress.Text = $"{held}/{need}";
        textKeys.Text = RewardNames.Of(Granting.Keys + typeBox);
        // Without the cast, 3 of 5 keys would divide to 0 and not to 0.6.
        keyProgress.Value = held / (float)need;
        textMissing.Text = price > 0 ? LanguageManager.GetText("txt_keybox_missing", $"+{need - held} <sprite={typeBox + 5}>") : "";
        btnOpenNow.Text = price > 0 ? $"<sprite=1> {price}" : "txt_open_now";
        dotOpenNow.SetActive(price == 0);
        // For the last box, the first call also starts the waiting time.
        var wait = KeyBoxes.FreeIn(typeBox);
        btnOpenNow.Look = wait <= 0 ? Look.Blue : Look.Gold;
        btnOpenFree.Usable = wait <= 0;
        dotOpenFree.SetActive(wait <= 0);
        textTimer.Text = wait <= 0 ? "" : LanguageManager.GetText("txt_pair", "txt_free_after", MyLibrary.SecondsToFullString(wait, false));
    }

    IEnumerable<Wait> UpdateTimer()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            ResfreshRewards();
        }
    }

    [ProcessReset]
    static void ResetStatics() => typeBox = 0;
}
