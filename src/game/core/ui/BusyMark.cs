namespace Quorvane.Core;

/// <summary>The ring that turns while the game waits for an answer; in real time, and at full strength only when the wait is long enough to be seen.</summary>
public sealed class BusyMark : Component
{
    const float DegreesPerSecond = 400, FadeIn = 0.15f;

    float age;

    public override void OnEnable() => Object.Fade = age = 0;

    public override void OnFrame()
    {
        age += Time.RealDelta;
        Object.Fade = Math.Min(1, age / FadeIn);
        LocalAngle = -age * DegreesPerSecond % 360;
    }
}
