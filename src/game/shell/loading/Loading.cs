/*
 * Build sets the cover before OnStart begins the load. The routine loads the game scene on hold
 * while the cover shows progress, then fades out and lets the scene go.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Loads the battle behind the droids.</summary>
public sealed class Loading : Component
{
    const float FadeSpeed = 2, FadeOutSpeed = 8, Ready = 0.9f;

    public LoadingCover cover = null!;

    public override void OnStart()
    {
        FadeScreen.Reveal(FadeSpeed);
        StartRoutine(LoadAsyncScene());
    }

    IEnumerable<Wait> LoadAsyncScene()
    {
        // The load runs while the droids hop in.
        StartRoutine(cover.ShowAnim());
        cover.Show(0);
        // Lets the cover at 0 be seen before the load begins.
        yield return Wait.FrameEnd;
        var load = LoadingManager.LoadSceneAsync(LoadingManager.Scene.Game);
        load.Hold = true;
        while (load.Progress < Ready)
        {
            // Ready counts as full: a progress of 0.45 shows as 50 percent.
            cover.Show(load.Progress / Ready);
            yield return Wait.Frame;
        }
        cover.Show(1);
        // The hold is released only when the fade calls back, so the battle doesn't break in on
        // the visible cover.
        FadeScreen.Hide(() => load.Hold = false, FadeOutSpeed);
    }

    [Registers]
    static void Register() => Scenes.Add((int)LoadingManager.Scene.Loading, "Loading", Build);

    static void Build()
    {
        SceneParts.Add();
        var screen = new SceneObject("Loading") { Layer = Layer.UI };
        var loading = screen.Add<Loading>();
        loading.cover = screen.Part<LoadingCover>(0, 0);
        screen.Part<LoadingTipText>(0, 0);
    }
}
