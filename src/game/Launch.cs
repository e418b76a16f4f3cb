/*
 * Checks the command line's wishes one after the other, hands them to the parts of the game that
 * fulfil them, and loads the first scene. Begin returns at the first wish that can't be met,
 * before any scene loads, though earlier wishes have taken effect by then. Most choices are left
 * in static fields of other classes, such as the wanted board, so they must be set before the
 * load. Reached later tells from the run's figures and the current board whether the run has got
 * as far as asked.
 */
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Pilot;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane;

/// <summary>Takes the game from the command line's wishes to its first scene.</summary>
public static class Launch
{
    const string FirstScene = "Menu";

    /// <summary>Whether nothing hurts the ship.</summary>
    public static bool Invincible { get; private set; }

    /// <summary>One line about a wish that can't be met, else null. Asked once the game is set up.</summary>
    public static string? Begin(RunOptions options)
    {
        // The profile comes first, since what it unlocks decides whether Versus is open below.
        if (options.Preset is { } preset && !Presets.Apply(preset))
            return $"There is no profile \"{preset}\"; there are {string.Join(", ", Presets.Names)}";
        if (FindWrongNumber(options) is { } problem)
            return problem;
        if (options.Language is { } wanted)
        {
            // The search and the message use the same filtered list, so a language that is not
            // offered is refused like an unknown one.
            var offered = Languages.All.Select(one => one.Language).Where(LanguageManager.IsOffered).ToList();
            var found = offered.FindIndex(one => wanted.Equals(one.ToString(), StringComparison.OrdinalIgnoreCase));
            if (found < 0)
                return $"There is no language \"{wanted}\"; there are {string.Join(", ", offered)}";
            LanguageManager.UseForThisRun(offered[found]);
        }
        if (Online.OnlineServer.Choose(options.Server, options.Live) is { } wrongServer)
            return wrongServer;
        if (options.Versus is { } size)
        {
            // Refused before anything is stored for the home screen.
            if (!Board_Home.IsVersusOpen)
                return $"Versus opens when stage {Board_Home.stageUnlockPVP} is cleared; try it with --preset stage16";
            Board_Home.wantedVersus = size;
            Home_Loader.wantedBoard = BoardID.BoardHome;
        }
        // Also set when false, so that a value from an earlier call does not last.
        Invincible = options.Invincible;
        if (options.Pilot)
            AutoPilot.Begin(options.Until == "home", options.Versus);

        // A screen can only be shown in its own scene.
        if (options.Gallery is { Length: > 0 } name && Enum.TryParse<BoardID>(name, true, out _) && !int.TryParse(name, out _))
            options = options with { Gallery = null, Board = name };
        // PrepareRun does more than answer: it stores the chosen battle, and a gallery skips it. A
        // named battle goes before Versus, which starts from "Home".
        var battle = options.Gallery != null ? null : PrepareRun(options) ? "Game" : options.Versus != null ? "Home" : null;
        // Once a battle or Versus is chosen, only screens of the battle scene can be named.
        var screens = BoardList.All.Where(one => battle == null || one.Scene == LoadingManager.Scene.Game).ToList();
        // Without a wanted screen the comparison is with null, which matches none.
        var screen = screens.Find(one => one.Id.ToString().Equals(options.Board, StringComparison.OrdinalIgnoreCase));
        if (options.Board is { } missing && screen == null)
            return $"There is no screen \"{missing}\"{(battle != null ? " in a battle" : "")}; there are {string.Join(", ", screens.Select(one => one.Id))}";
        if (screen?.Scene == LoadingManager.Scene.Home)
            Home_Loader.wantedBoard = screen.Id;
        else if (screen?.Scene == LoadingManager.Scene.Game)
            GP_Manager.wantedBoard = screen.Id;
        // The first that is there wins: gallery, battle, the scene of the wanted screen, the named
        // scene, then the menu.
        var scene = options.Gallery != null ? GalleryScene.Name : battle ?? screen?.Scene.ToString() ?? options.Scene ?? FirstScene;
        var index = Scenes.Find(scene);
        if (index < 0)
            return $"There is no scene \"{scene}\"; there are {string.Join(", ", Scenes.Names)}";
        if (options.Gallery is { Length: > 0 } shown && !GalleryScene.Choose(shown))
            return $"There is nothing called \"{shown}\" to show; --gallery alone lists all names";
        // A run that nobody watches has nobody to answer a notice.
        if (Store.Problem is { } damage && Host.HasPicture && !options.Pilot)
            StartNotice.TellDamage(damage, () => Scenes.Load(index));
        else
            Scenes.Load(index);
        // Null means that no wish was refused. After a notice of damage the scene is loaded by the
        // callback, perhaps later than this.
        return null;
    }

    static string? FindWrongNumber(RunOptions options)
    {
        // Each limit is a count, so the highest stage index gets 1 added. Only the first problem
        // is told.
        return Check("stage", options.Stage, Stage_Datas.MAX_STAGE_INDEX + 1) ?? Check("mode", options.Mode, StageModes.Count)
            ?? Check("boss", options.Boss, Board_SelectBoss.Bosses) ?? Check("challenge", options.Challenge, Board_Challange.NumberChallanges);

        // A comparison with null is false, so a number that was not given needs the second test.
        // With a count of 8, 7 passes and 8 is told that they go from 0 to 7.
        static string? Check(string what, int? number, int count) =>
            number < count || number == null ? null : $"There is no {what} {number}; they go from 0 to {count - 1}";
    }

    /// <summary>Whether the run has come to "victory", "defeat", "results" or "home".</summary>
    public static bool Reached(string what) => what switch
    {
        "results" => RunFigures.Current.Ranked || RunFigures.Current.Decided && Scenes.Index != (int)LoadingManager.Scene.Game,
        "home" => BoardManager.currentBoard == BoardID.BoardHome,
        _ => RunFigures.Current.Decided && RunFigures.Current.Outcome == what,
    };

    /// <summary>Chooses the battle that the options name; false when they name none.</summary>
    static bool PrepareRun(RunOptions options)
    {
        // The first match wins: a boss named together with a stage is a boss fight, and a mode
        // alone is a normal battle on stage 0.
        PlayMode? mode = options switch
        {
            { Boss: not null } => PlayMode.FightBoss,
            { Challenge: not null } => PlayMode.Challange,
            { Survival: true } => PlayMode.Survival,
            { Stage: not null } or { Mode: not null } => PlayMode.Normal,
            _ => null,
        };
        if (mode is not { } chosen)
            return false;
        RunLobby.Prepare(chosen, options.Boss ?? 0);
        // What was not named becomes 0, in every kind of battle, so no choice from an earlier call
        // stays behind.
        GameMode.indexChallange = options.Challenge ?? 0;
        (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent) = (options.Stage ?? 0, options.Mode ?? 0);
        return true;
    }

    [ProcessReset]
    static void ResetStatics() => Invincible = false;
}
