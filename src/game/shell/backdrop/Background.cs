namespace Quorvane.Shell;

/// <summary>Scrolls the tiled picture beside it as another object moves.</summary>
public sealed class Background : Component
{
    public SceneObject target = null!;

    /// <summary>Tiles for each unit of the way.</summary>
    public float speed = 1;
    public bool vertical = true, horizontal;

    Sprite picture = null!;
    Vector2 start;

    public override void OnStart() => (picture, start) = (Get<Sprite>()!, target.Position.XY());
    public override void OnFrame() => picture.Offset = (target.Position.XY() - start) * new Vector2(horizontal ? speed : 0, vertical ? speed : 0);
}
