/*
 * Drives lists and a carousel with scripted touches and compares how far their content has moved.
 * Begin builds a vertical list in a fresh scene and leaves its view in a static field, which
 * Scrolled reads; the carousel test builds a strip and sets the same field itself. Item presses
 * land in the static clicks, which Begin empties first. The tests then run frames past the
 * scripted moments and check position, clicks or centred steps.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class ScrollViewTests
{
    const float Window = 8, Row = 1;

    static readonly List<int> clicks = [];
    static ScrollView view = null!;

    sealed class Item : Widget
    {
        /// <summary>
        /// The sibling index identifies the row: the window spans 4 to -4, so a tap at 3.5 hits row
        /// 0 and one at 2.5 hits row 1.
        /// </summary>
        protected override void Layout() => Object.Pressable(4, 0.9f, () => clicks.Add(Object.SiblingIndex));
    }

    static Host Begin(int items, params string[] script)
    {
        clicks.Clear();
        return Scene.Begin(() =>
        {
            var root = new SceneObject("Root") { Layer = Layer.UI };
            var grid = root.List(0, 0, 4, Window, Row);
            grid.Show<Item>(items, (_, _) => { });
            view = grid.view!;
        }, script);
    }

    /// <summary>
    /// Zero at the start of the list, growing as the content moves up; negative while it is pulled
    /// down past its start.
    /// </summary>
    static float Scrolled => view.viewPort.LocalPosition.Y - view.GetTop();

    [Fact]
    public void A_tap_reaches_the_item_and_moves_nothing()
    {
        Begin(20, "5 tap 0 3.5", "20 tap 0 2.5").Run(40);
        Assert.Equal([0, 1], clicks);
        Assert.Equal(0, Scrolled);
    }

    [Fact]
    public void The_content_follows_the_finger_glides_on_and_presses_nothing()
    {
        var host = Begin(20, "5 down 0 -2", "6 move 0 2 8", "14 up");
        host.Run(13);
        var followed = Scrolled;
        // The finger travels 4 units, and the range leaves room for a small loss before the drag
        // takes hold.
        Assert.InRange(followed, 3, 4.1f);
        host.Run(60);
        Assert.True(Scrolled > followed + 1, $"{Scrolled}");
        Assert.Empty(clicks);
    }

    [Theory]
    [InlineData(20, 0, "a pull at the start springs back")]
    [InlineData(3, 0, "a list that fits its window stays where it begins")]
    public void Ends_pull_back(int items, float rest, string rule)
    {
        var host = Begin(items, "5 down 0 0", "6 move 0 -3 5", "30 up");
        host.Run(20);
        // Measured while the finger still holds the list beyond its start; the return is checked
        // after the release.
        Assert.True(Scrolled < -2, rule);
        host.Run(90);
        Assert.Equal(rest, Scrolled, 0.01f);
    }

    [Fact]
    public void A_list_stopped_beyond_its_end_or_cut_short_still_comes_back()
    {
        // The tap at 27 lands while the list is on its way back after the release at 25, and must
        // not leave it stranded.
        var host = Begin(20, "5 down 0 1.5", "6 move 0 -4 10", "25 up", "27 tap 0 0");
        host.Run(120);
        Assert.Equal(0, Scrolled, 0.01f);
        view.SetPosition(new Vector3(0, 500, 0));
        // Showing 10 rows instead of 20 puts the end at 10 - 8 = 2, so a list resting at 12 has to
        // come back by itself.
        view.Object.GetInChildren<ItemGrid>()!.Show<Item>(10, (_, _) => { });
        host.Run(90);
        Assert.Equal(10 * Row - Window, Scrolled, 0.01f);
    }

    /// <summary>
    /// With steps of 4, a slow drag of 1.5 falls back and one of 3 goes on to step 1. The quick
    /// drag of 4.4 in 4 frames passes step 1 and is carried on to step 2, so both are reported.
    /// With a popup showing, the same flick does nothing.
    /// </summary>
    [Theory]
    [InlineData(-1.5f, 20, false, new int[0])]
    [InlineData(-3, 20, false, new[] { 1 })]
    [InlineData(-4.4f, 4, false, new[] { 1, 2 })]
    [InlineData(-4.4f, 4, true, new int[0])]
    public void A_carousel_settles_on_the_nearest_step_or_is_flicked_one_further(float way, int frames, bool popupShown, int[] centred)
    {
        var heard = new List<int>();
        var host = Scene.Begin(() =>
        {
            var grid = new SceneObject("Root") { Layer = Layer.UI }.Strip(0, 0, 4, 1, 4);
            grid.Show<Item>(4, (_, _) => { });
            view = grid.view!;
            (view.fixedStep, view.distanceStep, view.onCenter) = (true, 4, heard.Add);
            view.Add<ConditionScrollView>().allPopup = popupShown ? [new SceneObject("Popup")] : [];
        }, "5 down 0 0", $"6 move {way} 0 {frames}", $"{6 + frames} up");
        host.Run(200);
        Assert.Equal(centred, heard);
        Assert.Equal(-4 * centred.Length, view.viewPort.LocalPosition.X - view.GetLeft(), 0.01f);
        // Index 9 of four items ends at the last one, 3, and this works even in the case where a
        // popup keeps the finger out.
        view.MoveToIndex(9);
        host.Run(200);
        Assert.Equal(3, heard[^1]);
        Assert.Throws<ArgumentOutOfRangeException>(() => view.distanceStep = 0);
    }

    [Fact]
    public void The_wheel_turns_the_list_under_the_pointer_only()
    {
        Begin(20, "5 move 0 0", "6 wheel -3", "60 move 4 0", "61 wheel -3").Run(120);
        // Three notches move 4.8 units, 1.6 per notch; the second turn happens at x = 4, outside
        // the list that reaches from -2 to 2, and adds nothing.
        Assert.Equal(4.8f, Scrolled, 0.01f);
    }

    [Fact]
    public void A_list_left_alone_drifts_faster_and_faster_and_a_press_halts_it()
    {
        // The tap falls beside the list, and still has to stop the drift.
        var host = Begin(20, "185 tap 4 0");
        view.Add<ScrollView_AutoScroll>();
        host.Run(58);
        Assert.Equal(0, Scrolled);
        host.Run(180);
        Assert.Equal(1.55f, Scrolled, 0.1f);
    }

    [Fact]
    public void Places_beyond_the_end_lead_to_the_end()
    {
        var host = Begin(20);
        view.SetPosition(new Vector3(0, 500, 0));
        Assert.Equal(20 * Row - Window, Scrolled, 0.001f);
        view.SetToStart();
        // Row 12 ends 13 units down, so bringing its lower edge to the bottom of the window takes
        // a scroll of 13 - 8 = 5.
        view.Reveal(view.Object.GetInChildren<ItemGrid>()!.Object.Child(12), Row / 2);
        host.Run(60);
        Assert.Equal(13 * Row - Window, Scrolled, 0.02f);
    }

    [Fact]
    public void A_list_that_is_switched_off_lets_go_of_the_finger()
    {
        var host = Begin(20, "30 down 0 -2", "31 move 0 2 8", "50 move 0 3.5 8", "70 up");
        host.Run(48);
        var scrolled = Scrolled;
        // The finger is still down here and moves on from frame 50, yet the list must stay within
        // 0.1 of where it was.
        view.EnableScrollView = false;
        host.Run(60);
        Assert.True(scrolled > 3);
        Assert.Equal(scrolled, Scrolled, 0.1f);
    }

    [Fact]
    public void What_lies_in_front_keeps_the_finger_away()
    {
        var host = Begin(20, "30 down 0 -2", "31 move 0 2 8", "39 up");
        Popup_Notices.Shared.SetPopup("header", "text", null);
        host.Run(80);
        Assert.Equal(0, Scrolled);
    }
}
