/*
 * Checks when a button turns touches into events, and how its size and touch area behave
 * meanwhile. Begin builds a button of 2 by 2 units whose events are written into a shared list,
 * and starts a scene with a script of input, where each entry begins with its frame. The tests run
 * past the last entry they need and then compare the list. The focus test feeds the devices by
 * hand instead, as it needs control over single frames.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class ButtonTests
{
    static readonly List<string> calls = [];
    static ButtonEvents button = null!;

    static Host Begin(Action<ButtonEvents>? setup, params string[] script)
    {
        calls.Clear();
        return Scene.Begin(() =>
        {
            var thing = new SceneObject("Thing") { Layer = Layer.UI };
            button = thing.Pressable(2, 2, () => calls.Add("click"));
            button.eventDown += () => calls.Add("down");
            button.eventMoved += () => calls.Add("moved");
            // The test's own setup comes last, so its handlers are added after those that write
            // the list.
            setup?.Invoke(button);
        }, script);
    }

    /// <summary>
    /// The button reaches 1 unit from its middle, so 4 is outside and 0.6 inside. Each press that
    /// began on it ends with "moved", after the click if there is one. With btnStatic off, even a
    /// move within the button costs the click.
    /// </summary>
    [Theory]
    [InlineData("click inside", "down click moved", true, "10 tap 0.5 0.5")]
    [InlineData("a press that leaves is no click, even if it comes back", "down moved", true, "10 down 0 0", "14 move 4 0", "18 move 0 0", "22 up")]
    [InlineData("moving about inside is allowed", "down click moved", true, "10 down 0 0", "14 move 0.6 0", "18 up")]
    [InlineData("unless the button is not static", "down moved", false, "10 down 0 0", "14 move 0.6 0", "18 up")]
    [InlineData("a press from outside is nothing", "", true, "10 down 4 0", "14 move 0 0", "18 up")]
    public void Presses(string rule, string expected, bool isStatic, params string[] script)
    {
        Begin(b => b.btnStatic = isStatic, script).Run(40);
        Assert.True(expected == string.Join(' ', calls), $"{rule}: {string.Join(' ', calls)}");
        Assert.Equal(Vector2.One, button.Scale);
        Assert.Equal(new Vector2(2, 2), button.Get<BoxCollider>()!.Size);
    }

    /// <summary>
    /// The first tap at frame 10 may put another button under the pointer. A second tap 10 frames
    /// later at the same spot is swallowed, but it counts if it is 0.5 units away or comes 25
    /// frames later. Where nothing was uncovered, both taps click.
    /// </summary>
    [Theory]
    [InlineData(false, "20 tap 0 0", "click click")]
    [InlineData(true, "20 tap 0 0", "click")]
    [InlineData(true, "20 tap 0.5 0", "click buy")]
    [InlineData(true, "35 tap 0 0", "click buy")]
    public void A_double_click_does_not_press_what_its_first_half_has_uncovered(bool uncovers, string second, string expected)
    {
        Begin(first =>
        {
            var next = new SceneObject("Next") { Layer = Layer.UI }.Pressable(2, 2, () => calls.Add("buy"));
            next.SetActive(false);
            first.eventClick += () =>
            {
                first.SetActive(!uncovers);
                next.SetActive(uncovers);
            };
        }, "10 tap 0 0", second).Run(50);
        Assert.Equal(expected, string.Join(' ', calls.FindAll(call => call is "click" or "buy")));
        // A button that hides itself in its click must still end the press, so the two counts have
        // to agree.
        Assert.Equal(calls.FindAll(call => call == "down").Count, calls.FindAll(call => call == "moved").Count);
    }

    [Fact]
    public void The_button_shrinks_in_the_frame_of_the_press_but_its_touch_area_stays()
    {
        // The press is at 0.95, close to the edge at 1. If the touch area shrank with the picture
        // to 0.85, the pointer would be outside it and the click would be lost.
        var host = Begin(null, "10 down 0.95 0", "30 up");
        host.RunUntil(() => calls.Count > 0, 20);
        Assert.True(button.Scale.X < 1);
        host.Run(5);
        Assert.Equal(0.85f, button.Scale.X, 0.0001f);
        Assert.Equal(2, button.Get<Collider>()!.Bounds.Size.X, 0.0001f);
        host.Run(30);
        Assert.Contains("click", calls);
    }

    [Fact]
    public void A_button_that_hides_itself_comes_back_in_its_own_size()
    {
        // Hiding in eventDown cuts the press short in the middle of the shrinking, which must not
        // leave the button small or let the release click.
        var host = Begin(b => b.eventDown += () => b.SetActive(false), "10 tap 0 0");
        host.Run(30);
        button.SetActive(true);
        Assert.Equal(Vector2.One, button.Scale);
        Assert.DoesNotContain("click", calls);
    }

    [Theory]
    [InlineData(TouchType.Single)]
    [InlineData(TouchType.Multiple)]
    public void A_press_that_is_torn_away_with_the_focus_is_no_click(TouchType type)
    {
        calls.Clear();
        var host = new Host(new HostOptions { Setup = Game.Setup });
        SceneParts.Add();
        button = new SceneObject("Thing") { Layer = Layer.UI }.Pressable(2, 2, () => calls.Add("click"));
        button.touchType = type;
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        for (var i = 0; i < 3; i++)
            host.Frame(new Devices { Pointer = middle, Left = true });
        // The mouse button is still down while the focus goes, so the release that follows belongs
        // to a press that no longer counts. The later press shows that the button isn't stuck.
        host.Frame(new Devices { Pointer = middle, Left = true, NoFocus = true });
        host.Run(10);
        Assert.Empty(calls);
        for (var i = 0; i < 3; i++)
            host.Frame(new Devices { Pointer = middle, Left = true });
        host.Frame(new Devices { Pointer = middle });
        Assert.Equal(["click"], calls);
    }

    [Fact]
    public void The_hand_shows_only_over_what_can_be_pressed()
    {
        var host = Begin(null, "5 tap 4 4", "20 tap 0 0", "40 tap 4 4");
        // The pointer stays where the second tap left it, over the button; the third entry isn't
        // reached.
        host.Run(30);
        Assert.True(Screen.OverButton);
        button.Enabled = false;
        host.Run(1);
        Assert.False(Screen.OverButton);
    }
}
