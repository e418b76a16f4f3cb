namespace Quorvane.Core;

/// <summary>Makes a picture as high as what the camera sees, or lets it grow with it.</summary>
public sealed class ObjectScaler : Component
{
    /// <summary>The largest half height of a camera that layouts count with.</summary>
    public const float clampCamSize = 12.42f;

    public Sprite? objectScale;
    public bool isFullScreen = true;

    public override void OnStart()
    {
        if (objectScale == null || Camera.Main is not { } camera)
            return;
        var height = Math.Min(camera.Size, clampCamSize);
        var size = objectScale.Size ?? objectScale.Art?.Size ?? Vector2.One;
        objectScale.Size = size with { Y = isFullScreen ? 2 * height : height * size.Y / UIObjectAnchors.haftOfH };
    }
}
