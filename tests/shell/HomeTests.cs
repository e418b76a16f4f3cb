/*
 * Runs the home screen in a host with a veteran's profile and checks which popups, boards, labels
 * and links come up. Begin has to be called first: it creates the host, sets what is due, loads
 * the scene and waits for a board. After that, Open changes screens by posting an event, while
 * Press finds a button by its text key and touches it through the finger field, which the input
 * driver reads.
 */
using System.IO;
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Pilot;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Tests.Core;

namespace Quorvane.Tests.Shell;

[Collection("Host")]
public class HomeTests
{
    const string Link = "https://example.org/";

    /// <summary>
    /// Flags, so that several things can be due at once and their order tested; NoStore instead
    /// takes away the link that the rating needs.
    /// </summary>
    [Flags]
    public enum Due { Nothing = 0, Premium = 1, Special = 2, Idle = 4, Rating = 8, NoStore = 16 }

    /// <summary>
    /// Records links instead of opening them, so that a test can compare the list.
    /// </summary>
    sealed class Browser : Machine
    {
        public readonly List<string> Opened = [];

        public override void OpenLink(string link) => Opened.Add(link);
    }

    readonly Browser browser = new();
    Host host = null!;
    Vector2? finger;

    /// <summary>The veteran's home, where the hand points at the second drone.</summary>
    void Begin(Due due = Due.Nothing, Action? prepare = null, string? folder = null)
    {
        host = new Host(new HostOptions { Setup = Game.Setup, Machine = browser, DataFolder = folder, ClockStart = new DateTime(2025, 1, 1, 12, 0, 0) });
        // A null finger releases the button but leaves the pointer where it was, so a press ends
        // on the spot where it began.
        Input.Driver = (ref Devices devices) => (devices.Pointer, devices.Left) = (finger ?? Input.Pointer, finger != null);
        Presets.Apply("veteran");
        Shop_Gifts.CheckNewDay();
        GameDatas.IsCollectPremiumDailyGift = !due.HasFlag(Due.Premium);
        // The counts lie on either side of a condition: at 2 the special gift is due and at 3 it
        // is not, just as 12 asks for a rating below and 13 does not.
        Store.Set("OPEN_GAME", due.HasFlag(Due.Special) ? 2 : 3);
        Popup_Rate.mapPopRate = due.HasFlag(Due.Rating) ? 12 : 13;
        OutsideSettings.Set(nameof(GameHyperlinks.LinkRateUs), due.HasFlag(Due.NoStore) ? "" : Link + "store");
        // Eleven hours after noon it is 23:00: long enough for idle rewards, yet still the same
        // day.
        if (due.HasFlag(Due.Idle))
            App.ClockShift = TimeSpan.FromHours(11);
        // Runs after the settings above, so a test can override them, and before the scene loads
        // and reads them.
        prepare?.Invoke();
        Scenes.Load((int)LoadingManager.Scene.Home);
        Assert.True(host.RunUntil(() => BoardManager.currentBoard != BoardID.None, 400));
    }

    static List<T> Shown<T>() where T : class
    {
        var all = new List<T>();
        Scenes.All(all);
        return all;
    }

    /// <summary>
    /// Null when no label shows the text, which tests use to prove absence; among several, the last
    /// one found counts.
    /// </summary>
    static Label? Find(string key) => Shown<Label>().LastOrDefault(label => label.Text == LanguageManager.GetText(key));
    static void Open(BoardID id, LoadBoardMode mode = LoadBoardMode.Single) => EventDispatcher.Instance.PostEvent(EventID.OpenBoard, new BoardEvent(id, mode));

    void Press(string key)
    {
        // Lets the screen settle before the button is looked up, as its position is taken once. A
        // key that is not on screen ends in a null reference here.
        host.Run(70);
        finger = Camera.Main!.ToScreen(Find(key)!.GetInParents<ButtonEvents>()!.Position);
        host.Run(3);
        finger = null;
        host.Run(30);
    }

    /// <summary>
    /// The rows drop one reason after another, which proves the order: premium, special, idle,
    /// rating. Idle time opens a board instead of a popup.
    /// </summary>
    [Theory]
    [InlineData(Due.Premium | Due.Special | Due.Idle | Due.Rating, typeof(Popup_PremiumDailyRewards), BoardID.BoardHome)]
    [InlineData(Due.Special | Due.Idle | Due.Rating, typeof(Popup_SpecialGift), BoardID.BoardHome)]
    [InlineData(Due.Idle | Due.Rating, null, BoardID.BoardLogIn)]
    [InlineData(Due.Rating, typeof(Popup_Rate), BoardID.BoardHome)]
    [InlineData(Due.Rating | Due.NoStore, null, BoardID.BoardHome)]
    [InlineData(Due.Nothing, null, BoardID.BoardHome)]
    public void Home_shows_the_first_thing_that_is_due_wherever_the_hand_points(Due due, Type? popup, BoardID board)
    {
        Begin(due);
        host.Run(90);
        Assert.NotEmpty(Shown<GuidingHand>());
        // SingleOrDefault throws on two popups, so this also checks that they do not pile up.
        Assert.Equal((popup, board), (Shown<Popup>().SingleOrDefault()?.GetType(), BoardManager.currentBoard));
    }

