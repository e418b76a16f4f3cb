using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The patterns of coins: winding lines, which a ship can follow for as long as a speed boost lasts.</summary>
public static class BootsFastPatterns
{
    /// <summary>The last coin passes the ship as the boost ends.</summary>
    const float Bottom = 10.5f, Length = 124;

    // How often it comes, its coins, the lines they are shared out to, how often these swing, and how far to each side.
    static readonly (int Seed, int Coins, int Lines, float Swings, float Width)[] all =
        [(3, 50, 1, 2, 2.25f), (3, 54, 2, 3, 3), (3, 56, 1, 4, 2.25f), (2, 46, 1, 1.5f, 3), (2, 54, 2, 1, 3), (1, 29, 1, 3, 3)];

    [Registers]
    static void Register() => Templates.Add("Prefabs/SceneObjects/BootsFastSpawner", Build);

    static SceneObject Build()
    {
        var root = new SceneObject(nameof(BootsFastSpawner));
        foreach (var (seed, coins, lines, swings, width) in all)
        {
            var pattern = new SceneObject("pattern", root);
            pattern.Add<BootsFastSpawnBonus>().seed = seed;
            for (var i = 0; i < coins; i++)
            {
                var way = (float)i / coins;
                var x = width * MathF.Sin(way * swings * MathF.Tau) * (i % lines == 0 ? 1 : -1);
                var place = new Vector3(x, Bottom + way * Length, GameLayer.layerItem);
                new SceneObject("node", pattern) { LocalPosition = place }.Add<BootsFastNodeBonus>();
            }
        }
        root.Add<BootsFastSpawner>();
        return root;
    }
}
