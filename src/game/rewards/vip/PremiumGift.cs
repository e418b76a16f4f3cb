using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

/// <summary>The premium gift of the day: gems, and cards for what the player owns.</summary>
public static class PremiumGift
{
    /// <summary>Gives it to the player, once a day.</summary>
    public static List<Reward> Take()
    {
        if (GameDatas.IsCollectPremiumDailyGift)
            return [];
        GameDatas.IsCollectPremiumDailyGift = true;
        var bundle = Shop_Pack.PremiumDailyRewards;
        return Granting.Give([new Reward(Granting.Gems, bundle.Gems),
            .. Cards(Granting.DroneCards, bundle.DroneCards, Fleet.Drones), .. Cards(Granting.ShipCards, bundle.PlayerCards, Fleet.Ships)]);
    }

    /// <summary>Each card goes to any of those that the player owns.</summary>
    static IEnumerable<Reward> Cards(int kind, int cards, Fleet fleet)
    {
        var owned = Array.FindAll(fleet.List, one => fleet.IsOwned(one.id));
        foreach (var (place, count) in Granting.Spread(cards, owned.Length))
            yield return new Reward(kind, count, CardOf: owned[place].id - fleet.List[0].id);
    }
}
