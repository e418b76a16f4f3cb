namespace Quorvane.Rewards;

// The three key boxes by kind.
public partial class Board_Quest
{
    /// <summary>Keys that open a box, gems for each key that is missing, and rewards in it.</summary>
    public static readonly int[] BoxKeyCost = [30, 30, 30], KeyPrices = [6, 20, 100], NumberRewards = [5, 6, 9];

    /// <summary>Seconds between two free openings: 5 hours, 3 days, 8 days.</summary>
    public static readonly double[] AllTimeAds = [18000, 259200, 691200];
}
