namespace Quorvane.Core;

/// <summary>Stretches its object downwards to the length of a list, and at least as far as another object is scaled. Its upper edge stays.</summary>
public sealed class ContentScaler : Component
{
    public SceneObject? bound;

    /// <summary>The height at scale 1; that of the picture, if the object has one.</summary>
    public float sizeDefault = 0.64f;
    public float top;

    /// <summary>The length of the list; the next frame applies it.</summary>
    public float maxSize = 1;

    float oldSize;

    public void Setup(float size)
    {
        var stretch = Math.Max(size / sizeDefault + 1, bound?.Scale.Y ?? 0);
        Scale = Scale with { Y = stretch };
        LocalPosition = LocalPosition with { Y = top - sizeDefault * stretch / 2 };
    }

    public override void OnStart()
    {
        if (Get<Sprite>() is { Art: { } art } picture)
            sizeDefault = (picture.Size ?? art.Size).Y;
    }

    public override void OnFrame()
    {
        if (bound != null && maxSize != oldSize)
            Setup(oldSize = maxSize);
    }
}
