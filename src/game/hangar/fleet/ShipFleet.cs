/*
 * Connects the general rules of Fleet to the saved data of the ships. Most overrides only pass an
 * id or a slot on to Player_Saved_Datas, so this class keeps no progress of its own. What it adds
 * are the ways to unlock a ship: UnlockNow for a range of ids, and UnlockByGems with a price and a
 * number of stars. Both refuse a ship that is owned already and end in SetOwned.
 */
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Ships are opened with gems; a few are there for the asking.</summary>
public sealed class ShipFleet : Fleet
{
    /// <summary>
    /// Both ends belong to the range, so OpensNow holds for 10004, 10005 and 10006.
    /// </summary>
    const int FirstNow = 10004, LastNow = 10006;

    public override Player_Info[] List => Data_Players.Ships;
    public override string Key => "player";
    public override string[] SlotNames { get; } = ["S1", "S2"];

    public override bool IsOwned(int id) => Player_Saved_Datas.IsPlayerUnlocked(id);
    public override int GetRank(int id) => Player_Saved_Datas.GetPlayerRank(id);
    public override int GetLevel(int id) => Player_Saved_Datas.GetPlayerLevel(id);
    public override int GetCards(int id) => Player_Saved_Datas.GetPlayerCards(id);
    public override int GetUsed(int slot) => Player_Saved_Datas.GetPlayerUsed(slot);

    public override int GetCraftGems(int id) => Player_Saved_Datas.GetCostCraftPlayer(id);
    /// <summary>
    /// The price follows the present level, so it has to be read again after each level gained.
    /// </summary>
    public override int GetLevelCoins(int id) => Player_Saved_Datas.GetUpgadeCostCoins(id, GetLevel(id));
    public override int GetLevelGems(int id) => Player_Saved_Datas.GetUpgradeCostGems(id, GetLevel(id));

    /// <summary>Whether a ship can be had at once and for nothing.</summary>
    public static bool OpensNow(int id) => id is >= FirstNow and <= LastNow;
    public static bool OpensByGems(int id) => id is < FirstNow or >= LastNow;

    /// <summary>The second ship of a new profile flies along before it is owned.</summary>
    public bool IsLent(int id) => SlotOf(id) >= 0 && !IsOwned(id);

    public Purchase UnlockByGems(int id)
    {
        // Refusing an owned ship before the wallet is asked keeps it from being paid for twice.
        if (IsOwned(id) || !OpensByGems(id))
            return Purchase.Refused;
        // A negative price counts as 0. The last argument brings in the star condition: with 60
        // stars needed, 60 give Done and 59 give Refused. SetOwned is handed over as an action, so
        // the unlocking is left to the purchase.
        return Wallet.Buy(TypeResource.Gems, Math.Max(Player_Get_Datas.GetCostUnlockPlayer(id), 0), () => SetOwned(id),
            GameDatas.StarCount < Player_Get_Datas.GetCostStarUnlockPlayer(id) ? Purchase.Refused : Purchase.Done);
    }

    public Purchase UnlockNow(int id)
    {
        // Nothing is paid here, so this range check alone keeps the other ships from being free.
        if (IsOwned(id) || !OpensNow(id))
            return Purchase.Refused;
        SetOwned(id);
        return Purchase.Done;
    }

    protected override string NameKey => "txt_plane_name_";
    protected override int[] LevelCaps => Player_Saved_Datas.MaxLevelPerRanks;
    protected override int[] CardNeeds => Player_Saved_Datas.CardUpgrades;
    protected override int Quest => 1;

    protected override void SetOwned(int id) => Player_Saved_Datas.SetPlayerUnlocked(id);
    protected override void SetRank(int id, int rank) => Player_Saved_Datas.SetPlayerRank(id, rank);
    protected override void SetLevel(int id, int level) => Player_Saved_Datas.SetPlayerLevel(id, level);
    protected override void SetCards(int id, int cards) => Player_Saved_Datas.SetPlayerCards(id, cards);
    protected override void SetUsed(int slot, int id) => Player_Saved_Datas.SetPlayerUsed(slot, id);
}
