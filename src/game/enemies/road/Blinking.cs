namespace Quorvane.Enemies;

/// <summary>Lets a warning pulse, five times in two seconds.</summary>
public sealed class Blinking : Component
{
    const float Period = 0.4f, Lowest = 0.2f, Highest = 0.9f;

    float since;

    public override void OnEnable() => since = Time.Now;

    public override void OnFrame()
    {
        var wave = 0.5f - 0.5f * MathF.Cos((Time.Now - since) / Period * MathF.Tau);
        Object.Fade = Lowest + (Highest - Lowest) * wave;
    }
}
