/*
 * Turns game events into single log lines. The public methods build a name and parameters, and
 * Send writes them as "NAME key=value, key=value" when the log level is Message. Stages, zones and
 * modes come in counted from 0, but stages and zones are written counted from 1.
 */
using System.Linq;
using Quorvane.Data;

namespace Quorvane.Online;

/// <summary>Names what the player does. Nothing leaves the computer: the events are messages of the log, which is off by default.</summary>
public static class FBLogEvents
{
    const int ZoneSize = 10;

    static readonly string[] modes = ["NORMAL", "HARD", "NIGHTMARE"];
    static readonly string[] challenges = ["Protect", "Rescue", "Thedark", "Explosion"];

    static bool IsOn => Log.Level == LogLevel.Message;

    public static void LogEventBuyPlayers(int playerIndex) => Send("PURCHASED", ("PLAYERS", "Player_" + playerIndex));
    public static void LogEventBuyDrones(int droneIndex) => Send("PURCHASED", ("DRONES", "Drone_" + droneIndex));
    public static void LogEventBuyDroids(int droidIndex) => Send("PURCHASED", ("DROIDS", "Droid_" + droidIndex));

    /// <summary>
    /// Stage 12 in mode 1 gives MODE_HARD with CONTINUE_WITH_GEMS_11_20=Stage_13.
    /// </summary>
    public static void LogEventContinueByGems(int stage, int mode) => Send("MODE_" + NameOf(mode), ("CONTINUE_WITH_GEMS_" + Zone(stage / ZoneSize), "Stage_" + (stage + 1)));
    public static void LogEventUseFutures(TestFeature feature) => Send("FEATURES", (feature.ToString(), feature.ToString()));
    public static void LogClickPlay() => Send("TEST", ("click_play", "play_in_home"));
    public static void LogCheatTimeEvent() => Send("LogCheatEvent");
    /// <summary>
    /// The challenge must be 0 to 3, since the name is looked up before Send checks the log level.
    /// </summary>
    public static void LogPlayChallangeEvent(int challange, int level) => Send("PlayChallangeMode", (challenges[challange], level.ToString()));

    /// <summary>A defeat is a second event, so that stages can be compared by the share of defeats.</summary>
    public static void LogStageCompleteEvent(int stage, int mode, bool victory)
    {
        // Send checks this too; here it saves building the zone list for nothing.
        if (!IsOn)
            return;
        // Lists every zone, with an empty value for all but the one played, so the event has the
        // same keys for each stage.
        var zones = Enumerable.Range(0, Stage_Datas.MAX_ZONE_INDEX + 1)
            .Select(zone => ("ZONE_" + Zone(zone), zone == stage / ZoneSize ? "STAGE_" + (stage + 1) : "")).ToArray();
        Send("PLAY_STAGE_" + NameOf(mode), zones);
        if (!victory)
            Send("DEFEAT_STAGE_" + NameOf(mode), zones);
    }

    /// <summary>
    /// Any mode but 0 and 1 counts as NIGHTMARE, so no number falls outside the array.
    /// </summary>
    static string NameOf(int mode) => modes[mode is 0 or 1 ? mode : 2];
    static string Zone(int zone) => $"{zone * ZoneSize + 1}_{(zone + 1) * ZoneSize}";

    static void Send(string name, params (string Name, string Value)[] parameters)
    {
        if (IsOn)
            Log.Message($"{name} {string.Join(", ", parameters.Select(one => $"{one.Name}={one.Value}"))}");
    }
}
