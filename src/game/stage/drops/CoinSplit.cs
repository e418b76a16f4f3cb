namespace Quorvane.Stage;

/// <summary>How an amount of coins falls apart into small and big ones, and how far they fly.</summary>
public readonly record struct CoinSplit(int Small, int Big, float Radius)
{
    const int ValueOfBig = 5;

    /// <param name="reach">Radius for one piece, for fewer than four, for four, and for more.</param>
    public static CoinSplit Of(int coins, ReadOnlySpan<float> reach)
    {
        var big = Math.Max(0, coins / ValueOfBig);
        var small = coins - ValueOfBig * big;
        var radius = reach[(small + big) switch { 1 => 0, < 4 => 1, 4 => 2, _ => 3 }];

        // A lone heap of big coins looks poor.
        return big > 1 && small == 0 ? new CoinSplit(ValueOfBig, big - 1, radius) : new CoinSplit(small, big, radius);
    }
}
