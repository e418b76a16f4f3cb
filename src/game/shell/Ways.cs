using System.Linq;
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The ways from one screen to another: which are open, and what a closed one says.</summary>
public static class Ways
{
    /// <summary>Whether the game has that screen.</summary>
    public static bool Exist(BoardID id) => BoardList.All.Any(board => board.Id == id);

    /// <summary>Closes the button while the game doesn't have the screen it leads to.</summary>
    /// <param name="place">Where the padlock hangs, seen from the middle of the button.</param>
    /// <param name="greys">Whether the closed button turns grey.</param>
    public static T LeadsTo<T>(this T button, BoardID id, Vector2? place = null, bool greys = true) where T : ButtonEvents
    {
        if (!Exist(id))
            button.Lock("txt_laterversion", place, greys);
        return button;
    }

    /// <summary>Closes a button: it turns grey and gets a padlock, and a press says why.</summary>
    /// <param name="reason">A text, or the key of one.</param>
    public static void Lock(this ButtonEvents button, string reason, Vector2? place = null, bool greys = true)
    {
        if (App.Developer && Data.GameDatas.unlock)
            return;
        var padlock = button.Get<Padlock>() ?? button.Add<Padlock>();
        (padlock.Place, padlock.Greys) = (place ?? padlock.Place, greys);
        padlock.Close(button, reason);
    }

    public static void Unlock(this ButtonEvents button) => button.Get<Padlock>()?.Open();

    /// <summary>Whether a press on the button only says why it is closed.</summary>
    public static bool IsLocked(this ButtonEvents button) => button.Get<Padlock>() is { IsClosed: true };
}
