namespace Quorvane.Bosses;

/// <summary>The flicker of an engine's flame.</summary>
public sealed class Flicker : Component
{
    const int StepFrames = 2;
    const float Shortest = 0.85f, Longest = 1.15f;

    // Only for the eye: the game's own chance must not depend on it.
    static readonly RandomStream eye = new(11);

    Vector2 rest;

    public override void OnCreate() => rest = Scale;

    public override void OnFrame()
    {
        if (Time.Scale > 0 && Time.Frame % StepFrames == 0)
            Scale = rest with { Y = rest.Y * eye.Range(Shortest, Longest) };
    }

    [ProcessReset]
    static void ResetStatics() => eye.Seed(11);
}
