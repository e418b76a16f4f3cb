/*
 * Scans Board's assembly once, when the list is first used, and pairs each BoardAttribute with a
 * delegate to Board.Make for its class; BoardManager picks the entries of its scene.
 */
using System.Reflection;

namespace Quorvane.Core;

/// <summary>All boards of the game, as their classes name themselves.</summary>
public static class BoardList
{
    public sealed record Entry(BoardID Id, LoadingManager.Scene Scene, string Name, Func<SceneObject> Builder);

    public static readonly IReadOnlyList<Entry> All = Find();

    static List<Entry> Find()
    {
        var found = new List<Entry>();
        // GetMethod throws if several methods match, so Board can declare only one public static
        // Make.
        var make = typeof(Board).GetMethod(nameof(Board.Make), BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)!;
        foreach (var type in typeof(Board).Assembly.GetTypes())
            foreach (var named in type.GetCustomAttributes<BoardAttribute>())
                found.Add(new Entry(named.Id, named.Scene, type.Name, make.MakeGenericMethod(type).CreateDelegate<Func<SceneObject>>()));
        return found;
    }
}
