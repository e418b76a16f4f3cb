namespace Quorvane.Core;

/// <summary>Base of the components that fit a picture and a box to the screen, once, when their object starts.</summary>
public abstract class Stretcher : Component
{
    public Sprite? objectScale;
    public BoxCollider? boxScale;

    protected Vector2 PictureSize => objectScale?.Size ?? objectScale?.Art?.Size ?? Vector2.Zero;

    /// <summary>What isn't given stays.</summary>
    protected void Stretch(float? width = null, float? height = null)
    {
        objectScale?.Size = new Vector2(width ?? PictureSize.X, height ?? PictureSize.Y);
        boxScale?.Size = new Vector2(width ?? boxScale.Size.X, height ?? boxScale.Size.Y);
    }
}
