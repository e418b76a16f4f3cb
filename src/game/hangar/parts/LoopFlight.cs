namespace Quorvane.Hangar;

/// <summary>Moves a picture from one place to another again and again; it comes and goes softly.</summary>
public sealed class LoopFlight : Component
{
    const float Edge = 0.2f;

    Vector2 from, to;
    float time, phase;

    /// <param name="phase">Its head start, as a share of the time.</param>
    public void Set(Vector2 from, Vector2 to, float time, float phase) => (this.from, this.to, this.time, this.phase) = (from, to, time, phase);

    public override void OnFrame()
    {
        var share = (Time.Real / time + phase) % 1;
        LocalPosition = Vector2.Lerp(from, to, share).WithZ(LocalPosition.Z);
        Object.Fade = Math.Clamp(Math.Min(share, 1 - share) / Edge, 0, 1);
    }
}
