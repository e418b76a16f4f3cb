namespace Quorvane.Core;

/// <summary>Makes a picture as high as the screen, or lets it grow with the screen's height.</summary>
public sealed class ObjectScaler : Stretcher
{
    /// <summary>The largest half height of a camera that layouts count with.</summary>
    public const float clampCamSize = 12.42f;

    public bool isFullScreen = true;

    public override void OnStart() => Stretch(height: Math.Min(CameraScaler.Size, clampCamSize) * (isFullScreen ? 2 : PictureSize.Y / UIObjectAnchors.haftOfH));
}
