namespace Quorvane.Rewards;

/// <summary>What a cell of the sale offers at this moment.</summary>
/// <param name="PackIndex">The place of the pack in the table of its group.</param>
/// <param name="Percent">The share of the full price that is asked; 0 for the free cell.</param>
/// <param name="Left">How often it can still be bought.</param>
public readonly record struct SaleOffer(DataPack Pack, int PackIndex, int Percent, int Amount, int Price, int Left, int MaxStock)
{
    public bool IsFree => Percent == 0;
}
