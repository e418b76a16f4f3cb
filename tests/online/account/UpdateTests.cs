/*
 * Checks what the title screen makes of the remote configuration: which of the start, later and
 * update buttons can be pressed, and how often the configuration is asked for. Two tests prepare
 * the service before ShowTitle loads the menu; the third runs ConfigFetch alone. Dispose closes
 * the service before it reads the log, so a warning logged while closing fails the test too.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Tests.Online;

/// <summary>The remote configuration, and what the title makes of it.</summary>
[Collection("Host")]
public sealed class UpdateTests : IDisposable
{
    const string Link = "https://example.org/update", Checks = "COUNT_CHECK_UPDATE";

    readonly Person person = new();
    readonly TestService service = new();

    public void Dispose()
    {
        service.Dispose();
        Assert.Empty(Log.Errors.Concat(Log.Warnings));
    }

    /// <summary>
    /// The rows treat 39 as the running version: a latest of 39 asks nothing, and odd entries such
    /// as "x" or "1.5" do not keep 39 from matching. "-1" matches too, and without a usable link
    /// even a required update leaves only the later button.
    /// </summary>
    [Theory]
    [InlineData(39, "-1", "-1", 3, Link, "start")]
    [InlineData(40, "38,40", "", 3, Link, "start")]
    [InlineData(40, "", "-1", 2, Link, "start update")]
    [InlineData(40, "39", "", 4, Link, "start update")]
    [InlineData(40, "38,40", "x,,39", 3, Link, "later update")]
    [InlineData(40, "1.5, 39", "-1", 6, Link, "update")]
    [InlineData(40, "-1", null, 3, "", "later")]
    [InlineData(40, "-1", null, 3, "no link", "later")]
    public void A_listed_version_is_asked_at_every_third_start(int latest, string required, string? reminded, int check, string link, string offered)
    {
        service.Operator.Set("GameConfig",
            new ConfigStruct { LastestVersionCode = latest, AllVersionsAreRequiredToUpdate = required, AllVersionsAreRemindedToUpdate = reminded });
        OutsideSettings.Set(nameof(GameHyperlinks.LinkRateUs), link);
        // Loading the title counts one start, so a row's 3 is stored as 2.
        Store.Set(Checks, check - 1);
        ShowTitle();
        Assert.Equal(offered, string.Join(' ', ((string[])["start", "later", "update"]).Where(button => Person.CanPress("txt_" + button))));
        person.Strike(Key.Escape).Wait(100);
        Assert.Equal(offered != "update", Person.CanPress("txt_start"));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("""{"LastestVersionCode":"new"}""")]
    public void The_title_goes_on_without_a_configuration_and_checks_once_a_process(string? answer)
    {
        service.Link.Spoil = (_, _, _) => answer == null ? Answer.Refused(Refusal.Unavailable) : Answer.Done(answer);
        ShowTitle();
        Assert.True(Person.CanPress("txt_start"));
        ShowTitle();
        Assert.Equal((true, true, 1), (Person.CanPress("txt_start"), GameConfig.isEmpty, Store.GetInt(Checks)));
    }

    [Fact]
    public void A_screen_asks_ever_more_rarely_until_it_has_an_answer()
    {
        var asked = new List<float>();
        service.Link.Spoil = (_, _, _) =>
        {
            asked.Add(Time.Real);
            return asked.Count < 8 ? Answer.Refused(Refusal.Unavailable) : Answer.Done("""{"BackupAvailable":2,"RestoreAvailable":1}""");
        };
        new SceneObject("Screen").Add<ConfigFetch>();
        person.Wait(60 * 60);
        // This rounds each gap to the nearest half second, so 0.52 counts as 0.5. Eight requests
        // leave seven gaps, which double up to ten seconds.
        Assert.Equal([0.5, 1, 2, 4, 8, 10, 10], asked.Zip(asked.Skip(1), (one, next) => Math.Round(2 * (next - one)) / 2));
        Assert.Equal((false, true), (GameConfig.backupAvailable, GameConfig.restoreAvailable));
    }

    void ShowTitle()
    {
        Scenes.Load((int)LoadingManager.Scene.Menu);
        person.Wait(200);
    }
}
