/*
 * Registers the results scene and builds it: the board manager is created before the loader, whose
 * start reveals the screen, plays the home music and posts the event that asks for the endgame
 * board.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Opens the results.</summary>
public sealed class Endgame_Loader : Component
{
    const float FadeSpeed = 2;

    public override void OnStart()
    {
        FadeScreen.Reveal(FadeSpeed);
        AudioManager.PlayMusic(AllClipName.Bgm_Home, false, true);
        this.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardEndgame));
    }

    [Registers]
    static void Register() => Scenes.Add((int)LoadingManager.Scene.Endgame, "Endgame", Build);

    static void Build()
    {
        SceneParts.Add();
        new SceneObject("Boards") { Layer = Layer.UI }.Add<BoardManager>();
        new SceneObject("Results").Add<Endgame_Loader>();
        RewardFlights.Add();
    }
}
