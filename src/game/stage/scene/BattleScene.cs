/*
 * Builds the battle in code: Register hands Build to Scenes under the Game number, and Build makes
 * the cameras and root objects, then touches, pool, settings and HUD, then the directing
 * components. One BattleParts carries the roots between these steps, so the HUD and AddDirection
 * work on the same stage, ship and cameras. AddDirection adds components to the stage and fills
 * their fields with references to each other. It reads some components from stage and ship, so
 * these have to exist by then.
 */
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Online;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Puts the battle together: two cameras, the ship, the map, and the components that direct the run.</summary>
static class BattleScene
{
    const float VeilDepth = -20;

    [Registers]
    static void Register() => Scenes.Add((int)LoadingManager.Scene.Game, "Game", Build);

    static void Build()
    {
        var battle = AddCameras();
        SceneParts.AddTouches(battle.InterfaceCamera, battle.MainCamera);
        SceneParts.AddPool();
        SceneParts.AddSettings();
        // Has to come before AddDirection, which takes GP_Display and GP_UI from the stage and
        // counts on finding them; no earlier call in Build is given the stage.
        BattleHud.Build(battle);
        AddDirection(battle);

        // After the stage, which wants to hear of the back key first.
        new SceneObject("Boards") { Layer = Layer.UI }.Add<BoardManager>();
        SceneParts.AddFade();
        Precompiler.Finish();
    }

    static BattleParts AddCameras()
    {
        // Each holder belongs to one mover: the display lowers the first on tall pictures, hits shake the second, the launch moves the camera.
        var lowered = new SceneObject("Game Camera") { Position = new Vector3(0, 0, -100) };
        var shaken = new SceneObject("Shaken", lowered);
        shaken.Add<VibrateCamera>();
        var main = SceneParts.AddCamera("Main Camera", shaken);
        main.IsMain = true;
        // The two masks don't overlap, so no layer is drawn twice; the higher order lays the
        // interface over the battle.
        main.Draws = Layer.All & ~Layer.UI;
        var over = SceneParts.AddCamera("Interface Camera");
        over.Draws = Layer.UI;
        over.Order = 1;
        return new BattleParts(new SceneObject("Stage"), PlayerRoot.Build(), new SceneObject("Maps"), lowered, main, over);
    }

    static void AddDirection(BattleParts battle)
    {
        var (stage, ship, maps, _, main, over) = battle;
        var display = stage.Get<GP_Display>()!;
        display.map = maps;
        var record = stage.Add<GP_Datas>();
        record.player = ship;

        var loader = stage.Add<GP_Loader>();
        // The ship's controller holds both parents. GP_Controller and GP_Effects get them from the
        // loader further down, so they have to be set here first.
        loader.parentPlayers = ship.Get<Player_Controller>()!.parentPlayers;
        loader.parentDrones = ship.Get<Player_Controller>()!.parentDrones;
        var spawner = stage.Add<GP_Spawner>();
        spawner.parentMaps = maps;
        stage.Add<GP_Starter>().camView = main;

        var controller = stage.Add<GP_Controller>();
        controller.gpDisplay = display;
        controller.player = ship;
        controller.droneParent = loader.parentDrones;
        controller.sleepObject = AddIdleHint();
        // If the template can't be made, the spawner stays null and the rest of the scene is still
        // built.
        controller.bootsFastSpawner = Templates.Make("Prefabs/SceneObjects/BootsFastSpawner")?.Get<BootsFastSpawner>();
        ship.Get<Player_Physics>()!.onSpeedBoost = controller.CallBootsFast;

        var lessons = GP_Tutorials.Make(battle);
        var endgame = stage.Add<GP_Endgame>();
        (endgame.player, endgame.gpDisplay) = (ship, display);
        var manager = stage.Add<GP_Manager>();
        (manager.gpDatas, manager.gpDisplay, manager.gpLoader, manager.gpSpawner) = (record, display, loader, spawner);
        (manager.gpUi, manager.gpEndgame, manager.gpTutorials, manager.gpController) = (stage.Get<GP_UI>()!, endgame, lessons, controller);
        // Manager and endgame refer to each other, so this link has to wait until both exist.
        endgame.gP_Manager = manager;
        if (GameMode.playMode == PlayMode.PVP)
            (manager.gamePlayPVPManager, manager.boardEndGamePVP) = (VersusOverlay.Build(battle), BoardEndGamePVP.Make());
        stage.Add<RunMeter>();
        stage.Add<SkyMeter>();
        stage.Add<GP_SoundTracks>();

        // Its sort order of 2 lies between the 0 and the 3 that GP_Effects gives the ships, so
        // changing a ship's order alone puts it under or over the veil.
        var veil = new SceneObject("Veil") { Position = new Vector3(0, 0, VeilDepth) };
        veil.Add<SortGroup>().Order = 2;
        var effects = stage.Add<GP_Effects>();
        effects.coverRenderer = veil.Veil();
        effects.parentPlayers = loader.parentPlayers;

        var begin = new SceneObject("Interface") { Layer = Layer.UI }.Part<Board_Begin>(0, 0);
        (begin.player, begin.interfaceView) = (ship, over);
    }

    static SceneObject AddIdleHint()
    {
        var hint = new SceneObject("Idle Hint") { Layer = Layer.UI };
        hint.Text(0, 1.4f, "txt_idle", TextStyles.Title, 6, 9).Add<Pulse>();
        hint.SetActive(false);
        return hint;
    }
}
