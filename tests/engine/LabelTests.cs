/*
 * Measures and draws a single Label to pin down wrapping, markup and memory use. Width sets the
 * text and returns the preferred width, which needs no drawing. Tests of what is shown count quads
 * instead: one for a visible letter or icon, none for a space.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class LabelTests
{
    readonly Label label;
    readonly Host host = new(new HostOptions());

    public LabelTests()
    {
        new SceneObject("camera").Add<Camera>();
        label = new SceneObject("label").Add<Label>();
        label.Size = 10;
    }

    float Width(string text)
    {
        label.Text = text;
        return label.PreferredWidth;
    }

    [Fact]
    public void Texts_are_measured_without_a_window()
    {
        Assert.InRange(Width("Score"), 2, 3);
        Assert.InRange(label.PreferredHeight, 1.1f, 1.3f);
        var one = Width("one two");
        label.Size = 5;
        Assert.Equal(one / 2, label.PreferredWidth, 4);
        var height = label.PreferredHeight;
        label.WrapWidth = one / 3;
        // At size 5 the text is one / 2 wide, too much for one / 3, so its two words take a line
        // each.
        Assert.Equal(2 * height, label.PreferredHeight, 4);
        Assert.True(label.PreferredWidth < one / 3);
    }

    [Fact]
    public void A_word_that_is_too_long_shrinks_and_only_then_breaks()
    {
        var width = Width("Unbreakable");
        var height = label.PreferredHeight;
        label.WrapWidth = width * 0.9f;
        Assert.Equal(0.9f * height, label.PreferredHeight, 3);
        label.WrapWidth = width * 0.5f;
        // Shrinking stops at 0.8 of the size. The word is then still wider than half its first
        // width, so it breaks into two lines.
        Assert.Equal(2 * 0.8f * height, label.PreferredHeight, 3);
    }

    [Theory]
    [InlineData("a<color=#FF0000>b</color>c", "abc")]
    [InlineData("<COLOR=red>a<size=10>b</color>c</SIZE>", "abc")]
    [InlineData("a<\u200Bb>c", "a<b>c")]
    public void Known_tags_take_no_room(string text, string shown) => Assert.Equal(Width(shown), Width(text), 4);

    [Theory]
    [InlineData("<b>")]
    [InlineData("<color=nothing>")]
    [InlineData("<size=big>")]
    [InlineData("1 < 2 > 0")]
    public void Anything_else_is_shown_as_written(string text)
    {
        label.Text = text;
        Assert.Equal(text.Replace(" ", "").Length, host.Draw().Quads.Length);
    }

    [Fact]
    public void Names_of_other_people_bring_no_tags_but_the_given_icons()
    {
        var safe = Markup.Escape("<size=90>A<sprite=12><sprite=3>", 10, 15);
        label.Text = safe;
        Assert.Contains("<sprite=12>", safe);
        // Icon 12 lies within 10 to 15 and is drawn as one quad, while 3 does not and its tag is
        // shown letter by letter: 10 + 1 + 10.
        Assert.Equal("<size=90>A".Length + 1 + "<sprite=3>".Length, host.Draw().Quads.Length);
    }

    [Fact]
    public void A_running_number_costs_no_memory()
    {
        // These runs come before the measurement, so one-time costs such as compiling and growing
        // buffers don't count.
        for (var i = 0; i < 200; i++)
            Run(i);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 200; i < 300; i++)
            Run(i);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // The text is read only after the measurement, so reading it can't add to the count.
        Assert.Equal("299/300, 29.9%", label.Text);

        void Run(int number)
        {
            label.Set($"{number}/{300}, {number / 10f:0.0}%");
            host.Draw();
        }
    }
}
