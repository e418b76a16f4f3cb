namespace Quorvane.Core;

/// <summary>What every scene needs: cameras, touches, the fade, the settings file and a pool.</summary>
public static class SceneParts
{
    const float CameraDepth = -100, FadeDepth = -90;

    /// <summary>All of it, for scenes that are seen through one camera.</summary>
    public static Camera Add()
    {
        var camera = AddCamera("Main Camera");
        camera.IsMain = true;
        AddTouches(camera);
        AddFade();
        AddPool();
        AddSettings();
        return camera;
    }

    public static Camera AddCamera(string name, SceneObject? parent = null)
    {
        var holder = new SceneObject(name, parent);
        if (parent == null)
            holder.Position = new Vector3(0, 0, CameraDepth);
        var camera = holder.Add<Camera>();
        holder.Add<CameraScaler>().Add(camera);
        return camera;
    }

    /// <param name="interfaceCamera">Fingers press buttons through this camera alone.</param>
    /// <param name="shipCamera">In whose world the ship finger moves; without one, no finger steers.</param>
    public static GesturesManager AddTouches(Camera interfaceCamera, Camera? shipCamera = null)
    {
        var hub = new SceneObject("Gestures").Add<GesturesManager>();
        hub.listCameras.Add(interfaceCamera);
        hub.standaloneInputScript = hub.Add<StandaloneInput>();
        hub.multipleTouchInputScript = hub.Add<MultipleTouchInput>();
        hub.keyboardInputScript = hub.Add<KeyboardInput>();
        if (shipCamera == null)
            return hub;
        hub.playerInputScript = hub.Add<PlayerInput>();
        hub.playerInputScript.cameraUI = interfaceCamera;
        hub.playerInputScript.cameraPlayer = shipCamera;
        return hub;
    }

    public static FadeScreen AddFade()
    {
        var root = new SceneObject("Fade") { Layer = Layer.UI, Position = new Vector3(0, 0, FadeDepth) };
        root.Add<SortGroup>().Order = 2;
        root.TouchShield();
        var fade = root.Add<FadeScreen>();
        fade.col2d = root.Get<Collider>();
        fade.col2d!.Enabled = false;
        fade.fadeRenderer = root.Veil();
        fade.fadeRenderer.Color = Palette.Night.WithAlpha(0);
        fade.iconRenderer = root.Picture(0, 0, "ui/emblem", 0.9f);
        fade.iconRenderer.Color = Color.White.WithAlpha(0);
        return fade;
    }

    /// <summary>The settings file, and in developer builds the frame rate.</summary>
    public static void AddSettings()
    {
        var root = new SceneObject("Settings");
        root.Add<PlayerPreferences>();
        if (App.Developer)
            root.Add<FPSDisplay>();
    }

    public static PoolingManager AddPool() => new SceneObject("Pool").Add<PoolingManager>();
}
