using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Shell;

/// <summary>Covers the home scene until its screens are there, which takes a moment once in the life of the program.</summary>
public sealed class Home_Loading : Component
{
    const string HomeObjects = "Prefabs/SceneObjects/HomeObjects";
    const float FadeSpeed = 1;

    static bool isLoaded;

    public LoadingCover cover = null!;

    /// <summary>Lies behind the cover, so that it can fade.</summary>
    public Sprite dark = null!;

    // A player in the opening never sees this scene.
    public override void OnCreate()
    {
        if (Home_Loader.wantedBoard == BoardID.None && Opening.Prepare() == LoadingManager.Scene.Loading)
            LoadingManager.LoadScene(LoadingManager.Scene.Loading);
    }

    public override void OnStart() => StartRoutine(Load());

    IEnumerable<Wait> Load()
    {
        if (!isLoaded)
        {
            dark.SetActive(true);
            cover.SetActive(true);
            StartRoutine(cover.Fade(true));
            StartRoutine(cover.ShowAnim());
            cover.Show(0);
            yield return Wait.FrameEnd;
            // The first look into the files of the stages takes a moment, which nobody notices here.
            MapGround.Far(0);
            Stage_Get_Datas.GetCountEnemies(0);
            var load = Templates.LoadAsync(HomeObjects);
            while (!load.Done)
            {
                cover.Show(load.Progress);
                yield return Wait.Frame;
            }
            yield return Wait.For(StartRoutine(cover.Fade(false)));
            isLoaded = true;
        }
        Templates.Make(HomeObjects);
        FadeScreen.Reveal(FadeSpeed);
        Object.Destroy();
    }

    [ProcessReset]
    static void ResetStatics() => isLoaded = false;
}
