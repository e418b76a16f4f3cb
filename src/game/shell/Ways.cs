using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Shell;

/// <summary>Closes and opens the ways from one screen to another.</summary>
public static class Ways
{
    /// <summary>Closes a button: it turns grey and gets a padlock, and a press says why.</summary>
    /// <param name="reason">A text, or the key of one.</param>
    public static void Lock(this ButtonEvents button, string reason, Vector2? place = null)
    {
        if (App.Developer && GameDatas.unlock)
            return;
        var padlock = button.Get<Padlock>() ?? button.Add<Padlock>();
        padlock.Place = place ?? padlock.Place;
        padlock.Close(button, reason);
    }

    public static void Unlock(this ButtonEvents button) => button.Get<Padlock>()?.Open();

    /// <summary>Whether a press on the button only says why it is closed.</summary>
    public static bool IsLocked(this ButtonEvents button) => button.Get<Padlock>() is { IsClosed: true };
}
