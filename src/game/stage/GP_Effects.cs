namespace Quorvane.Stage;

/// <summary>Lays a dark blue veil over the battle while time is slow.</summary>
public sealed class GP_Effects : Component
{
    const float Darkest = 0.8f;
    static readonly Color veil = new(0.035f, 0.043f, 0.169f);

    public Sprite coverRenderer = null!;

    public override void OnFrame() => coverRenderer.Color = veil.WithAlpha(Math.Clamp(1 - Time.Scale, 0, Darkest));
}
