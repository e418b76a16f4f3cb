using Quorvane.Core;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Shell;

/// <summary>The screens at home as a player meets them: with the pointer, and through whatever lies in front.</summary>
sealed class Visit
{
    readonly Flight flight;

    public Visit(string board, Action? prepare = null, params string[] script)
    {
        flight = new Flight(new RunOptions { Preset = "veteran", Board = board }, script: script);
        prepare?.Invoke();
    }

    public Visit Run(int frames)
    {
        flight.Run(frames);
        return this;
    }

    public static bool Shows<T>() where T : Component => Scenes.First<T>() is { ActiveInTree: true };
}
