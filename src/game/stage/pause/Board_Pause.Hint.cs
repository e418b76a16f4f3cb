namespace Quorvane.Stage;

public sealed partial class Board_Pause
{
    /// <summary>Whether the next opening points at the game speed, once.</summary>
    public static bool hasTutTimeScale;

    [ProcessReset]
    static void ResetHint() => hasTutTimeScale = false;
}
