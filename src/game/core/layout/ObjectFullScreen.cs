namespace Quorvane.Core;

/// <summary>Makes the picture beside it fill what the main camera sees, in its own proportions.</summary>
public sealed class ObjectFullScreen : Component
{
    public override void OnStart()
    {
        if (Get<Sprite>() is not { } picture || Camera.Main is not { } camera)
            return;
        var view = new Vector2(camera.Aspect, 1) * 2 * camera.Size;
        var size = picture.Size ?? picture.Art?.Size ?? Vector2.One;
        picture.Size = size * Math.Max(view.X / size.X, view.Y / size.Y);
    }
}
