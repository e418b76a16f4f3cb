using System.Reflection;
using Quorvane.Core;

namespace Quorvane;

/// <summary>The way into the game for the program and the tests.</summary>
public static class Game
{
    static readonly List<Action> setups = [];

    /// <summary>Runs every method marked with <see cref="RegistersAttribute"/>: scenes, templates and gallery entries come from them.</summary>
    public static void Setup()
    {
        if (setups.Count == 0)
            foreach (var type in typeof(Game).Assembly.GetTypes())
                foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (method.IsDefined(typeof(RegistersAttribute)))
                        setups.Add(method.CreateDelegate<Action>());
        foreach (var setup in setups)
            setup();
    }
}
