/*
 * Checks rounding, dragging and tapping of a slider whose track is centred on x = 1 and 6 units
 * wide. Begin puts it in a fresh scene and collects in heard the values it reports.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class SliderTests
{
    static readonly List<float> heard = [];
    static Slider slider = null!;

    static Host Begin(float maxValue, float step, params string[] script)
    {
        heard.Clear();
        return Scene.Begin(() => slider = new SceneObject("Root") { Layer = Layer.UI }.Slider(1, 2, 6, heard.Add, maxValue, step), script);
    }

    /// <summary>
    /// Halfway cases show the rule: with step 1, 0.5 goes to 0 and 1.5 goes to 2.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0.5f, 0)]
    [InlineData(2, 1, 1.5f, 2)]
    [InlineData(1, 0.1f, 0.57f, 0.6f)]
    public void Values_go_to_the_nearest_step_halves_to_the_even_one(float maxValue, float step, float written, float kept)
    {
        Begin(maxValue, step);
        slider.Value = written;
        Assert.Equal(kept, slider.Value, 0.0001f);
        Assert.Equal([slider.Value], heard);
        // Show changes the slider without calling back, so heard keeps its single entry.
        slider.Show(0);
        Assert.Single(heard);
    }

    [Fact]
    public void The_handle_keeps_its_grip_and_ends_with_the_track()
    {
        // The middle of the handle runs from -1.64 to 3.64.
        var host = Begin(1, 0.1f, "5 down -1.5 2", "10 move 1.1 2 5", "25 move 9 2 5", "40 up");
        host.Run(20);
        // Gripped 0.14 right of its middle, the handle is centred on 0.96 when the finger is at
        // 1.1; that is 2.6 of 5.28 units, about 0.49, and rounds to 0.5.
        Assert.Equal(0.5f, slider.Value, 0.0001f);
        host.Run(40);
        Assert.Equal(1, slider.Value, 0.0001f);
    }

    [Fact]
    public void A_tap_on_the_track_brings_the_handle_there()
    {
        Begin(1, 1, "5 tap 3 2").Run(20);
        Assert.Equal(1, slider.Value);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    [InlineData(3)]
    public void A_tap_anywhere_on_a_switch_turns_it_over(float x)
    {
        var host = Begin(1, 1, $"5 tap {x} 2", $"30 tap {x} 2");
        host.Run(20);
        Assert.Equal(1, slider.Value);
        host.Run(40);
        Assert.Equal(0, slider.Value);
    }
}
