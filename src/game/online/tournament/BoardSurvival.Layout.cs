/*
 * Builds the tournament board's parts once, while the other half of the class decides which of
 * them show. Several share one place and are switched by that half: the list, its empty notice and
 * the busy mark; the player's own row and the no-entry notice; the play and prizes buttons. Texts
 * and rows start empty and are filled when the answers for the period and the ranking come in.
 */
using Quorvane.Core;

namespace Quorvane.Online;

public sealed partial class BoardSurvival
{
    const float ListY = 0.55f, ListHeight = 8.3f, MineY = -4.55f, ContentGrain = 0.01f;

    Label textNotice = null!, textEmpty = null!;
    Bar progressBar = null!;
    ItemGrid listDataParent = null!;
    ContentScaler contentScaler = null!;
    PlayerSurvivalItem itemMine = null!;
    BoardRewardSurvival boardReward = null!;

    /// <summary>The way to the prizes: at the foot, and after the end in the place of the play button.</summary>
    Button btnRewards = null!, btnPrizes = null!;

    SceneObject loading = null!, dot = null!, empty = null!, noEntry = null!;

    protected override void Layout()
    {
        Object.World("asteroids");
        Object.Title(0, 7.7f, "txt_tournament", 8);

        var head = Object.Panel(0, 5.95f, 10.1f, 2.1f);
        var light = head.Picture(-3.9f, 0, "ui/spot", 2.6f);
        (light.Color, light.Glow) = (Palette.Gold.WithAlpha(0.35f), 1);
        head.Icon(-3.9f, 0, "menu/trophy", 1.5f);
        textNotice = head.Number(-2.8f, 0.52f, "", 4.4f, 7.4f, Align.Left);
        progressBar = head.Bar(0.95f, -0.05f, 7.5f, 0.36f, Palette.Gold);
        // ShowPeriod later sets the share of time that is left: with 4 days of 10 to go the bar
        // stands at 0.4.
        progressBar.Value = 0;
        head.SoftBody(-2.8f, -0.6f, "txt_tournament_rule", 3.2f, 7.5f);

        LayoutList();
        noEntry = Object.Inset(0, MineY, PlayerSurvivalItem.Width, PlayerSurvivalItem.Height);
        noEntry.SoftBody(0, 0, "txt_tournament_noentry", 3.7f, 9.2f, Align.Centre);
        itemMine = Object.Part<PlayerSurvivalItem>(0, MineY);

        btnPlay = Object.Button(0, -6.5f, 5.6f, 1.7f, Look.Gold, "txt_play", OnPressedButtonPlay);
        // Both buttons at this spot stay hidden until the period is known, since play is for a
        // running tournament and prizes for an ended one.
        btnPlay.SetActive(false);
        btnPrizes = Object.Button(0, -6.5f, 5.6f, 1.7f, Look.Gold, "txt_rewards", ShowReward, size: 7);
        btnPrizes.SetActive(false);
        dot = btnPrizes.Object.Dot(2.7f, 0.78f);
        var foot = Object.Edge(Anchor.Bottom);
        btnBack = foot.Button(-3.45f, -8.55f, 3.2f, 1.15f, Look.Blue, "txt_home", OnPressedButtonBack, "menu/home");
        btnRewards = foot.Button(3.1f, -8.55f, 3.9f, 1.15f, Look.Blue, "txt_rewards", ShowReward, "menu/gem");

        boardReward = Popup.Make<BoardRewardSurvival>(Object);
        // ShowDots reads CanClaim again, so the dot can go once the prize is claimed, without
        // reopening the board.
        boardReward.animEventCallback = ShowDots;
    }

    // The scaler, not the grid, tells the list how long it is.
    void LayoutList()
    {
        listDataParent = Object.List(0, ListY, PlayerSurvivalItem.Width, ListHeight, PlayerSurvivalItem.Pitch);
        var content = listDataParent.boxContent!;
        // The content is kept in a local first, because the grid's own reference to it is cleared
        // here.
        listDataParent.boxContent = null;
        // Starts at almost no height; ShowRows then sets the scaler's maxSize from the row count,
        // as 1.5 * 50 + 1 = 76 for 50 rows.
        content.Size = new Vector2(PlayerSurvivalItem.Width, ContentGrain);
        contentScaler = content.Add<ContentScaler>();
        (contentScaler.bound, contentScaler.sizeDefault) = (listDataParent.view!.boxBound.Object, ContentGrain);
        empty = Object.Inset(0, ListY, PlayerSurvivalItem.Width, ListHeight - 0.1f);
        empty.Picture(0, 0.8f, "modes/survival", 7.6f).Color = Color.White.WithAlpha(0.55f);
        textEmpty = empty.Body(0, -2.6f, "", 4.6f, 9, Align.Centre);
        loading = Object.BusyMark(0, ListY, 1.9f);
    }
}
