/*
 * Builds the results screen once and then fits it to the finished run. Layout creates the widgets
 * for victory and defeat alike, and ShowHeader and ShowButtons switch on those that suit the
 * outcome and the play mode, so Layout must have run before them. Rewards are shown as still
 * arriving: the wallet counters hold back what is yet to come, and each gift box calls Arrive when
 * it is opened.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;

namespace Quorvane.Campaign;

public sealed partial class Board_Endgame
{
    const int FlyingIcons = 14;
    const float StarSize = 1.7f, StarY = 4.35f, MainY = -7, FootY = -8.75f;

    /// <summary>Height of the rewards by what stands above them; challenges with handicaps reckon from the last.</summary>
    const float BelowMissions = -1.35f, BelowTip = 1.5f, BelowHeader = 5, BelowCells = 2.85f, BelowHandicaps = -3.75f;
    const float HandicapPitch = 1.2f, HandicapTop = 4.2f, CellsAlone = 5, CellsBelowHandicaps = -1.55f, CellsHeight = 2.15f;

    SceneObject effectVictory = null!, effectDefeat = null!, tipDefeat = null!, parentMissions = null!, parentRewards = null!, parentGifts = null!;
    SceneObject parentChallangeMissions = null!, parentChallangeRewards = null!;
    Label textHeaderVic = null!, textHeaderDef = null!, textStage = null!, textCoins = null!;
    Button btnBack = null!, btnReplay = null!, btnContinue = null!, btnUpgrade = null!;
    Counter stars = null!, coins = null!, gems = null!;
    Layout_Rewards giftRows = null!;

    readonly SceneObject[] starPictures = new SceneObject[RunSettlement.Missions];
    readonly Stage_Mission[] listMissions = new Stage_Mission[RunSettlement.Missions];
    readonly List<Gift_Behaviour> listGifts = [];

    protected override void Layout()
    {
        Object.World("orbit");
        effectVictory = AddLight("ui/rays", Palette.Gold.WithAlpha(0.3f), 13);
        effectDefeat = AddLight("ui/spot", Palette.Warning.WithAlpha(0.25f), 12);

        var top = Object.Edge(Anchor.Top);
        stars = top.Counter(-3.4f, 8.9f, 2.4f, "menu/star");
        coins = top.Counter(0, 8.9f, 3, "menu/coin");
        gems = top.Counter(3.4f, 8.9f, 2.6f, "menu/gem");

        textHeaderVic = AddHeader("ui/ribbon", "txt_finish", TextStyles.ButtonGold);
        textHeaderDef = AddHeader("ui/ribbon-steel", "txt_defeat", TextStyles.ButtonGrey);
        textStage = Object.Heading(0, 5.85f, "", 4.4f, 9, Align.Centre);
        AddMissions();

        tipDefeat = Object.Panel(0, 3.9f, 9.4f, 1.9f);
        tipDefeat.Icon(-3.95f, 0, "menu/info", 0.9f);
        tipDefeat.Part<TipText>(0.5f, 0);

        AddRewards();
        AddChallenge();

        // Shares its place with the replay button below. ShowButtons leaves this one on after a
        // victory and the other after a defeat, so they don't cover each other.
        btnContinue = Object.Button(0, MainY, 5.6f, 1.6f, Look.Gold, "txt_next", OnPressedButtonContinue);
        btnReplay = Object.Button(0, MainY, 5.6f, 1.6f, Look.Gold, "txt_restart", OnPressedButtonRestart);
        var foot = Object.Edge(Anchor.Bottom);
        btnBack = foot.Button(-3.45f, FootY, 3, 1.15f, Look.Blue, "txt_map", OnPressedButtonBackToMap, "menu/map");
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
    /// Returns the label, not the ribbon it hangs on, so whoever wants to hide the whole header has
    /// to switch the label's parent.
    /// </summary>
    Label AddHeader(string art, string text, TextStyle style)
    {
        var ribbon = Object.Picture(0, 7.1f, art, 8.2f);
        return ribbon.Object.Text(0, 0.16f, text, style, 9.5f, 5);
    }

    void AddMissions()
    {
        parentMissions = Object.Group(0, 0, "Missions");
        for (var i = 0; i < starPictures.Length; i++)
        {
            // The middle star stands higher and larger: index 0 gives x -2.1, y 4.35 and size 1.7,
            // index 1 gives x 0, y 4.53 and size 2.04.
            var (x, y, size) = ((i - 1) * 2.1f, i == 1 ? StarY + 0.18f : StarY, i == 1 ? StarSize * 1.2f : StarSize);
            parentMissions.Icon(x, y, "menu/star-off", size);
            // The won star lies over the unlit icon at the same spot and stays hidden until
            // ShowStar switches it on, so a missed mission keeps showing the unlit one.
            starPictures[i] = parentMissions.Part<Star>(x, y).Object;
            starPictures[i].Scale = new Vector2(size);
            starPictures[i].SetActive(false);
        }
        parentMissions.Panel(0, 1.3f, 10.1f, 4.1f);
        // Rows run downwards from the first mission: 2.54, 1.3 and 0.06 for indices 0, 1 and 2,
        // centred on the panel.
        for (var i = 0; i < listMissions.Length; i++)
            listMissions[i] = parentMissions.Part<Stage_Mission>(0, 1.3f + (1 - i) * 1.24f);
    }

    /// <summary>
    /// Panel, heading, coins and gifts are children of one group, so PlaceRewards can shift them
    /// together by changing a single height.
    /// </summary>
    void AddRewards()
    {
        parentRewards = Object.Group(0, BelowMissions, "Rewards");
        var panel = parentRewards.Sliced(0, -1.3f, 10.1f, 3.5f, "ui/panel");
        parentRewards.Heading(-4.55f, 0.05f, "txt_rewards");
        textCoins = parentRewards.Coins(4.5f, 0.05f, "", 5.4f, align: Align.Right);
        parentGifts = parentRewards.Group(0, -1.65f, "Gifts");
        // The rows receive the panel behind them along with the size it was built with. That size
        // must be set, because reading Value from a null one throws.
        giftRows = parentGifts.Add<Layout_Rewards>();
        (giftRows.bgRenderer, giftRows.sizeBg) = (panel, panel.Size!.Value);
    }

    void AddChallenge()
    {
        parentChallangeMissions = Object.Group(0, 0, "Handicaps");
        parentChallangeRewards = Object.Group(0, 0, "Challenge Rewards");
    }

    void ShowHeader()
    {
        textHeaderVic.Object.Parent!.SetActive(run.Victory);
        textHeaderDef.Object.Parent!.SetActive(!run.Victory);
        effectVictory.SetActive(run.Victory);
        effectDefeat.SetActive(!run.Victory);
        tipDefeat.SetActive(!run.Victory && IsCampaign);
        parentMissions.SetActive(run.Victory && IsCampaign);
        parentChallangeMissions.SetActive(false);
        parentChallangeRewards.SetActive(false);
        // Stages count from 0, so stage 4 reads as 5. The normal mode joins translated pieces with
        // the number itself, while the other modes hand over a bare text key.
        textStage.SetText(run.PlayMode switch
        {
            PlayMode.Normal => $"{LanguageManager.GetText("txt_stage")} {run.Stage + 1} [{LanguageManager.GetText("txt_stagemode_" + run.Mode)}]",
            PlayMode.Challange => "txt_challange_name_" + GameMode.indexChallange,
            PlayMode.FightBoss => "txt_boss_name_" + GameMode.indexBoss,
            _ => "txt_survival",
        });
        // Outside the campaign neither missions nor tip are shown, so the rewards move up to 5. In
        // the campaign they go to -1.35 below the missions after a victory, and to 1.5 below the
        // tip after a defeat.
        PlaceRewards(!IsCampaign ? BelowHeader : run.Victory ? BelowMissions : BelowTip);
        if (run.Victory)
            AudioManager.PlayOneShot(AllClipName.Sfx_Victory);
    }

    void PlaceRewards(float y) => parentRewards.LocalPosition = parentRewards.LocalPosition with { Y = y };

    /// <summary>During the opening only the way on is there, and a hand points at it.</summary>
    void ShowButtons()
    {
        var isLesson = IsCampaign && run.Lesson <= 1;
        btnContinue.SetActive(run.Victory);
        btnBack.SetActive(!isLesson);
        // Offered only after a defeat. In the campaign it also takes a stage from UpgradeFromStage
        // on or a mode above 0; in other play modes the defeat alone is enough.
        btnUpgrade.SetActive(!isLesson && (!run.Victory && (!IsCampaign || run.Stage >= UpgradeFromStage || run.Mode > 0)));
        btnReplay.SetActive(!run.Victory || !isLesson);
        if (run.Victory)
        {
            btnReplay.SetActive(false);
        }
        // Without an object from the pool the lesson simply goes on with no hand. Otherwise it
        // hangs on whichever of the two main buttons is visible for this outcome, since a child of
        // the hidden one would not show.
        if (isLesson && PoolingManager.GetObject(UiTemplates.PointingHand) is { } hand)
        {
            hand.SetParent(run.Victory ? btnContinue.Object : btnReplay.Object, false);
            hand.LocalPosition = new Vector3(0, 0, -1);
            hand.SetActive(true);
        }
        if (Focus_System.HasHomeFocus())
            btnBack.Object.Dot(1.35f, 0.45f);
    }

    void ShowStar(int index) => starPictures[index].SetActive(true);

    void ShowCoins(int number) => textCoins.Text = $"<sprite=0> <color=#FFFFFF>{number}</color>";

    /// <summary>
    /// The stored totals already include the rewards of the run, so what has not yet landed is
    /// subtracted. With 120 coins stored and 20 to come the counter reads 100; it has to be called
    /// again whenever one of the pending numbers changes.
    /// </summary>
    void RefreshWallet()
    {
        stars.Value = GameDatas.StarCount - starsToCome;
        coins.Value = GameDatas.Coins - coinsToCome;
        gems.Value = GameDatas.Gems - gemsToCome;
    }

    /// <summary>
    /// Adds to the boxes already there without clearing them, so a second call would show each gift
    /// twice.
    /// </summary>
    void FillGifts()
    {
        foreach (var gift in run.Gifts)
        {
            var box = parentGifts.Part<Gift_Behaviour>(0, 0);
            box.ResetGift();
            box.SetTag(gift.Tag);
            box.rewards.Show(gift.Index, gift.Amount, gift.Device, gift.CardOf);
            // Cards and wing coins get a different box picture from the other kinds of gift.
            var isCard = gift.Index is Granting.DroneCards or Granting.ShipCards or Granting.WingCoins;
            box.SetBoxSprite(Assets.Get<Art>(isCard ? "icons/device-boxes/2" : "icons/device-boxes/0"), 1);
            // The loop variable is new in each round, so every box keeps its own gift for the
            // moment it is opened. The opened box is passed along as the object that the reward
            // belongs to.
            box.onOpened = opened => Arrive(gift.Index, gift.Amount, opened.Object);
            listGifts.Add(box);
        }
        // Called once, after the last box has been added, so that the rows are laid out with all
        // of them.
        giftRows.OnUpdateList();
    }

    void ShowChallenge() { }

    /// <summary>A star that lands with a flash.</summary>
    sealed class Star : Widget
    {
        protected override void Layout()
        {
            // Drawn at size 1 because AddMissions scales the whole widget to 1.7 or 2.04. The
            // flash grows with it and stays 2.4 times as large as the star.
            var rig = Rigs.Build("star", Object);
            rig.Node("star").Icon(0, 0, "menu/star", 1);
            var flash = rig.Node("flash").Picture(0, 0, "effects/star", 2.4f);
            (flash.Glow, flash.Color) = (1, Palette.Gold);
        }
    }
}
