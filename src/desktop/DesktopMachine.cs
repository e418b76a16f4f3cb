using System.Diagnostics;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>The machine's own services, for the game.</summary>
sealed class DesktopMachine : Machine
{
    public override string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    // The game has checked that it is a web or mail address.
    public override void OpenLink(string link)
    {
        try
        {
            Process.Start(new ProcessStartInfo(link) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning($"The link could not be opened: {e.Message}");
        }
    }

    public override void Rumble(int milliseconds)
    {
        if (Raylib.IsGamepadAvailable(0))
            Raylib.SetGamepadVibration(0, 0.5f, 0.5f, milliseconds / 1000f);
    }
}
