using Quorvane.Core;

namespace Quorvane;

/// <summary>Takes the game from the command line's wishes to its first scene.</summary>
public static class Launch
{
    const string FirstScene = "Intro";

    /// <summary>One line about a wish that can't be met, else null. Asked once the game is set up.</summary>
    public static string? Begin(RunOptions options)
    {
        if (NotYet(options) is { } option) return $"{option} is not supported yet";
        var scene = options.Gallery != null ? GalleryScene.Name : options.Scene ?? (Scenes.Find(FirstScene) >= 0 ? FirstScene : DemoScene.Name);
        var index = Scenes.Find(scene);
        if (index < 0) return $"There is no scene \"{scene}\"; there are {string.Join(", ", Scenes.Names)}";
        if (options.Gallery is { Length: > 0 } shown && !GalleryScene.Choose(shown)) return $"There is nothing called \"{shown}\" to show; --gallery alone lists all names";
        Scenes.Load(index);
        return null;
    }

    /// <summary>Whether the run has come to "victory", "defeat", "results" or "home".</summary>
    public static bool Reached(string what) => false;

    static string? NotYet(RunOptions options) => options switch
    {
        { Preset: not null } => "--preset",
        { Board: not null } => "--board",
        { Stage: not null } => "--stage",
        { Mode: not null } => "--mode",
        { Boss: not null } => "--boss",
        { Challenge: not null } => "--challenge",
        { Survival: true } => "--survival",
        { Pilot: true } => "--pilot",
        { Invincible: true } => "--invincible",
        { Until: not null } => "--until",
        _ => null,
    };
}
