/*
 * Builds the board that covers the battle at the end of a versus run. Layout makes a waiting group
 * and a result group. OnEnable shows the first, and ShowRanking swaps it for the second once the
 * scores are in. Before that swap it calls Arrange, which sizes the panel to the ranking and picks
 * the ribbon for the player's place.
 */
using Quorvane.Core;

namespace Quorvane.Online;

public sealed partial class BoardEndGamePVP
{
    const float Depth = -30, HeaderY = 7.1f, Middle = -0.15f, Head = 1.15f, Foot = 1.15f, PictureRoom = 4.6f;

    readonly PlayerItemPVPEndGame[] playerItemPVPEndGames = new PlayerItemPVPEndGame[Room.Largest];
    SceneObject loadingObj = null!, result = null!, first = null!, other = null!, head = null!, picture = null!, btnContinue = null!;
    Sprite panel = null!, rays = null!;
    Label textFirst = null!, textOther = null!, textNote = null!;

    /// <summary>Makes the board, hidden until the run ends.</summary>
    public static BoardEndGamePVP Make() => Make<BoardEndGamePVP>(null, root =>
    {
        root.Position = new Vector3(0, 0, Depth);
        root.Add<SortGroup>().Order = 1;
        root.TouchShield();
    }, false);

    protected override void Layout()
    {
        Object.World("orbit");
        loadingObj = Object.Group(0, 0, "Waiting");
        loadingObj.BusyMark(0, 0.6f, 1.6f).SetActive(true);
        loadingObj.Caption(0, -0.9f, "txt_versus_counting", 3.6f, 9);

        result = Object.Group(0, 0, "Result");
        result.Add<Entrance>();
        first = result.Group(0, HeaderY, "First");
        rays = first.Picture(0, -0.2f, "ui/rays", 13);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.3f), 1);
        textFirst = first.Picture(0, 0, "ui/ribbon", 8.2f).Object.Text(0, 0.16f, "", TextStyles.ButtonGold, 9.5f, 4.5f);
        other = result.Picture(0, HeaderY, "ui/ribbon-blue", 8.2f).Object;
        textOther = other.Text(0, 0.16f, "", TextStyles.ButtonBlue, 9.5f, 4.5f);
        result.Heading(0, 5.85f, "txt_pvp", 4.4f, 9, Align.Centre);

        picture = result.Picture(0, 2.7f, "modes/versus").Object;
        panel = result.Sliced(0, Middle, 10.1f, 1, "ui/panel");
        head = panel.Object.Group(0, 0, "Head");
        head.Heading(-4.5f, 0, "txt_versus_ranking", 4, 5.5f);
        head.Caption(4.35f, 0, "txt_versus_score", 3, 3, Align.Right);
        // One row for each place in the largest room; Setup hides them all and ShowRanking reveals
        // those in use from the top. They hang under head, so Arrange moves them along with it.
        for (var i = 0; i < playerItemPVPEndGames.Length; i++)
            playerItemPVPEndGames[i] = head.Part<PlayerItemPVPEndGame>(0, -Head / 2 + 0.1f - (i + 0.5f) * PlayerItemPVPEndGame.Pitch);
        // The usual note; Open replaces it when the last score was not counted.
        textNote = panel.Object.SoftBody(0, 0, "txt_versus_help_rank", 3.2f, 9, Align.Centre);
        // Kept outside the result group because it appears only after the last row. Continue,
        // which Escape also calls, does nothing until then.
        btnContinue = Object.Button(0, -7, 5.6f, 1.6f, Look.Gold, "txt_continue", Continue, size: 7.5f).Object;
    }

    void Arrange(int rows, int ownRank)
    {
        var height = Head + rows * PlayerItemPVPEndGame.Pitch + Foot;
        panel.Size = new Vector2(10.1f, height);
        // A duel leaves room for a picture.
        picture.SetActive(rows <= 2);
        panel.LocalPosition = new Vector3(0, rows <= 2 ? Middle - PictureRoom / 2 : Middle, 0);
        // The 0.1 here is given back in the rows' own offset, so the first row starts exactly Head
        // below the panel's top and the last one ends Foot above its bottom.
        head.LocalPosition = new Vector3(0, height / 2 - Head / 2 - 0.1f, 0);
        textNote.LocalPosition = new Vector3(0, -height / 2 + Foot / 2 + 0.08f, 0);
        // Gold ribbon for first place, blue for any other rank.
        first.SetActive(ownRank == 1);
        other.SetActive(ownRank != 1);
        textFirst.Text = textOther.Text = LanguageManager.GetText("txt_versus_place", ownRank);
    }
}
