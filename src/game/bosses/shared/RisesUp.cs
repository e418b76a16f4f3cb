namespace Quorvane.Bosses;

/// <summary>A gun that comes out of its hatch each time it is switched on.</summary>
public sealed class RisesUp : Component
{
    const float Duration = 0.4f, Overshoot = 0.16f;

    Vector2 rest;
    float start;
    bool isUp;

    public override void OnCreate() => rest = Scale;

    public override void OnEnable()
    {
        start = Time.Now;
        isUp = false;
        Scale = Vector2.Zero;
    }

    public override void OnFrame()
    {
        if (isUp)
            return;
        var part = Math.Min((Time.Now - start) / Duration, 1);
        Scale = rest * (part + Overshoot * MathF.Sin(part * MathF.PI));
        isUp = part == 1;
    }
}
