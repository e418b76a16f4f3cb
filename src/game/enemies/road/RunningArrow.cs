namespace Quorvane.Enemies;

/// <summary>One of the arrows that run up through the speed-boost gate.</summary>
public sealed class RunningArrow : Component
{
    const float Reach = 1.1f, Period = 0.9f;

    /// <summary>Its place among the others, 0 to 1.</summary>
    public float place;

    public override void OnFrame()
    {
        var t = (Time.Now / Period + place) % 1;
        LocalPosition = new Vector3(0, (t * 2 - 1) * Reach, 0);
        Object.Fade = MathF.Sin(t * MathF.PI);
    }
}
