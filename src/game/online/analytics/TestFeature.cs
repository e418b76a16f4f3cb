/*
 * Numbers the shop, equipment and free-reward actions from 0 to 7, without gaps.
 */
namespace Quorvane.Online;

/// <summary>Features whose use is noted.</summary>
public enum TestFeature
{
    EquipDevices = 0,
    BuySkin = 1,
    LogInShopGems = 2,
    LogInShopCoins = 3,
    LogInShopSales = 4,
    AdsFreeEnergy = 5,
    AdsFreeGems = 6,
    AdsX2Coins = 7,
}
