using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Gives a scene the coins and gems that fly to their counters. The screen with the counters names them.</summary>
static class RewardFlights
{
    public static void Add(SceneObject? parent = null)
    {
        var root = new SceneObject("Reward Flights", parent) { Layer = Layer.UI };
        root.Add<BonusEffect>();
        var rewards = root.Add<Sub_EfxGcoinExp>();
        rewards.sprGcoin = Assets.Get<Art>("icons/menu/coin");
        rewards.sprGem = Assets.Get<Art>("icons/menu/gem");
        rewards.sprEnergy = Assets.Get<Art>("icons/menu/energy");
        rewards.sprKey0 = Assets.Get<Art>("icons/keys/0");
        rewards.sprKey1 = Assets.Get<Art>("icons/keys/1");
        rewards.sprKey2 = Assets.Get<Art>("icons/keys/2");
    }

    public static void SetCounters(Counter coins, Counter gems)
    {
        if (Sub_EfxGcoinExp.instance is not { } rewards)
            return;
        (rewards.traPosGcoin, rewards.traPosGem) = (coins.icon.Object, gems.icon.Object);
    }
}
