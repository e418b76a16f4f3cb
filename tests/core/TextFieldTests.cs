/*
 * Checks keyboard focus, editing and submitting in two text fields, and the cleaning of text
 * written by others. Begin places the fields one above the other with a cap of 9 characters and
 * sends their submits and escapes to heard.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class TextFieldTests
{
    readonly List<string> heard = [];
    TextField upper = null!, lower = null!;

    [Fact]
    public void A_press_puts_the_caret_and_pasting_stops_at_the_cap()
    {
        var host = Begin("10 tap 0 2", "20 type va", "30 tap -2.8 2", "40 hold Control", "41 key V", "50 release Control", "60 key Enter");
        App.Clipboard = "No\nt all of this fits";
        host.Run(70);
        // The caret stands before "va", so 7 places are left; the line break is dropped and "Not
        // all" fills them.
        Assert.Equal(["Not allva"], heard);
        Assert.False(upper.HasFocus);
    }

    [Fact]
    public void Another_field_takes_the_keyboard_silently_and_a_hidden_one_gives_it_back()
    {
        var host = Begin("10 tap 0 2", "20 type one", "30 tap 0 0", "40 type two", "50 key Escape", "60 tap 0 0", "80 hold Q");
        host.Run(70);
        lower.SetActive(false);
        host.Run(20);
        Assert.Equal(("one", "two"), (upper.Text, lower.Text));
        // One entry shows that upper lost the keyboard without a submit or an escape of its own.
        Assert.Equal(["escape"], heard);
        Assert.True(Input.Held(Key.Q));
    }

    /// <summary>
    /// A zero-width space after the bracket breaks a tag without showing. The cap counts the text
    /// alone: 21 characters become 20 plus the two dots.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData("hi\n<sprite=12>", "hi <sprite=12>")]
    [InlineData("<size=99><sprite=1>", "<\u200Bsize=99><\u200Bsprite=1>")]
    [InlineData("twenty-one characters", "twenty-one character..")]
    public void What_others_wrote_is_one_short_line_without_tags(string? written, string drawn) => Assert.Equal(drawn, ForeignText.Safe(written, 20, ".."));

    Host Begin(params string[] script) => Scene.Begin(() =>
    {
        var root = new SceneObject("Root") { Layer = Layer.UI };
        (upper, lower) = (root.TextField(0, 2, 6, 1, "", 9), root.TextField(0, 0, 6, 1, "", 9));
        upper.onSubmit = lower.onSubmit = heard.Add;
        upper.onEscape = lower.onEscape = () => heard.Add("escape");
    }, script);
}
