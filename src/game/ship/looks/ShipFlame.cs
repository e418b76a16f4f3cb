namespace Quorvane.Ship;

/// <summary>The flicker of an engine: longer when the ship rises, short when it sinks.</summary>
public sealed class ShipFlame : Component
{
    const int StepFrames = 2;
    const float Shortest = 0.85f, Longest = 1.15f, Rising = 1.5f, Boosted = 2.6f, Sinking = 0.6f, Follow = 10, StillBelow = 0.01f;

    // Only for the eye: the game's own chance must not depend on it.
    static readonly RandomStream eye = new(3);

    /// <summary>Where the nozzles are on the drawing, whose middle is that of the ship.</summary>
    public float nozzle = -0.83f;
    public Player_Engine? engine;

    float flicker = 1, thrust = 1;

    public override void OnFrame()
    {
        if (Time.Frame % StepFrames == 0)
            flicker = eye.Range(Shortest, Longest);
        var way = engine?.Thrust ?? 0;
        thrust = Maths.Lerp(thrust, engine is { IsBoosted: true } ? Boosted : way > StillBelow ? Rising : way < -StillBelow ? Sinking : 1, Follow * Time.Delta);
        var length = flicker * thrust;
        Scale = new Vector2(1, length);
        LocalPosition = new Vector3(0, nozzle * (1 - length), 0);
    }

    [ProcessReset]
    static void ResetStatics() => eye.Seed(3);
}
