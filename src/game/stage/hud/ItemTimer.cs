/*
 * Counts down a span of game time and shows the rest as a ring. Run stores the end and the rate,
 * each frame derives the fill from them, and at the end the virtual End switches the object off. A
 * subclass can override End to start another run instead.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>A small ring that empties while something runs. It hides itself at the end.</summary>
public class ItemTimer : Widget
{
    public const float Size = 0.6f;

    Sprite icon = null!, ring = null!;
    float end, perSecond;

    public string Icon { set => icon.Show(value); }
    public bool IsRunning { get; private set; }

    /// <summary>The share of its time that is left.</summary>
    protected float Rest => (end - Time.Now) * perSecond;

    public void Run(float seconds)
    {
        IsRunning = true;
        end = Time.Now + seconds;
        // Turns seconds left into a share: with 8 seconds in all, 2 left give 2 * 0.125 = 0.25.
        perSecond = 1 / seconds;
        ring.Fill = 1;
        SetActive(true);
    }

    public override void OnFrame()
    {
        if (!Time.Reached(end))
            ring.Fill = Rest;
        else
            End();
    }

    protected virtual void End()
    {
        IsRunning = false;
        SetActive(false);
    }

    protected override void Layout()
    {
        Object.Picture(0, 0, "ui/timer", Size);
        icon = Object.Picture(0, 0, "items/70005", Size * 0.62f);
        ring = Object.Picture(0, 0, "ui/timer-ring", Size);
        (ring.FillMode, ring.FlipX, ring.Color) = (FillMode.Ring, true, Palette.Cyan);
        SetActive(false);
    }
}
