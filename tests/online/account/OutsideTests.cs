/*
 * Checks what the game hands to the outside: analytics events as JSON lines in a file, and the
 * support mail as a mailto link. The analytics tests pass their calls to Events, which runs them
 * in a host of its own, closes it and returns the parsed lines; Told reduces a line to the
 * parameters that say something. The mail test gives its host a Browser, which keeps links in a
 * list instead of opening them.
 */
using System.IO;
using System.Linq;
using System.Text.Json.Nodes;
using System.Web;
using Quorvane.Online;
using Quorvane.Rewards;

namespace Quorvane.Tests.Online;

/// <summary>What leaves the game: the file of analytics and the support mail.</summary>
[Collection("Host")]
public sealed class OutsideTests : IDisposable
{
    sealed class Browser : Machine
    {
        public readonly List<string> Opened = [];

        public override void OpenLink(string link) => Opened.Add(link);
    }

    /// <summary>
    /// A new folder for each test, since xUnit makes an instance per test; Events can thus read
    /// whatever .jsonl files it finds there.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("analytics").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Events_are_lines_of_a_file_with_their_values()
    {
        var lines = Events("events.jsonl", () =>
        {
            FBLogEvents.LogStageCompleteEvent(99, 1, victory: false);
            FBLogEvents.LogEventContinueByGems(37, 2);
            FBLogEvents.LogPlayChallangeEvent(2, 5);
            Board_ShopGems.TakeFreeGems();
            Board_ShopGems.TakeFreeGems();
        });
        Assert.Equal(["ActivateApp", "PLAY_STAGE_HARD", "DEFEAT_STAGE_HARD", "MODE_NIGHTMARE", "PlayChallangeMode", "WatchVideoAds", "FEATURES", "PURCHASED",
            "IAPConversionRate"], lines.Select(line => (string?)line["name"]));
        // Stage numbers are passed from zero and told from one: 99 becomes STAGE_100 in the zone
        // 91 to 100. Ten parameters are written, but only this one is neither empty nor false.
        Assert.Equal((10, "ZONE_91_100=STAGE_100"), (lines[2]["parameters"]!.AsObject().Count, Told(lines[2])));
        Assert.Equal("CONTINUE_WITH_GEMS_31_40=Stage_38", Told(lines[3]));
        Assert.Equal((1, 5), ((int)lines[4]["value"]!, (int)lines[4]["parameters"]!["Thedark"]!));
        Assert.Equal((null, 13, "FreeGems=true"), (lines[5]["value"], lines[5]["parameters"]!.AsObject().Count, Told(lines[5])));
        Assert.Equal("ShopGems=Buy", Told(lines[8]));
    }

    [Fact]
    public void Each_free_offer_has_a_flag_of_its_own()
    {
        var lines = Events("events.jsonl", () =>
        {
            FBLogEvents.LogWatchVideoAdsEvent(reborn: true);
            FBLogEvents.LogWatchVideoAdsEvent(x2Coins: true);
            FBLogEvents.LogWatchVideoAdsEvent(freeDevices: true);
            FBLogEvents.LogEventUseFutures(TestFeature.AdsX2Coins);
        });
        // The first line is ActivateApp, which comes before those of the test.
        Assert.Equal(["Reborn=true", "X2Coins=true", "FreeDevices=true", "AdsX2Coins=AdsX2Coins"], lines.Skip(1).Select(Told));
    }

    [Fact]
    public void Without_a_network_only_purchases_and_continues_are_noted()
    {
        var lines = Events("events.jsonl", () =>
        {
            OnlineServer.Choose(OnlineServer.None);
            FBLogEvents.LogClickPlay();
            FBLogEvents.LogEventContinueByAds(9, 0);
            FBLogEvents.LogEventBuyInShopSales(7, 2, 50);
            FBLogEvents.LogPurchased("pack", 1, "EUR");
        });
        // The click on play and LogPurchased leave no line. The continue at index 9 is told as
        // stage 10, still in the zone 1 to 10.
        Assert.Equal(["CONTINUE_WITH_VIDEO_1_10=Stage_10", "DRONE_CARDS=Pack_Sale_2"], lines.Skip(1).Select(Told));
    }

    [Fact]
    public void Nothing_is_noted_unless_the_settings_ask_for_it() => Assert.Empty(Events(null, () => FBLogEvents.LogEventBuyPlayers(10003)));

    [Theory]
    [InlineData("en", "English")]
    [InlineData("de_DE.UTF-8", "German")]
    [InlineData("A&cc=thief#", "A&cc=thief#")]
    public void The_support_mail_needs_an_address_and_no_text_can_add_a_field(string code, string language)
    {
        var browser = new Browser();
        _ = new Host(new HostOptions { Setup = Game.Setup, Machine = browser, Language = code });
        Mail.SendMail();
        // Without recipients no link is opened. The Assert.Single below relies on this, as both
        // calls write to the same list.
        Assert.Empty(browser.Opened);

        OutsideSettings.Set(nameof(Mail.SupportRecipients), "one@example.org;two@example.org");
        Mail.SendMail();
        var (to, query) = (Assert.Single(browser.Opened).Split('?')[0], browser.Opened[0].Split('?')[1]);
        var fields = HttpUtility.ParseQueryString(query);
        // Unescaped, the text A&cc=thief# would add a cc field and cut off the body. Just subject
        // and body may come out, with the text whole inside the body.
        Assert.Equal(("mailto:one@example.org;two@example.org", "subject body"), (to, string.Join(' ', fields.AllKeys)));
        Assert.Contains($" - System Language: {language} - SystemMemorySize: ", fields["body"]);
    }

    /// <summary>
    /// Leaves out parameters that are null, empty or false, so that an event with many flags reads
    /// as the one that is set.
    /// </summary>
    static string Told(JsonNode line) =>
        string.Join(' ', line["parameters"]!.AsObject().Where(one => $"{one.Value}" is not ("" or "false")).Select(one => $"{one.Key}={one.Value}"));

    JsonNode[] Events(string? file, Action play)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup, DataFolder = folder });
        if (file != null)
            OutsideSettings.Set("AnalyticsFile", file);
        play();
        // The host is closed before its file is read.
        host.Close();
        return [.. Directory.GetFiles(folder, "*.jsonl").SelectMany(File.ReadAllLines).Select(line => JsonNode.Parse(line)!)];
    }
}
