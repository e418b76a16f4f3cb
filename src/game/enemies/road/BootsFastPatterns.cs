using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The patterns of coins, drawn with one letter a coin.</summary>
public static class BootsFastPatterns
{
    const float Step = 0.75f, Bottom = 10.5f;

    static readonly (int Seed, string Rows)[] all =
    [
        (3, """
            ...o...
            ..ooo..
            .ooooo.
            ooooooo
            ..ooo..
            ..ooo..
            ..ooo..
            ..ooo..
            """),
        (3, """
            o...o...o
            .o.o.o.o.
            ..o...o..
            .........
            o...o...o
            .o.o.o.o.
            ..o...o..
            .........
            o...o...o
            .o.o.o.o.
            ..o...o..
            """),
        (3, """
            .....oo
            ....oo.
            ...oo..
            ..oo...
            .oo....
            oo.....
            .oo....
            ..oo...
            ...oo..
            ....oo.
            .....oo
            ....oo.
            ...oo..
            ..oo...
            """),
        (2, """
            .oo...oo.
            oooo.oooo
            ooooooooo
            ooooooooo
            .ooooooo.
            ..ooooo..
            ...ooo...
            ....o....
            """),
        (2, """
            oo.....oo
            oo.....oo
            oo.....oo
            oo.....oo
            .........
            ...ooo...
            ...ooo...
            ...ooo...
            ...ooo...
            .........
            oo.....oo
            oo.....oo
            oo.....oo
            oo.....oo
            """),
        (1, """
            ...ooo...
            .oo...oo.
            o..o.o..o
            o.......o
            o.o...o.o
            o..ooo..o
            .oo...oo.
            ...ooo...
            """),
    ];

    [Registers]
    static void Register() => Templates.Add("Prefabs/SceneObjects/BootsFastSpawner", Build);

    static SceneObject Build()
    {
        var root = new SceneObject(nameof(BootsFastSpawner));
        foreach (var (seed, rows) in all)
        {
            var pattern = new SceneObject("pattern", root);
            pattern.Add<BootsFastSpawnBonus>().seed = seed;
            var lines = rows.Split('\n');
            for (var row = 0; row < lines.Length; row++)
                for (var column = 0; column < lines[row].Length; column++)
                    if (lines[row][column] == 'o')
                        new SceneObject("node", pattern)
                        {
                            LocalPosition = new Vector3((column - (lines[row].Length - 1) / 2f) * Step, Bottom + (lines.Length - 1 - row) * Step, GameLayer.layerItem),
                        }.Add<BootsFastNodeBonus>();
        }
        root.Add<BootsFastSpawner>();
        return root;
    }
}
