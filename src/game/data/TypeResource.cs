namespace Quorvane.Data;

/// <summary>What screens are told about when it changes.</summary>
public enum TypeResource
{
    Energy = 0,
    Star = 1,
    Coins = 2,
    Gems = 3,
    WingCoins = 4,
}
