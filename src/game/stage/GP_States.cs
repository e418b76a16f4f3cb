namespace Quorvane.Stage;

/// <summary>The one state of the running stage. Everybody reads it; it tells nobody when it changes.</summary>
public static class GP_States
{
    public static GameState gameState;

    [ProcessReset]
    static void ResetStatics() => gameState = GameState.InInit;
}
