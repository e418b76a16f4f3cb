/*
 * Feeds the host scripted input or made-up Devices frame by frame and reads back what Input tells
 * the game. Press builds the state of one frame with the given keys down, so a key counts as
 * released as soon as a frame runs without it. Input is static, so a test makes its Host before it
 * touches it.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class InputTests
{
    static Devices Press(params Key[] keys)
    {
        var devices = new Devices();
        foreach (var key in keys)
            devices.Keys.Set(key, true);
        return devices;
    }

    [Fact]
    public void A_script_keeps_its_finger_and_keys_down_after_its_last_line()
    {
        var host = new Host(new HostOptions { InputScript = ["3 down 0 0", "4 move 2 0 10", "5 hold Q", "5 hold 1"] });
        host.Frame();
        host.Frame();
        Assert.False(Input.PointerHeld);
        host.Frame();
        Assert.True(Input.PointerDown);
        for (var i = 0; i < 30; i++)
            host.Frame();
        Assert.True(Input.PointerHeld && Input.Held(Key.Q) && Input.Held(Key.D1));
        // Script places are scene units from the middle of the screen, and 19.2 units fill its
        // height.
        Assert.Equal(Screen.Width / 2f + 2 * Screen.Height / 19.2f, Input.Pointer.X, 1);
    }

    [Fact]
    public void Keys_of_a_text_entry_never_reach_the_game()
    {
        var host = new Host(new HostOptions());
        var entry = Input.BeginText("No", 3);
        host.Frame(Press(Key.V) with { Typed = "va" });
        // The entry takes three letters at most, so only the v of "va" fits.
        Assert.Equal(("Nov", false), (entry.Text, Input.Held(Key.V)));
        host.Frame(Press(Key.Escape));
        host.Frame(Press(Key.Escape));
        // The Escape that cancels the entry stays hidden while it is held. The empty frame below
        // releases it, and only then does a new press count.
        Assert.Equal((TextEntryState.Cancelled, false), (entry.State, Input.Held(Key.Escape)));
        host.Frame();
        host.Frame(Press(Key.Escape));
        Assert.True(Input.Down(Key.Escape));

        entry = Input.BeginText("", 3);
        entry.Cancel();
        host.Frame(Press(Key.Enter) with { Typed = "x" });
        Assert.Equal((TextEntryState.Cancelled, "", true), (entry.State, entry.Text, Input.Down(Key.Enter)));
    }

    [Fact]
    public void Backspace_takes_its_turn_among_the_letters_of_a_frame()
    {
        var host = new Host(new HostOptions());
        var entry = Input.BeginText("tieng", 9);
        host.Frame(new Devices { Typed = "\b\b\bxyz" });
        // Taken in turn, three backspaces cut "tieng" to "ti" before "xyz" is added; letters first
        // would end in "tieng" again.
        Assert.Equal("tixyz", entry.Text);
    }

    [Fact]
    public void Losing_the_focus_tears_fingers_away_and_lets_keys_go()
    {
        var host = new Host(new HostOptions());
        host.Frame(Press(Key.Q) with { Left = true, Right = true });
        Assert.Equal(2, Input.Touches.Length);
        host.Frame(Press(Key.Q) with { Left = true, Right = true, NoFocus = true });
        Assert.Equal((TouchPhase.Cancelled, TouchPhase.Cancelled), (Input.Touches[0].Phase, Input.Touches[1].Phase));
        // PointerUp must be false too, since a finger torn away is not one that was lifted.
        Assert.False(Input.PointerHeld || Input.PointerUp || Input.Held(Key.Q));
        host.Frame();
        Assert.Equal(0, Input.Touches.Length);
    }
}
