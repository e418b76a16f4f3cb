namespace Quorvane.Core;

/// <summary>Lets the picture of the trail, line or tiled sprite beside it run along.</summary>
public sealed class UpdateUV : Component
{
    /// <summary>Lengths of the picture a second, and where a line's begins.</summary>
    public float UVTime = 1, initialBeamOffset;

    Drawable shown = null!;
    float animateUVTime;

    public override void OnStart()
    {
        shown = Get<Drawable>()!;
        if (shown is Sprite sprite)
            sprite.Tiling = Scale;
    }

    // Trails and lines begin anew every second; a sprite runs on.
    public override void OnFrame()
    {
        animateUVTime += Time.Delta;
        if (animateUVTime > 1 && shown is not Sprite)
            animateUVTime = 0;
        var offset = animateUVTime * UVTime;
        if (shown is Sprite sprite)
            sprite.Offset = new Vector2(offset, 0);
        else if (shown is Line line)
            line.Offset = offset + initialBeamOffset;
        else if (shown is Trail trail)
            trail.Offset = offset;
    }
}
