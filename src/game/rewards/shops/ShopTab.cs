/*
 * Numbers the tabs; Board_Shop uses the values as array indexes.
 */
namespace Quorvane.Rewards;

public enum ShopTab { Coins, Gems, Gift, Sale }
