/*
 * Registers two builders at start-up: Build for the scene itself and BuildObjects for a template.
 * Build makes only the cover and its Home_Loading, which later makes the template by its path and
 * then destroys the cover. Home_Loader sits in the template, so the first screen opens only after
 * that.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Puts the home scene together: a cover, and behind it the objects that all home screens share.</summary>
static class HomeScene
{
    const float CoverDepth = -95, BackdropDepth = 5, BarDepth = -35;

    [Registers]
    static void Register()
    {
        Scenes.Add((int)LoadingManager.Scene.Home, "Home", Build);
        // Home_Loading asks for this very path, so the two strings must stay equal.
        Templates.Add("Prefabs/SceneObjects/HomeObjects", BuildObjects);
    }

    static void Build()
    {
        SceneParts.Add();
        var cover = new SceneObject("Home Loading") { Layer = Layer.UI, Position = new Vector3(0, 0, CoverDepth) };
        cover.Add<SortGroup>().Order = 2;
        var loading = cover.Add<Home_Loading>();
        loading.dark = cover.Veil();
        loading.dark.Color = Palette.Night;
        // Veil and cover start hidden; Home_Loading turns them on only for the first load of the
        // program.
        loading.dark.SetActive(false);
        loading.cover = cover.Part<LoadingCover>(0, 0);
        loading.cover.SetActive(false);
    }

    static SceneObject BuildObjects()
    {
        var root = new SceneObject("HomeObjects") { Layer = Layer.UI };
        var backdrop = root.Part<HomeBackdrop>(0, 0);
        backdrop.LocalPosition = new Vector3(0, 0, BackdropDepth);
        new SceneObject("Boards", root).Add<BoardManager>();
        RewardFlights.Add(root);
        var bars = new SceneObject("Bars", root) { LocalPosition = new Vector3(0, 0, BarDepth) };
        bars.Add<SortGroup>();
        bars.Part<Menu_Bar>(0, 0);
        bars.Part<Resource_Bar>(0, 0);
        root.Add<Home_Loader>();
        root.Add<UnsavedNotice>();
        return root;
    }
}
