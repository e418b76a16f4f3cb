namespace Quorvane.Core;

/// <summary>Makes a picture fill what the main camera sees.</summary>
public sealed class ObjectFullScreen : Component
{
    public Sprite? bgRenderer;
    public bool fillWidth = true, fillHeight = true;

    /// <summary>Whether the picture keeps its proportions and is cut instead of stretched.</summary>
    public bool cover;

    public override void OnStart()
    {
        bgRenderer ??= Get<Sprite>();
        if (bgRenderer == null || Camera.Main is not { } camera)
            return;
        var view = new Vector2(camera.Aspect, 1) * 2 * camera.Size;
        var size = bgRenderer.Size ?? bgRenderer.Art?.Size ?? Vector2.One;
        if (cover)
            size *= Math.Max(view.X / size.X, view.Y / size.Y);
        else
            size = new Vector2(fillWidth ? view.X : size.X, fillHeight ? view.Y : size.Y);
        bgRenderer.Size = size;
    }
}
