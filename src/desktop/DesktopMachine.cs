using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>The machine's own services, for the game.</summary>
sealed class DesktopMachine : Machine
{
    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    // The game has checked that it is a web or mail address.
    public override void OpenLink(string link)
    {
        if (!SDL_OpenURL(link))
            Log.Warning($"The link could not be opened: {SDL_GetError()}");
    }
}
