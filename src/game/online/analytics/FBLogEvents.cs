/*
 * Gives each player action an event name, a value and parameters, and hands them to
 * AnalyticsClient. Events take one of two ways: Send needs only a wanted analytics file, while
 * SendOnline also asks FirebaseDatabaseManager.CanActive and then goes through Send. Asking for
 * AnalyticsInit.Instance in Send is what gets the client started, so callers need no setup. Where
 * no file is wanted, calls leave no trace.
 */
using System.Linq;
using Quorvane.Data;

namespace Quorvane.Online;

/// <summary>The one place that names what the player does, for the <see cref="AnalyticsClient"/>.</summary>
public static class FBLogEvents
{
    const int ZoneSize = 10;

    static readonly string[] modes = ["NORMAL", "HARD", "NIGHTMARE"];
    static readonly string[] challenges = ["Protect", "Rescue", "Thedark", "Explosion"];
    static readonly string[] saleGroups = ["RESOURCES", "DEVICES", "DRONE_CARDS"];

    public static void LogEventBuyPlayers(int playerIndex) => Purchased("PLAYERS", "Player_" + playerIndex);
    public static void LogEventBuyDrones(int droneIndex) => Purchased("DRONES", "Drone_" + droneIndex);
    public static void LogEventBuyDroids(int droidIndex) => Purchased("DROIDS", "Droid_" + droidIndex);
    public static void LogEventBuyInShopEnergy(int pack) => Purchased("ENERGY", "Pack_" + pack);
    public static void LogEventBuyInShopGems(int pack) => Purchased("GEMS", "Pack_" + pack);
    public static void LogEventBuyInShopCoins(int pack) => Purchased("COINS", "Pack_" + pack);
    /// <summary>
    /// Group 0 is RESOURCES, 1 is DEVICES, and any other number counts as DRONE_CARDS.
    /// </summary>
    public static void LogEventBuyInShopSales(int group, int pack, int saleValue) => Purchased(OneOf(saleGroups, group), "Pack_Sale_" + pack);

    /// <summary>Nothing is bought with money, so there is no such event.</summary>
    public static void LogPurchased(string packageName, float priceAmount, string priceCurrency) { }

    public static void LogEventContinueByGems(int stageIndex, int modeIndex) => Continued("GEMS", stageIndex, modeIndex);
    public static void LogEventContinueByAds(int stageIndex, int modeIndex) => Continued("VIDEO", stageIndex, modeIndex);
    public static void LogEventClickTideWarden() => Send("click_tide warden", 1);

    /// <summary>
    /// The feature's name serves as both key and value.
    /// </summary>
    public static void LogEventUseFutures(TestFeature feature) => SendOnline("FEATURES", 1, (feature.ToString(), feature.ToString()));
    public static void LogClickPlay() => SendOnline("TEST", 1, ("click_play", "play_in_home"));
    public static void LogCheatTimeEvent() => SendOnline("LogCheatEvent", null);
    /// <summary>
    /// The index must be 0 to 3: the name is looked up before SendOnline decides whether to send.
    /// The level goes in as a number, not as text.
    /// </summary>
    public static void LogPlayChallangeEvent(int challangeIndex, int challangeLv) =>
        SendOnline("PlayChallangeMode", 1, (challenges[challangeIndex], challangeLv));

    /// <summary>A caller names the one offer that was taken.</summary>
    public static void LogWatchVideoAdsEvent(bool freeGems = false, bool reborn = false, bool freeEnergy = false, bool x2Coins = false,
        bool freeDevices = false, bool freeResources = false, bool freeDroneCards = false, bool quest = false, bool gift = false,
        bool battlePass = false, bool openBox = false, bool freeDrone = false, bool freeDroid = false) =>
        SendOnline("WatchVideoAds", null, ("FreeGems", freeGems), ("Reborn", reborn), ("FreeEnergy", freeEnergy), ("X2Coins", x2Coins),
            ("FreeDevices", freeDevices), ("FreeResources", freeResources), ("FreeDroneCards", freeDroneCards), ("Quest", quest), ("Gift", gift),
            ("BattlePass", battlePass), ("OpenBoxes", openBox), ("FreeDrone", freeDrone), ("FreeDroid", freeDroid));

    /// <summary>A tab of the shop says "Enter" or "Buy" under its own name.</summary>
    public static void LogIAPConversionRateEvent(
        string shopGifts = "", string shopGems = "", string shopSales = "", string shopCoins = "", float valToSum = 1) =>
        SendOnline("IAPConversionRate", valToSum, ("ShopGifts", shopGifts), ("ShopGems", shopGems), ("ShopSales", shopSales), ("ShopCoins", shopCoins));

    /// <summary>A defeat is a second event, so that stages can be compared by the share of defeats.</summary>
    public static void LogStageCompleteEvent(int stageIndex, int modeIndex, bool victory)
    {
        // Each zone gets a key, and only the played one a value: stage index 24 sets ZONE_21_30 to
        // STAGE_25 and leaves the others empty. The cast to object is needed because an array of
        // string pairs doesn't convert to the parameter type of SendOnline.
        var zones = Enumerable.Range(0, Stage_Datas.MAX_ZONE_INDEX + 1)
            .Select(zone => ("ZONE_" + Zone(zone), (object)(zone == stageIndex / ZoneSize ? "STAGE_" + (stageIndex + 1) : ""))).ToArray();
        SendOnline("PLAY_STAGE_" + OneOf(modes, modeIndex), 1, zones);
        // A defeat thus sends both events with the same zones, and a victory only the first.
        if (!victory)
            SendOnline("DEFEAT_STAGE_" + OneOf(modes, modeIndex), 1, zones);
    }

    /// <summary>
    /// Expects at least three names. Anything but 0 and 1, even a negative index, gives the third,
    /// so a new fourth name would never be chosen.
    /// </summary>
    static string OneOf(string[] names, int index) => names[index is 0 or 1 ? index : 2];
    /// <summary>
    /// Zone 0 gives "1_10" and zone 2 gives "21_30", the stage numbers as counted from 1.
    /// </summary>
    static string Zone(int zone) => $"{zone * ZoneSize + 1}_{(zone + 1) * ZoneSize}";
    static void Purchased(string kind, string what) => Send("PURCHASED", 1, (kind, what));

    /// <summary>
    /// Means "GEMS", stage index 24 and mode 0 give MODE_NORMAL with CONTINUE_WITH_GEMS_21_30 set
    /// to Stage_25.
    /// </summary>
    static void Continued(string means, int stageIndex, int modeIndex) =>
        Send("MODE_" + OneOf(modes, modeIndex), 1, ($"CONTINUE_WITH_{means}_{Zone(stageIndex / ZoneSize)}", "Stage_" + (stageIndex + 1)));

    /// <summary>
    /// For events that count only while the online database can be active; otherwise they are
    /// dropped, not kept for later.
    /// </summary>
    static void SendOnline(string name, float? value, params (string Name, object Value)[] parameters)
    {
        if (AnalyticsClient.IsWanted && FirebaseDatabaseManager.CanActive())
            Send(name, value, parameters);
    }

    static void Send(string name, float? value, params (string Name, object Value)[] parameters)
    {
        // IsWanted comes first, so AnalyticsInit isn't touched when no file is wanted. Parameter
        // names within one event must differ, as ToDictionary throws on a duplicate key. An event
        // without parameters passes null instead of an empty dictionary.
        if (AnalyticsClient.IsWanted && Exists(AnalyticsInit.Instance))
            AnalyticsClient.LogEvent(name, value, parameters.Length == 0 ? null : parameters.ToDictionary());
    }
}
