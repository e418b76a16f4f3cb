namespace Quorvane.Online;

/// <summary>Names what the player does. Nothing leaves the computer: the events are messages of the log, which is off by default.</summary>
public static class FBLogEvents
{
    public static void LogEventBuyPlayers(int playerIndex) => Purchase("PLAYERS", "Player_", playerIndex);
    public static void LogEventBuyDrones(int droneIndex) => Purchase("DRONES", "Drone_", droneIndex);
    public static void LogEventBuyDroids(int droidIndex) => Purchase("DROIDS", "Droid_", droidIndex);
    public static void LogEventContinueByGems(int stage, int mode) => Log.Message($"CONTINUE STAGE={stage} MODE={mode}");
    public static void LogEventUseFutures(TestFeature feature) => Log.Message($"FEATURES {feature}");

    static void Purchase(string kind, string name, int id) => Log.Message($"PURCHASED {kind}={name}{id}");
}
