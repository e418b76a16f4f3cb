using Quorvane.Data;

namespace Quorvane.Core;

/// <summary>The only way from one scene to another.</summary>
public static class LoadingManager
{
    public enum Scene { Menu, Home, Game, Endgame, Loading, Intro }

    /// <summary>The scene last asked for.</summary>
    public static Scene Current { get; private set; }

    public static void LoadScene(Scene scene)
    {
        Enemy_Get_Datas.numberObjGetSpeed = 0;
        AudioManager.PlayMusic(AllClipName.None, true, true);
        AudioManager.ClearSound();
        Scenes.Load((int)scene);
        Current = scene;
    }

    /// <summary>Begins the current scene anew.</summary>
    public static void ReloadScene()
    {
        Enemy_Get_Datas.numberObjGetSpeed = 0;
        AudioManager.PlayMusic(AllClipName.None, false, true);
        Scenes.Load(Scenes.Index);
    }

    public static LoadOperation LoadSceneAsync(Scene scene)
    {
        Enemy_Get_Datas.numberObjGetSpeed = 0;
        Current = scene;
        return Scenes.LoadAsync((int)scene);
    }

    /// <summary>Fades the picture out, if the scene can, and then loads.</summary>
    public static void FadeToScene(Scene scene, float speed = 6) => FadeScreen.Hide(() => LoadScene(scene), speed);

    [ProcessReset]
    static void ResetStatics() => Current = Scene.Menu;
}
