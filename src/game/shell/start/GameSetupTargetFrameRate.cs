namespace Quorvane.Shell;

/// <summary>The rate that the game's rules count their frames in. The engine's is fixed, so another one is an error.</summary>
public sealed class GameSetupTargetFrameRate : Component
{
    public int targetFrameRate = 60;

    public override void OnStart()
    {
        if (Maths.Round(1 / Time.RealDelta) != targetFrameRate)
            Log.Error($"The game needs {targetFrameRate} frames a second, but the engine runs {1 / Time.RealDelta:0}");
    }
}
