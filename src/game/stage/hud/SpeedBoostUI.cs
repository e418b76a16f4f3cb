/*
 * Shows the share of a boost that is left, through a routine on the bar that advances once a
 * frame.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>A bar that runs down during a speed boost.</summary>
public sealed class SpeedBoostUI : Widget
{
    Bar bar = null!;

    public void Action(float time)
    {
        bar.SetActive(true);
        bar.StartRoutine(Count(time));
    }

    protected override void Layout()
    {
        bar = Object.Bar(0, 0, 4, 0.34f, Palette.Cyan);
        bar.Object.Icon(-2.2f, 0, "menu/speed", 0.6f);
        bar.SetActive(false);
    }

    IEnumerable<Wait> Count(float time)
    {
        // After 1 of 4 seconds the bar stands at 0.75. A time of 0 skips the loop and its
        // division.
        for (var t = 0f; t < time;)
        {
            t += Time.Delta;
            bar.Value = 1 - t / time;
            yield return Wait.Frame;
        }
        bar.SetActive(false);
    }
}
