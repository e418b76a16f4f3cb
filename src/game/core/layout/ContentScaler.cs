namespace Quorvane.Core;

/// <summary>Lets a panel grow downwards with its content; its upper edge stays where it is.</summary>
public sealed class ContentScaler : Component
{
    /// <summary>The panel is never shorter than this one's scale says.</summary>
    public SceneObject? bound;
    public float top, maxSize = 1;

    float sizeDefault = 0.64f, oldSize;

    public override void OnStart()
    {
        if (Get<Sprite>()?.Art is { } art)
            sizeDefault = art.Size.Y;
    }

    public override void OnFrame()
    {
        if (bound == null || maxSize == oldSize)
            return;
        oldSize = maxSize;
        Setup(maxSize);
    }

    public void Setup(float size)
    {
        var scale = Math.Max(size / sizeDefault + 1, bound?.Scale.Y ?? 0);
        Scale = Scale with { Y = scale };
        LocalPosition = LocalPosition with { Y = top - sizeDefault * 0.5f * scale };
    }
}
