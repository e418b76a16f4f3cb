namespace Quorvane.Stage;

// What an extra life and the lessons hold while they stop the game.
public sealed partial class GP_Controller : Component
{
    /// <summary>While set, the finger doesn't move the ship; and doesn't bring the clock back to its speed.</summary>
    public static bool lockOnlyPosition, lockRestoreTime;

    [ProcessReset]
    static void ReleaseLocks() => lockOnlyPosition = lockRestoreTime = false;
}
