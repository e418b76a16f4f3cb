/*
 * Builds what the results screen shows in every mode and fills it from the settled run. Layout
 * creates the objects once, most of their texts empty; OpenBoard then calls the Show and Fill
 * methods, which switch and label them and add a box for each gift. FillGifts has to follow
 * ShowSubject, because it asks whether the defeat tip is showing and may shrink the emblem that
 * ShowSubject has placed. The wallet counters trail the saved totals by the amounts that have yet
 * to arrive on screen.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

// Header, rewards and buttons, which all results have in common. What stands between header and rewards depends on the mode.
public sealed partial class Board_Endgame
{
    const int FlyingIcons = 14, UpgradeFromStage = 4;
    const float MainY = -7, FootY = -8.75f, RewardsY = -0.95f, GiftSize = 1.6f, NameRoom = 0.3f;

    /// <summary>Rows of gifts below the usual subject, and where a picture alone can make room.</summary>
    const int UsualRows = 2, MostRows = 4;

    SceneObject effectVictory = null!, effectDefeat = null!, parentGifts = null!, parentRewards = null!;
    Label textHeaderVic = null!, textHeaderDef = null!, textStage = null!, textCoins = null!, textPaid = null!, textBonusInfo = null!;
    Button btnBack = null!, btnReplay = null!, btnTryAgain = null!, btnContinue = null!, btnUpgrade = null!;
    Counter stars = null!, coins = null!, gems = null!;
    Layout_Rewards giftRows = null!;

    /// <summary>What adorns a victory in each mode of the campaign.</summary>
    readonly SceneObject[] wingObjs = new SceneObject[StageModes.Count];
    /// <summary>
    /// Holds the boxes in the order of run.Gifts, which is also the order in which Unbox opens
    /// them.
    /// </summary>
    readonly List<Gift_Behaviour> listGifts = [];

    protected override void Layout()
    {
        Object.World("orbit");
        effectVictory = AddLight("ui/rays", Palette.Gold.WithAlpha(0.3f), 13);
        effectDefeat = AddLight("ui/spot", Palette.Warning.WithAlpha(0.3f), 14);

        var top = Object.Edge(Anchor.Top);
        var wallet = top.Part<WalletCounters>(0, WalletCounters.Y);
        (stars, coins, gems) = (wallet.stars, wallet.coins, wallet.gems);

        for (var mode = 0; mode < wingObjs.Length; mode++)
            wingObjs[mode] = AddWings(mode);
        textHeaderVic = AddHeader("ui/ribbon", "txt_finish", TextStyles.ButtonGold);
        textHeaderDef = AddHeader("ui/ribbon-steel", "txt_defeat", TextStyles.ButtonGrey);
        textStage = Object.Heading(0, 5.85f, "", 4.4f, 9, Align.Centre);
        LayoutSubjects();

        var rewards = parentRewards = Object.Group(0, RewardsY, "Rewards");
        // The panel is 3.4 high and centred 1.7 below the group's origin, so its upper edge lies
        // exactly at RewardsY. MakeRoom counts on that when it measures the space above.
        var panel = rewards.Sliced(0, -1.7f, 10.1f, 3.4f, "ui/panel");
        textCoins = rewards.Heading(-4.6f, -0.42f, "", 3.9f, 4.2f);
        textPaid = rewards.Coins(4.6f, -0.42f, "", 4.4f, 4.9f, Align.Right);
        textBonusInfo = rewards.SoftBody(-4.6f, -0.88f, "", 2.9f, 9.2f);
        parentGifts = rewards.Group(0, -2.1f, "Gifts");
        giftRows = parentGifts.Add<Layout_Rewards>();
        (giftRows.boxSize, giftRows.bgRenderer, giftRows.sizeBg) = (GiftSize, panel, panel.Size!.Value);

        // Continue and try again share one place, and so do replay and upgrade further down.
        // ShowButtons ties the two of each pair to opposite outcomes, so they never cover each
        // other.
        btnContinue = Object.Button(0, MainY, 5.6f, 1.6f, Look.Gold, "txt_next", OnPressedButtonContinue);
        btnTryAgain = Object.Button(0, MainY, 5.6f, 1.6f, Look.Gold, "txt_restart", OnPressedButtonRestart);
        var foot = Object.Edge(Anchor.Bottom);
        btnBack = foot.Button(-3.45f, FootY, 3, 1.15f, Look.Blue, "txt_map", OnPressedButtonBackToMap, "menu/map");
        btnReplay = foot.Button(3.2f, FootY, 3.5f, 1.15f, Look.Blue, "txt_restart", OnPressedButtonRestart, "menu/restart");
        btnUpgrade = foot.Button(3.2f, FootY, 3.5f, 1.15f, Look.Blue, "txt_upgrade", OnPressedButtonGoToUpgrade, "menu/techlab");
    }

    SceneObject AddLight(string art, Color color, float size)
    {
        var light = Object.Picture(0, 6.9f, art, size);
        (light.Color, light.Glow) = (color, 1);
        light.Add<Rotate>().speedRotate = 6;
        return light.Object;
    }

    /// <summary>
    /// One picture serves for both wings: for side -1 it stands at x 2.6 with a horizontal scale of
    /// -1.1, which mirrors it.
    /// </summary>
    SceneObject AddWings(int mode)
    {
        var wings = Object.Group(0, 7.05f, "Wings");
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
            wings.Picture(-2.6f * side, 0, "ui/wing-" + mode).Scale = new Vector2(side, 1) * 1.1f;
        return wings;
    }

    /// <summary>
    /// Returns the text, whose parent is the ribbon picture. ShowHeader switches that parent, so
    /// ribbon and text come and go together.
    /// </summary>
    Label AddHeader(string art, string text, TextStyle style) =>
        Object.Picture(0, 7.1f, art, 8.2f).Object.Text(0, 0.16f, text, style, 9.5f, 4.5f);

    void ShowHeader()
    {
        textHeaderVic.Object.Parent!.SetActive(run.Victory);
        textHeaderDef.Object.Parent!.SetActive(!run.Victory);
        // Wings are for campaign wins, and of the pairs only the one whose index equals the run's
        // mode is switched on.
        for (var mode = 0; mode < wingObjs.Length; mode++)
            wingObjs[mode].SetActive(GameMode.IsCampaign && run.Victory && mode == run.Mode);
        effectVictory.SetActive(run.Victory);
        effectDefeat.SetActive(!run.Victory);
        textStage.SetText(RunKind.Current.Name());
        if (run.Victory)
            AudioManager.PlayOneShot(AllClipName.Sfx_Victory);
    }

    /// <summary>During the opening only the way on is there, and a hand points at it.</summary>
    void ShowButtons()
    {
        // The run keeps the step at which it was flown. The settlement has already advanced the
        // live step after a win, so asking for that one here could end the lesson a run too early.
        var isLesson = GameMode.IsCampaign && run.Lesson <= LessonStep.SecondStage;
        // Offered after a defeat outside the lessons. In the campaign the run must also have been
        // on stage index 4 or above, or in a mode above 0: index 3 in mode 0 gets no button, index
        // 3 in mode 1 does.
        var canUpgrade = !run.Victory && !isLesson && (!GameMode.IsCampaign || run.Stage >= UpgradeFromStage || run.Mode > 0);
        btnContinue.SetActive(run.Victory);
        btnTryAgain.SetActive(!run.Victory);
        btnReplay.SetActive(run.Victory && !isLesson);
        btnUpgrade.SetActive(canUpgrade);
        btnBack.SetActive(!isLesson);
        if (isLesson)
            new Pointer().PointAt(run.Victory ? btnContinue.Object : btnTryAgain.Object);
        if (Focus_System.HasHomeFocus())
            btnBack.Object.Dot(1.35f, 0.45f);
    }

    void FillGifts()
    {
        foreach (var gift in run.Gifts)
        {
            var box = parentGifts.Part<Gift_Behaviour>(0, 0);
            // Resetting clears the tag, so it has to come before SetTag.
            box.ResetGift();
            box.SetTag(gift.Tag);
            box.rewards.Show(gift.Index, gift.Amount, gift.Device, gift.CardOf);
            var isCard = gift.Index is Granting.DroneCards or Granting.ShipCards or Granting.WingCoins;
            box.SetBoxSprite(Assets.Get<Art>(isCard ? "icons/device-boxes/2" : "icons/device-boxes/0"), 1);
            // The counters move only when the box has opened, although the reward was saved long
            // before.
            box.onOpened = opened => Arrive(gift.Index, gift.Amount, opened.Object);
            listGifts.Add(box);
        }
        // Only a boss or survival run without the defeat tip may use four rows, since there the
        // emblem can shrink to make way.
        var mostRows = GameMode.playMode is PlayMode.FightBoss or PlayMode.Survival && !tipDefeat.ActiveSelf ? MostRows : UsualRows;
        // Rounds up the columns needed to stay within the permitted rows, but never goes below the
        // layout's own number. With 14 gifts and 6 columns, two rows need 7 columns, while four
        // rows would need 4, so 6 remain and the gifts take 3 rows.
        giftRows.maxColumnCount = Math.Max(giftRows.maxColumnCount, (listGifts.Count + mostRows - 1) / mostRows);
        // Without gifts, -1 / 6 is 0 in whole numbers, so this gives 1 row; OnUpdateList then
        // finds no boxes and leaves the panel as it is.
        var rows = (listGifts.Count - 1) / giftRows.maxColumnCount + 1;
        // Names are shown only under a single row, and the panel needs the extra height before
        // OnUpdateList applies its size.
        if (rows == 1)
            giftRows.sizeBg.Y += NameRoom;
        giftRows.OnUpdateList();
        listGifts.ForEach(gift => gift.rewards.Named(rows == 1));
        if (rows > UsualRows)
            MakeRoom((rows - UsualRows) * (GiftSize + giftRows.spacing));
    }

    /// <summary>The rewards grow upwards, and the picture above them shrinks into what is left.</summary>
    void MakeRoom(float height)
    {
        // The panel grows downwards by each further row, so lifting the group by the rows beyond
        // the second keeps its lower edge where two rows would put it.
        parentRewards.LocalPosition += new Vector3(0, height, 0);
        // One extra row is 1.6 + 0.25 = 1.85 of the 6.45 between SubjectTop and RewardsY, which
        // leaves a share of about 0.71.
        var share = 1 - height / (SubjectTop - RewardsY);
        emblem.Scale = new Vector2(share);
        // Scales the distance from the top as well, so the emblem shrinks towards SubjectTop: from
        // 2.1 it moves to about 3.07 with one extra row.
        emblem.LocalPosition = emblem.LocalPosition with { Y = SubjectTop - (SubjectTop - emblem.LocalPosition.Y) * share };
    }

    /// <summary>All coins of the run together, and why they are more than were collected.</summary>
    void ShowPaid()
    {
        // Reads coinsToCome while it is still the full sum, so it must run after CountWhatComes
        // and before the first Arrive.
        textPaid.SetText("txt_results_paid", $"<sprite=0> {coinsToCome}");
        textBonusInfo.SetText(GameMode.IsCampaign && run.Coins > 0 ? "txt_results_premium" : "txt_results_click");
    }

    void ShowCoins(int number) =>
        textCoins.SetText("txt_results_collected", $"<sprite=0> <color=#FFFFFF>{number}</color>");

    /// <summary>
    /// The saved totals already include everything, so the outstanding part is taken off: with 1500
    /// coins saved and 400 to come the counter shows 1100, and it reaches 1500 as they arrive.
    /// </summary>
    void RefreshWallet()
    {
        stars.Value = GameDatas.StarCount - starsToCome;
        coins.Value = GameDatas.Coins - coinsToCome;
        gems.Value = GameDatas.Gems - gemsToCome;
    }
}
