namespace Quorvane.Online;

/// <summary>What a part of a gift code's action can grant.</summary>
public enum GiftCodeAction
{
    BonusGems = 0,
    BonusGold = 1,
}
