using System.Diagnostics;
using System.Threading;

namespace Quorvane.Desktop;

/// <summary>
/// Decides how many logic frames the next picture stands for. On a display of about 60 pictures a second it is always one;
/// otherwise the clock decides. Where the display's own rhythm is missing or too slow, a timer takes its place.
/// </summary>
sealed class Pacer(SystemWindow window, bool hasDisplayRhythm)
{
    const double Frame = 1 / 60.0, Easy = 0.008, TooFast = 1 / 400.0, TooSlow = 1 / 55.0;
    const int MostFrames = 4, Trial = 90;

    double shown = Now, due = Now;
    double interval = Frame, work;
    int odd;
    bool timed = !hasDisplayRhythm, focused = true;

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    bool InStep => !timed && interval is > 1 / 61.0 and < 1 / 59.0;

    public int FramesDue()
    {
        if (timed)
            WaitUntil(due);
        var now = Now;
        if (InStep)
        {
            due = now + Frame;
            return 1;
        }
        if (now < due)
            return 0;
        var frames = (int)((now - due) / Frame) + 1;
        due += frames * Frame;
        if (frames <= MostFrames)
            return frames;
        due = now + Frame;
        return MostFrames;
    }

    /// <summary>The picture is ready; what follows is waiting for the display.</summary>
    public void Worked() => work += (Now - shown - work) * 0.05;

    public void Shown()
    {
        var now = Now;
        interval += (Math.Min(now - shown, 0.1) - interval) * 0.05;
        shown = now;
        if (hasDisplayRhythm)
            Judge();
    }

    // A hidden window says nothing about the display, so after each return it is tried anew.
    void Judge()
    {
        var before = focused;
        focused = window.HasFocus;
        if (focused && !before)
            Follow(true);
        if (timed || !focused)
            return;
        odd = interval < TooFast || interval > TooSlow && work < Easy ? odd + 1 : 0;
        if (odd >= Trial)
            Follow(false);
    }

    void Follow(bool display)
    {
        (timed, odd, interval, due) = (!display, 0, Frame, Now);
        window.FollowDisplay = display;
    }

    // Sleeping is not exact, so the last stretch is spent awake.
    static void WaitUntil(double time)
    {
        while (time - Now > 0.002)
            Thread.Sleep(1);
        while (Now < time)
            Thread.SpinWait(50);
    }
}
