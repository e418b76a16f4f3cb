namespace Quorvane.Core;

/// <summary>Lets a small mark breathe, once a second, in real time, at whatever size a screen gives it.</summary>
public sealed class Pulse : Component
{
    const float Amount = 0.1f;

    float size = 1;

    public override void OnFrame() => Show(1 + Amount * MathF.Sin(Time.Real * MathF.Tau));
    public override void OnDisable() => Show(1);

    void Show(float now)
    {
        Scale *= now / size;
        size = now;
    }
}
