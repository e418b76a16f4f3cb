using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

/// <summary>The premium gift of the day: gems, and cards for what the player owns.</summary>
public static class PremiumGift
{
    /// <summary>Gives it to the player, once a day.</summary>
    public static List<Reward> Take()
    {
        var rewards = new List<Reward>();
        if (GameDatas.IsCollectPremiumDailyGift)
            return rewards;
        GameDatas.IsCollectPremiumDailyGift = true;
        var bundle = Shop_Pack.PremiumDailyRewards;
        rewards.Add(new Reward(Granting.Gems, bundle.Gems));
        Spread(rewards, Granting.DroneCards, bundle.DroneCards, Data_Players.Drones, Fleet.Drones);
        Spread(rewards, Granting.ShipCards, bundle.PlayerCards, Data_Players.Ships, Fleet.Ships);
        rewards.ForEach(Granting.Save);
        return rewards;
    }

    /// <summary>Each card goes to any of those that the player owns.</summary>
    static void Spread(List<Reward> rewards, int kind, int cards, Player_Info[] all, Fleet fleet)
    {
        var owned = Array.FindAll(all, one => fleet.IsOwned(one.id));
        var shares = new int[owned.Length];
        for (var i = 0; i < cards; i++)
            shares[Chance.Range(0, owned.Length)]++;
        for (var i = 0; i < owned.Length; i++)
            if (shares[i] > 0)
                rewards.Add(new Reward(kind, shares[i], CardOf: owned[i].id - all[0].id));
    }
}
