namespace Quorvane.Core;

/// <summary>Says whether the particles beside it go on while the game is frozen.</summary>
public sealed class ParticleSystemUnscaled : Component
{
    public bool useUnscaledTime;

    Particles ps = null!;

    public override void OnStart() => ps = Get<Particles>()!;
    public override void OnFrame() => ps.RealTime = useUnscaledTime;
}
