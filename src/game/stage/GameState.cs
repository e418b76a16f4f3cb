namespace Quorvane.Stage;

/// <summary>The states of a running stage.</summary>
public enum GameState
{
    /// <summary>The stage is being set up, or waits for the start.</summary>
    InInit = 0,
    Playing = 1,
    Paused = 2,
    /// <summary>The run is decided; only the next scene leaves this state.</summary>
    Endgame = 3,
}
