/*
 * Sets up the object whose effects let rewards fly to their counters, and starts such flights. Add
 * creates that object and gives it its art, while Burst goes through a static call and needs no
 * reference to it.
 */
using Quorvane.Core;
using Quorvane.Rewards;

namespace Quorvane.Shell;

/// <summary>Gives a scene the rewards that fly to the <see cref="WalletCounters"/>.</summary>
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

    /// <summary>Lets a reward fly to its counter, if its kind has one.</summary>
    public static void Burst(int index, SceneObject from, int icons)
    {
        // Other kinds, such as devices or cards, give null and nothing flies, so callers need not
        // check first. A new kind needs a case here and its picture in Add.
        TypeEfxGcoinExp? kind = index switch
        {
            Granting.Coins => TypeEfxGcoinExp.Gcoin,
            Granting.Gems => TypeEfxGcoinExp.Gem,
            Granting.Energy => TypeEfxGcoinExp.Energy,
            _ => null,
        };
        if (kind != null)
            Sub_EfxGcoinExp.CallEffectStatic(kind.Value, from, number: icons);
    }
}
