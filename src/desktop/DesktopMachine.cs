using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>The machine's own services, for the game.</summary>
sealed unsafe class DesktopMachine : Machine
{
    const ushort Strength = ushort.MaxValue / 2;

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

    public override bool CanRumble => SDL_HasGamepad();

    public override void Rumble(int milliseconds)
    {
        int count;
        var pads = SDL_GetGamepads(&count);
        for (var i = 0; i < count; i++)
            SDL_RumbleGamepad(SDL_GetGamepadFromID(pads[i]), Strength, Strength, (uint)milliseconds);
        SDL_free(pads);
    }
}
