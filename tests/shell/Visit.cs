using Quorvane.Core;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Shell;

/// <summary>The screens at home as a player meets them: with the pointer, and through whatever lies in front. Presses count from frame 200 on.</summary>
sealed class Visit
{
    readonly Flight flight;

    public Visit(string board, Action? prepare = null, params string[] script)
    {
        flight = new Flight(new RunOptions { Preset = "veteran", Board = board }, script: script);
        prepare?.Invoke();
    }

    public Visit Until(int frame)
    {
        flight.Run((int)(frame - Time.Frame));
        return this;
    }

    public static bool Shows<T>() where T : Component => Scenes.First<T>() is { ActiveInTree: true };

    /// <summary>The screens that are drawn.</summary>
    public static Type[] Boards()
    {
        var all = new List<Board>();
        Scenes.All(all);
        return [.. all.FindAll(board => board.ActiveInTree).ConvertAll(board => board.GetType())];
    }
}
