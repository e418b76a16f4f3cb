using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Something that the sale may offer, at its full price.</summary>
/// <param name="dataIndex">The reward index; of a box, that of the plainest device.</param>
/// <param name="maxStock">How often it can be bought until the next restock.</param>
/// <param name="freeValues">How much of it the free cell gives; 0 if the restock draws it.</param>
/// <param name="cardOf">The drone or ship that cards belong to, counted from 0.</param>
public sealed record DataPack(int dataIndex, int packValues, int packPrice, int maxStock, TypeResource typePrice, int freeValues = 0, int cardOf = 0);
