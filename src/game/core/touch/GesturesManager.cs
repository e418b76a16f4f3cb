namespace Quorvane.Core;

/// <summary>
/// Reads pointer, touches and keys once a frame, before everything else: presses go to the buttons of the interface,
/// and the first finger beside them steers the ship.
/// </summary>
[Order(-100)]
public sealed class GesturesManager : Singleton<GesturesManager>
{
    public StandaloneInput? standaloneInputScript;
    public MultipleTouchInput? multipleTouchInputScript;
    public PlayerInput? playerInputScript;
    public KeyboardInput? keyboardInputScript;

    /// <summary>The cameras through which fingers see the interface; all of the scene if none is named.</summary>
    public List<Camera> listCameras = [];
    public Layer uiLayer = Layer.UI;

    public override void OnStart()
    {
        if (listCameras.Count == 0)
            listCameras.AddRange(Camera.All);
    }

    public override void OnFrame()
    {
        standaloneInputScript?.Read(this);
        multipleTouchInputScript?.Read(this);
        playerInputScript?.Read(this);
        keyboardInputScript?.Read();
    }

    /// <summary>What of the interface lies under a point of the screen, and through which camera.</summary>
    public Collider? Under(Vector2 screenPoint, out Camera? camera)
    {
        foreach (var one in listCameras)
        {
            if (!Exists(one) || MyPhysics2D.GetCol2D(one, screenPoint, uiLayer) is not { } found)
                continue;
            camera = one;
            return found;
        }
        camera = null;
        return null;
    }
}
