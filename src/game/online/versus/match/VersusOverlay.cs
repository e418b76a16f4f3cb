/*
 * Builds the versus layer of a battle and keeps it in place. Build creates the match, its ranking
 * rows and the emoji tray, and hands the overlay to the match as uiPVP. OnLate then fits the
 * ranking to the battle camera and fades it together with the buttons.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Online;

/// <summary>What versus adds to the battle: the ranking, which lies over the ground but under all that flies, and a button with the emoji.</summary>
public sealed class VersusOverlay : Component
{
    const float RankingX = 3.4f, RankingY = 8.05f, FarBehind = 150, ButtonDepth = 3, FadeStep = 0.1f;

    Camera battleView = null!, interfaceView = null!;
    SceneObject ranking = null!, buttons = null!, top = null!;

    /// <summary>Adds the match to the battle scene.</summary>
    public static GamePlayPVPManager Build(BattleParts battle)
    {
        var match = battle.Stage.Add<GamePlayPVPManager>();
        var overlay = new SceneObject("Versus").Add<VersusOverlay>();
        match.uiPVP = overlay.Object;
        (overlay.battleView, overlay.interfaceView) = (battle.MainCamera, battle.InterfaceCamera);

        overlay.ranking = overlay.Object.Group(0, 0, "Ranking");
        overlay.ranking.Add<SortGroup>();
        overlay.ranking.Fade = 0;
        var rows = overlay.ranking.Group(RankingX, 0, "Rows");
        // One row for each possible member; a row stays free, with a null id, until ShowRanking
        // claims it.
        for (var i = 0; i < Room.Largest; i++)
            match.playerItemPVPs.Add(rows.Part<PlayerItemPVP>(0, 0));

        overlay.buttons = new SceneObject("Emoji", overlay.Object) { Layer = Layer.UI, Position = new Vector3(0, 0, ButtonDepth) };
        overlay.buttons.Add<SortGroup>();
        var top = overlay.top = overlay.buttons.Edge(Anchor.Top);
        var tray = top.Panel(-1.95f, 7.6f, 6.9f, 1.6f).Add<PopupMessage>();
        (tray.camView, tray.layerUI) = (battle.InterfaceCamera, Layer.UI);
        Emoji.AddRow(tray.Object, 0, 0, 1.07f, emoji =>
        {
            match.UploadMessage(emoji);
            tray.SetActive(false);
        });
        tray.SetActive(false);
        top.RoundButton(3.6f, 9.04f, 0.96f, "menu/chat", () => tray.SetActive(!tray.Object.ActiveSelf));
        // Stays hidden until GamePlayPVPManager.OnStart switches uiPVP on.
        overlay.SetActive(false);
        return match;
    }

    // The ranking keeps its place in the picture while the battle's camera zooms and shakes.
    public override void OnLate()
    {
        // At battle size 12 and interface size 10 zoom is 1.2: the rows' RankingX of 3.4 grows to
        // 4.08 through the scale, while y must be multiplied by hand below.
        var zoom = battleView.Size / interfaceView.Size;
        var y = RankingY + top.Position.Y;
        ranking.Scale = new Vector2(zoom);
        ranking.Position = battleView.Position + new Vector3(0, y * zoom, FarBehind);
        var isFlying = GP_States.gameState != GameState.InInit && BoardManager.currentBoard == BoardID.None;
        // Ten frames take the fade from 0 to 1; at 0 the buttons are switched off as well.
        ranking.Fade = buttons.Fade = Maths.MoveTowards(ranking.Fade, isFlying ? 1 : 0, FadeStep);
        buttons.SetActive(buttons.Fade > 0);
    }
}
