using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>What the gates of the campaign give to whoever opens them.</summary>
static class Bonus_Get_Datas
{
    const int Gems = 600;

    /// <summary>By gate; the last counts for all further ones.</summary>
    static readonly int[] coins = [15000, 20000, 30000, 50000];

    /// <summary>Kinds and amounts of the two gifts of a gate.</summary>
    public static (int Index, int Amount)[] GetFortificationBonus(int gate) =>
        [(Granting.Coins, coins[Math.Min(gate, coins.Length - 1)]), (Granting.Gems, Gems)];
}
