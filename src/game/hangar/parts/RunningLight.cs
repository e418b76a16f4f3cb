namespace Quorvane.Hangar;

/// <summary>Brightens one after another of several pictures in a row, in real time.</summary>
public sealed class RunningLight : Component
{
    const float Pace = 1.4f, Pitch = 0.18f, Dark = 0.25f;

    /// <summary>Its place in the row.</summary>
    public int turn;

    public override void OnFrame()
    {
        var phase = MathF.Max(0, MathF.Sin((Time.Real * Pace - turn * Pitch) * MathF.Tau));
        Object.Fade = Dark + (1 - Dark) * phase;
    }
}
