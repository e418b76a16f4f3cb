using System.Linq;

namespace Quorvane.Online;

/// <summary>The made-up rivals of a well-filled tournament: copies of its leaders, mostly a little worse. They exist on this screen only.</summary>
static class SurvivalBots
{
    /// <summary>A list needs more entries than this to get any.</summary>
    public const int FewestEntries = 20;

    const int GoldPerKill = 178;

    static readonly (string Id, string Name)[] bots =
    [
        ("g12as58d4f69g7d5f6k58as79", "NightKite"), ("g12as58d4f69g7d5f6k58az79", "Orrin_77"),
        ("f23a4583a565g7fs6k58at798", "skyforge"), ("f23a4583a565g7fs6k58as798", "Mirelle"),
    ];

    /// <summary>Which of a hundred draws gives which bots: their numbers, the ranks they copy and their ships.</summary>
    static readonly (int Below, (int Bot, int Rank, int Ship)[] Made)[] sets =
    [
        (30, [(1, 1, 10009), (4, 1, 10010)]),
        (60, [(1, 2, 10009), (4, 3, 10010)]),
        (100, [(2, 1, 10009), (3, 1, 10010), (1, 2, 10008), (4, 3, 10007)]),
    ];

    public static IEnumerable<SurvivalPlayerData> For(List<SurvivalPlayerData> sorted)
    {
        var draw = Chance.Range(0, 100);
        foreach (var (bot, rank, ship) in sets.First(set => draw < set.Below).Made)
        {
            var (source, more) = (sorted[rank - 1], Chance.Range(-50, 20));
            yield return new SurvivalPlayerData
            {
                id = bots[bot - 1].Id,
                playerName = bots[bot - 1].Name,
                spaceScraftIndex = ship,
                countKilled = Plus(source.countKilled, more),
                goldCollected = Plus(source.goldCollected, GoldPerKill * more),
            };
        }
    }

    static int Plus(long count, int more) => (int)Math.Clamp(count + more, 0, int.MaxValue);
}
