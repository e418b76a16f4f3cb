namespace Quorvane.Core;

/// <summary>Gives the cameras the size at which the whole frame of 10.8 by 19.2 units is seen.</summary>
public sealed class CameraScaler : Component
{
    public List<Camera> orthographicCameras = [];

    public static float Aspect => (float)Screen.Width / Screen.Height;
    public static float Size => Math.Max((float)Screen.Height / Screen.Width * UIObjectAnchors.haftOfW, UIObjectAnchors.haftOfH);

    public void Add(Camera camera)
    {
        orthographicCameras.Add(camera);
        camera.Size = Size;
    }

    public override void OnCreate()
    {
        foreach (var camera in orthographicCameras)
            camera.Size = Size;
    }
}
