using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The patterns of coins, drawn with one letter a coin.</summary>
public static class BootsFastPatterns
{
    const float Step = 0.75f, RowHeight = 1.1f, Bottom = 10.5f;

    // How often it comes, how many times it is laid one above the other, and its rows from the top down.
    static readonly (int Seed, int Times, string Rows)[] all =
    [
        (3, 2, """
            ...o...
            ..ooo..
            .ooooo.
            ooooooo
            ..ooo..
            ..ooo..
            ..ooo..
            .......
            .......
            .......
            .......
            """),
        (3, 6, """
            o...o...o
            .o.o.o.o.
            ..o...o..
            .........
            .........
            .........
            """),
        (3, 4, """
            .....o.
            ....oo.
            ..oo...
            .oo....
            .o.....
            .oo....
            ...oo..
            ....oo.
            """),
        (2, 1, """
            .oo...oo.
            oooo.oooo
            ooooooooo
            ooooooooo
            .ooooooo.
            ..ooooo..
            ...ooo...
            ....o....
            """),
        (2, 3, """
            oo.....oo
            oo.....oo
            oo.....oo
            .........
            .........
            ...ooo...
            ...ooo...
            .........
            .........
            """),
        (1, 1, """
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
        foreach (var (seed, times, rows) in all)
        {
            var pattern = new SceneObject("pattern", root);
            pattern.Add<BootsFastSpawnBonus>().seed = seed;
            var lines = rows.Split('\n');
            for (var row = 0; row < lines.Length * times; row++)
            {
                var line = lines[lines.Length - 1 - row % lines.Length];
                for (var column = 0; column < line.Length; column++)
                    if (line[column] == 'o')
                        AddNode(pattern, new Vector2((column - (line.Length - 1) / 2f) * Step, Bottom + row * RowHeight));
            }
        }
        root.Add<BootsFastSpawner>();
        return root;
    }

    static void AddNode(SceneObject pattern, Vector2 place) =>
        new SceneObject("node", pattern) { LocalPosition = place.WithZ(GameLayer.layerItem) }.Add<BootsFastNodeBonus>();
}
