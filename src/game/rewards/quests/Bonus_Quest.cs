namespace Quorvane.Rewards;

/// <summary>Keys of the three kinds that a quest pays.</summary>
public sealed record Bonus_Quest(int key0, int key1, int key2)
{
    public int this[int kind] => kind switch { 0 => key0, 1 => key1, _ => key2 };
}
