using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

// The free pack of the day. Home and shop both notice a new day; whoever does first brings the new pack.
public partial class Shop_Gifts
{
    const int RandomItems = 2;
    const string PackKey = "DailyPackIndex0", ItemsKey = "Daily0CountItems", EnergyKey = "Daily0CountEnergy";

    static readonly SavedFlag isDue = new("ShopDailyReset", true);

    /// <summary>Whether a new pack is due.</summary>
    public static bool IsDailyReset { get => isDue.IsSet; set => isDue.Set(value); }

    /// <summary>Whether today's pack can still be taken.</summary>
    public static bool IsOnOffer => Store.GetInt(PackKey, -1) != -1;

    /// <summary>Looks for a new day. Whether it brought a new pack.</summary>
    public static bool CheckNewDay()
    {
        if (MyLibrary.IsNewDayLocalTime("TimeShopDaily"))
            IsDailyReset = true;
        return CheckDailyReset();
    }

    /// <summary>Packs anew if that is due; the premium gift of the day comes back with it.</summary>
    public static bool CheckDailyReset()
    {
        if (!IsDailyReset)
            return false;
        GameDatas.IsCollectPremiumDailyGift = false;
        var hasItems = Chance.Range(0f, 100f) < 50;
        Offer(hasItems ? RandomItems : 0, hasItems ? 0 : 10 * Chance.Range(1, 3));
        return true;
    }

    /// <summary>Makes today's pack, with these extras.</summary>
    public static void Offer(int items, int energy)
    {
        IsDailyReset = false;
        Store.Set(PackKey, 0);
        Store.Set(ItemsKey, items);
        Store.Set(EnergyKey, energy);
    }

    /// <summary>Gives the pack to the player, once. Battle items are drawn only now.</summary>
    public static List<Reward> Take()
    {
        if (!IsOnOffer)
            return [];
        Store.Set(PackKey, -1);
        var rewards = Granting.Give(Shop_Pack.PackDaily[0]);
        var extras = new List<Reward>();
        for (var i = Store.GetInt(ItemsKey); i > 0; i--)
            extras.Add(new Reward(Granting.Items + Chance.Range(0, 4), 1));
        if (Store.GetInt(EnergyKey) is > 0 and var energy)
            extras.Add(new Reward(Granting.Energy, energy));
        rewards.AddRange(Granting.Give(extras));
        FBLogEvents.LogIAPConversionRateEvent(shopGifts: "Buy");
        return rewards;
    }
}
