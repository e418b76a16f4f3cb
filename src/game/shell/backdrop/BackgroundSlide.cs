namespace Quorvane.Shell;

/// <summary>Lets the tiled picture beside it run downwards by itself.</summary>
public sealed class BackgroundSlide : Component
{
    /// <summary>Tiles a second.</summary>
    public float speed;

    Sprite picture = null!;
    float offset;

    public override void OnCreate() => picture = Get<Sprite>()!;

    public override void OnFrame()
    {
        picture.Offset = new Vector2(0, offset);
        offset = (offset + speed * Time.Delta) % 1;
    }
}
