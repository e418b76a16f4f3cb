namespace Quorvane.Core;

/// <summary>Makes a background as high as the screen, however high that is, and can keep it in place against an anchor at the top.</summary>
public sealed class BgObjectScaler : Stretcher
{
    public bool parentAnchorOnTop, unAnchorTop;

    public override void OnStart()
    {
        Stretch(height: 2 * CameraScaler.Size);
        if (parentAnchorOnTop || unAnchorTop)
            LocalPosition = new Vector3(0, (CameraScaler.Size - UIObjectAnchors.haftOfH) * (parentAnchorOnTop ? 1 : -1), LocalPosition.Z);
    }
}