    [Fact]
    public void A_screen_opened_within_the_second_calls_the_rating_off()
    {
        Begin(Due.Rating);
        // Thirty frames are too few for the rating to show, so the new screen comes first; the 90
        // after it would be enough.
        host.Run(30);
        Open(BoardID.BoardLogIn, LoadBoardMode.Additive);
        host.Run(90);
        Assert.Null(Popup.Top);
    }

    [Fact]
    public void A_save_that_fails_is_told_once()
    {
        var folder = Directory.CreateTempSubdirectory("profile").FullName;
        // A folder takes this name, so a save cannot write a file there.
        Directory.CreateDirectory(Path.Combine(folder, "profile.new"));
        Begin(folder: folder);
        // Waits in real time, up to ten seconds at one frame a try, because the failure is not
        // bound to a frame.
        Assert.True(System.Threading.SpinWait.SpinUntil(() => host.RunUntil(() => Find("txt_unsaved") != null, 1), 10_000));
        Press("txt_close");
        // Gives the profile something new to save; this second failure must stay silent.
        GameDatas.Coins += 1;
        host.Run(90);
        Assert.Null(Popup.Top);
    }

    [Fact]
    public void The_special_gift_comes_back_when_turned_down_and_pays_once()
    {
        Begin(Due.Special);
        var (coins, gems) = (GameDatas.Coins, GameDatas.Gems);
        Popup.Top!.Escape();
        host.Run(26);
        Assert.Equal((null, coins), (Popup.Top, GameDatas.Coins));
        // Leaving home and returning offers the gift again. Once claimed, the second round trip
        // must not add another 10000 coins and 300 gems.
        Open(BoardID.BoardSettings);
        Press("txt_back");
        Press("txt_claim");
        Open(BoardID.BoardSettings);
        Press("txt_back");
        Assert.Equal((null, coins + 10000, gems + 300), (Popup.Top, GameDatas.Coins, GameDatas.Gems));
        Assert.Equal($"{coins + 10000}", Scenes.First<WalletCounters>()!.coins.label.Text);
    }

    /// <summary>
    /// The question stood at 12: four stars move it five on, to 17, and five stars set -1.
    /// </summary>
    [Theory]
    [InlineData(4, 17, typeof(Popup_Support))]
    [InlineData(5, -1, typeof(Popup_ConfirmRate))]
    public void Five_stars_end_the_question_and_fewer_put_it_off(int stars, int askAt, Type next)
    {
        Begin(Due.Rating);
        host.Run(70);
        Assert.Null(Find("txt_ok"));
        ((Popup_Rate)Popup.Top!).SetRate(stars);
        Press("txt_ok");
        Assert.Equal((askAt, next), (Popup_Rate.mapPopRate, Popup.Top!.GetType()));
        Press(stars == 5 ? "txt_ok" : "txt_close");
        Assert.Equal(stars == 5 ? [Link + "store"] : [], browser.Opened);
    }

    [Fact]
    public void The_settings_offer_only_the_links_that_are_set()
    {
        Begin(Due.NoStore, () => OutsideSettings.Set(nameof(GameHyperlinks.LinkFacebookGroupAddress), Link + "group"));
        Press("txt_settings");
        Assert.All(["txt_rate", "txt_support", "txt_ourgames"], key => Assert.Null(Find(key)));
        Press("txt_community");
        Assert.Null(Find("txt_fanpage"));
        Press("txt_playergroup");
        Assert.Equal([Link + "group"], browser.Opened);
        Press("txt_close");
        Press("txt_about");
        Assert.IsType<Popup_About>(Popup.Top);
    }

    [Fact]
    public void Midnight_lights_the_dot_of_the_free_bundle_on_an_open_home()
    {
        Begin(prepare: () => (GameDatas.VipPoints, Board_Vip.IsGetVipFree) = (20, true));
        bool HasDot() => Find("txt_vip")!.Parent!.GetInChildren<Pulse>() != null;
        Assert.False(HasDot());
        // Noon plus twelve hours is midnight, passed without reloading the scene, so home itself
        // must notice the new day.
        App.ClockShift = TimeSpan.FromHours(12);
        host.Run(90);
        Assert.True(HasDot());
    }

    [Fact]
    public void The_menu_bar_shows_on_its_own_screens_and_the_lesson_at_three_visits()
    {
        Begin(prepare: () => GameDatas.countShowTutorial = 0);
        // Visits 0, 1 and 2 show the lesson and visit 3 does not, while the five menu buttons
        // return each time.
        for (var visit = 0; visit < 4; visit++)
        {
            Assert.Equal((visit < 3, 5), (Find("txt_home_tutorial") != null, Shown<Button_Menu>().Count));
            Open(BoardID.BoardSettings);
            Assert.Empty(Shown<Button_Menu>());
            Open(BoardID.BoardHome);
        }
    }
}
