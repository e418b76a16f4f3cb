namespace Quorvane.Engine;

/// <summary>Moves what is only for the eye, once a frame, and only where somebody looks.</summary>
static class VisualEffects
{
    static readonly List<Trail> trails = [];
    static readonly List<Particles> emitters = [];

    /// <summary>Looks may differ from run to run; rules may not. So effects have numbers of their own.</summary>
    public static readonly RandomStream Chance = new(1);

    public static void Add(Trail trail) => trails.Add(trail);
    public static void Remove(Trail trail) => trails.Remove(trail);
    public static void Add(Particles emitter) => emitters.Add(emitter);
    public static void Remove(Particles emitter) => emitters.Remove(emitter);

    public static void Advance()
    {
        if (!Host.HasPicture) return;
        foreach (var trail in trails) trail.Advance();
        foreach (var emitter in emitters) emitter.Advance();
    }

    /// <summary>Moves the particles that can hit; called in each physics step.</summary>
    public static void Step()
    {
        for (var i = 0; i < emitters.Count; i++) emitters[i].Step();
    }

    [ProcessReset]
    static void ResetStatics()
    {
        trails.Clear();
        emitters.Clear();
    }
}
