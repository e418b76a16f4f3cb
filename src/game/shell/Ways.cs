using System.Linq;
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The ways from one screen to another: which are open, and what a closed one says.</summary>
public static class Ways
{
    /// <summary>Whether the game has that screen.</summary>
    public static bool Exist(BoardID id) => BoardList.All.Any(board => board.Id == id);

    /// <summary>Closes the button while the game doesn't have the screen it leads to.</summary>
    public static T LeadsTo<T>(this T button, BoardID id) where T : ButtonEvents
    {
        if (!Exist(id))
            button.Lock("txt_laterversion");
        return button;
    }

    /// <summary>Closes a button: it turns grey and gets a padlock, and a press says why.</summary>
    /// <param name="reason">A text, or the key of one.</param>
    public static Padlock Lock(this ButtonEvents button, string reason)
    {
        var padlock = button.Get<Padlock>() ?? button.Add<Padlock>();
        padlock.Close(button, reason);
        return padlock;
    }

    public static void Unlock(this ButtonEvents button) => button.Get<Padlock>()?.Open();
}
