using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>One mouse button, with the quick clicks that came and went between two pictures.</summary>
sealed class ButtonReader(MouseButton button, Func<int> presses)
{
    const int Rest = 30;

    int told, upFor;
    bool down;

    /// <summary>Whether it is down in this frame; each press is down for at least one.</summary>
    public bool Read(bool inWindow)
    {
        var held = Raylib.IsMouseButtonDown(button) || Raylib.IsMouseButtonPressed(button);
        var missed = inWindow && presses() > told;
        var now = held || missed && !down;
        if (now && !down)
            told++;
        upFor = now ? 0 : upFor + 1;
        // The count may come a little later than the button itself, so both are only made equal after a while.
        if (!inWindow || upFor > Rest)
            told = presses();
        return down = now;
    }
}
