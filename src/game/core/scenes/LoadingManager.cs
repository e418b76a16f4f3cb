namespace Quorvane.Core;

/// <summary>The only way from one scene to another.</summary>
public static class LoadingManager
{
    public enum Scene { Menu, Home, Game, Endgame, Loading, Intro }

    const int Empty = 7;

    /// <summary>The scene last asked for.</summary>
    public static Scene Current { get; private set; }

    /// <summary>Told whenever a scene is asked for.</summary>
    public static event Action? Leaving;

    public static void LoadScene(Scene scene)
    {
        Leaving?.Invoke();
        AudioManager.PlayMusic(AllClipName.None, true, true);
        AudioManager.ClearSound();
        Scenes.Load((int)scene);
        Current = scene;
    }

    /// <summary>Begins the current scene anew.</summary>
    public static void ReloadScene()
    {
        Leaving?.Invoke();
        AudioManager.PlayMusic(AllClipName.None, false, true);
        Scenes.Load(Scenes.Index);
    }

    public static LoadOperation LoadSceneAsync(Scene scene)
    {
        Leaving?.Invoke();
        Current = scene;
        return Scenes.LoadAsync((int)scene);
    }

    /// <summary>There is one scene at a time, so without it only the objects that survive loads are left.</summary>
    public static void UnloadScene(Scene scene)
    {
        if (Scenes.Index != (int)scene)
            return;
        Scenes.Add(Empty, nameof(Empty), () => { });
        Scenes.Load(Empty);
    }

    /// <summary>Fades the picture out, if the scene can, and then loads.</summary>
    public static void FadeToScene(Scene scene, float speed = 6) => FadeScreen.Hide(() => LoadScene(scene), speed);

    [ProcessReset]
    static void ResetStatics() => (Current, Leaving) = (Scene.Menu, null);
}
