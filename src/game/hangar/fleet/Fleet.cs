using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>
/// The ships or the drones: what the player has made of each, what the next step costs, and the rules by which it is bought.
/// Every rule checks all its conditions itself, whatever the screen shows, and saves price and purchase together.
/// </summary>
public abstract class Fleet
{
    /// <summary>Nobody in the hangar is below the first rank.</summary>
    public const int FirstRank = 2, HighestRank = 4;
    public const int Slots = 2;
    const int HighestLevel = 100;

    public static readonly Fleet Ships = new ShipFleet(), Drones = new DroneFleet();

    public static Fleet Of(int id) => id >= FleetIds.FirstDrone ? Drones : Ships;

    public abstract Player_Info[] List { get; }

    public abstract bool IsOwned(int id);
    public abstract int GetRank(int id);
    public abstract int GetLevel(int id);
    public abstract int GetCards(int id);

    /// <summary>The one in a slot; 0: the slot is empty.</summary>
    public abstract int GetUsed(int slot);

    /// <summary>Gems for the next rank. Whoever isn't owned yet is built from cards alone.</summary>
    public abstract int GetCraftGems(int id);
    public abstract int GetLevelCoins(int id);
    public abstract int GetLevelGems(int id);

    /// <summary>Experience for a level that is paid with coins, and how much there is.</summary>
    public virtual int GetLevelExp(int id) => 0;
    public virtual int Exp => 0;

    public int GetLevelCap(int rank) => LevelCaps[rank];
    public int GetMaxLevel(int id) => GetLevelCap(GetRank(id));

    /// <summary>By how many levels the cap rises with the next rank.</summary>
    public int GetCapGain(int id) => LevelCaps[Math.Min(GetRank(id) + 1, HighestRank)] - GetMaxLevel(id);
    public int GetCraftCards(int id) => CardNeeds[Math.Min(GetRank(id) + 1, HighestRank)];
    public bool CanCraft(int id) => GetRank(id) < HighestRank && GetCards(id) >= GetCraftCards(id);

    /// <summary>Whether every ship or drone has its last level.</summary>
    public bool IsComplete => Array.TrueForAll(List, info => !info.Actived || GetLevel(info.id) >= HighestLevel);

    public string GetName(int id) => LanguageManager.GetText(NameKey + id);

    /// <summary>What the skill does that comes with a rank.</summary>
    public string GetAbilityInfo(int id, int rank) => LanguageManager.GetText($"txt_{Key}ability_desc_{id}_{rank - FirstRank + 1}");

    /// <summary>The stem of the texts that differ between ships and drones: "player" or "drone".</summary>
    public abstract string Key { get; }

    /// <summary>What the two places are called.</summary>
    public abstract string[] SlotNames { get; }

    /// <summary>A place in words.</summary>
    public string DescribeSlot(int slot) => LanguageManager.GetText($"txt_{Key}slot_{slot}");

    public int SlotOf(int id) => GetUsed(0) == id ? 0 : GetUsed(1) == id ? 1 : -1;

    /// <summary>The first slot without anybody, -1 when both are taken.</summary>
    public int FreeSlot => SlotOf(0);

    /// <summary>Puts one into a slot; if it comes from the other slot, the two change places. An id of 0 empties the slot.</summary>
    public void Assign(int slot, int id)
    {
        if (id > 0 && !IsOwned(id))
            return;
        if (id > 0 && GetUsed(1 - slot) == id)
            SetUsed(1 - slot, GetUsed(slot));
        SetUsed(slot, id);
    }

    public Purchase LevelUpByCoins(int id)
    {
        var exp = GetLevelExp(id);
        return !IsOwned(id) ? Purchase.Refused : Wallet.Buy(TypeResource.Coins, GetLevelCoins(id), () =>
        {
            SpendExp(exp);
            RaiseLevel(id);
        }, Exp < exp ? Purchase.NoExp : CheckLevel(id));
    }

    public Purchase LevelUpByGems(int id)
    {
        return !IsOwned(id) ? Purchase.Refused : Wallet.Buy(TypeResource.Gems, GetLevelGems(id), () => RaiseLevel(id), CheckLevel(id));
    }

    /// <summary>Raises the rank with cards and gems, or builds one that isn't owned yet.</summary>
    public Purchase Craft(int id)
    {
        var (rank, cards) = (GetRank(id), GetCraftCards(id));
        if (rank >= HighestRank)
            return Purchase.Refused;
        if (GetCards(id) < cards)
            return Purchase.NoCards;
        return Wallet.Buy(TypeResource.Gems, GetCraftGems(id), () =>
        {
            SetCards(id, GetCards(id) - cards);
            if (IsOwned(id))
                SetRank(id, rank + 1);
            else
                SetOwned(id);
        });
    }

    protected abstract string NameKey { get; }
    protected abstract int[] LevelCaps { get; }
    protected abstract int[] CardNeeds { get; }

    /// <summary>The daily quest that counts the levels.</summary>
    protected abstract int Quest { get; }

    protected abstract void SetOwned(int id);
    protected abstract void SetRank(int id, int rank);
    protected abstract void SetLevel(int id, int level);
    protected abstract void SetCards(int id, int cards);
    protected abstract void SetUsed(int slot, int id);
    protected virtual void SpendExp(int exp) { }

    Purchase CheckLevel(int id) => GetLevel(id) < GetMaxLevel(id) ? Purchase.Done : Purchase.Refused;

    void RaiseLevel(int id)
    {
        SetLevel(id, Math.Min(GetLevel(id) + 1, HighestLevel));
        Board_Quest.OnUpdateQuestValue(Quest, 1);
    }
}
