namespace Quorvane.Core;

/// <summary>Makes the picture beside it fill the whole picture, in its own proportions.</summary>
public sealed class ObjectFullScreen : Component
{
    public override void OnStart()
    {
        if (Get<Sprite>() is not { } picture)
            return;
        var view = new Vector2(CameraScaler.Aspect, 1) * 2 * CameraScaler.Size;
        var size = picture.Size ?? picture.Art?.Size ?? Vector2.One;
        picture.Size = size * Math.Max(view.X / size.X, view.Y / size.Y);
    }
}
