/*
 * Gives the shared fleet rules their drone side: what the player has is read from and written to
 * Drone_Saved_Datas, and prices and limits come from Drone_Get_Datas. Crafting and levelling stay
 * in Fleet, which calls the overrides here. Added are two ways to open a drone, by reaching a
 * number of stars or by paying gems, and free first levels for the first drone.
 */
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>All drones share one pool of experience, and the first ones open by stars.</summary>
public sealed class DroneFleet : Fleet
{
    /// <summary>
    /// The first drone pays nothing while its level is below this: the step from 1 to 2 is free,
    /// the step from 2 to 3 is not.
    /// </summary>
    const int FreeLevels = 2;

    public override Player_Info[] List => Data_Players.Drones;
    public override string Key => "drone";
    public override string[] SlotNames { get; } = ["L", "R"];

    public override bool IsOwned(int id) => Drone_Saved_Datas.IsDroneUnlocked(id);
    public override int GetRank(int id) => Drone_Saved_Datas.GetDroneRank(id);
    public override int GetLevel(int id) => Drone_Saved_Datas.GetDroneLevel(id);
    public override int GetCards(int id) => Drone_Saved_Datas.GetDroneCards(id);
    public override int GetUsed(int slot) => Drone_Saved_Datas.GetDroneUsed(slot);

    public override int GetCraftGems(int id) => Drone_Get_Datas.GetCostCraftDrone(id);
    /// <summary>
    /// Coins and experience are waived by the same test, so a free level asks for neither. The
    /// price in gems stays as it is.
    /// </summary>
    public override int GetLevelCoins(int id) => IsNextLevelFree(id) ? 0 : Drone_Get_Datas.GetUpgadeCostCoins(id, GetLevel(id));
    public override int GetLevelGems(int id) => Drone_Get_Datas.GetUpgradeCostGems(id, GetLevel(id));
    /// <summary>
    /// Experience is looked up by the level to be reached, coins by the present one: at level 5
    /// this asks for 6, GetLevelCoins for 5.
    /// </summary>
    public override int GetLevelExp(int id) => IsNextLevelFree(id) ? 0 : Drone_Get_Datas.GetUpgradeCostExp(GetLevel(id) + 1);
    public override int Exp => Drone_Saved_Datas.GetDroneExp();

    public static bool OpensByStars(int id) => !Drone_Get_Datas.IsNoStarUnlock(id);

    /// <summary>Whether the stars are enough to open it now.</summary>
    public static bool IsReady(int id) =>
        OpensByStars(id) && !Drone_Saved_Datas.IsDroneUnlocked(id) && GameDatas.StarCount >= Drone_Get_Datas.GetUnlockStarCost(id);

    /// <summary>Opens a drone for nothing once there are enough stars, which stay.</summary>
    public Purchase UnlockByStars(int id)
    {
        if (IsOwned(id) || !OpensByStars(id))
            return Purchase.Refused;
        // Owned drones and those without a star price are already turned away, so IsReady can fail
        // here only for lack of stars.
        if (!IsReady(id))
            return Purchase.NoStars;
        SetOwned(id);
        return Purchase.Done;
    }

    /// <summary>
    /// Doesn't ask about stars, so a drone that opens by stars can be bought early as well.
    /// </summary>
    public Purchase UnlockNow(int id) =>
        IsOwned(id) ? Purchase.Refused : Wallet.Buy(TypeResource.Gems, Drone_Get_Datas.GetUnlockNowCost(id), () => SetOwned(id));

    protected override string NameKey => "txt_drone_name_";
    protected override int[] LevelCaps => Drone_Get_Datas.MaxLevelPerRanks;
    protected override int[] CardNeeds => Drone_Get_Datas.CardUpgrades;
    protected override int Quest => 2;

    protected override void SetOwned(int id) => Drone_Saved_Datas.SetDroneUnlocked(id);
    protected override void SetRank(int id, int rank) => Drone_Saved_Datas.SetDroneRank(id, rank);
    protected override void SetLevel(int id, int level) => Drone_Saved_Datas.SetDroneLevel(id, level);
    protected override void SetCards(int id, int cards) => Drone_Saved_Datas.SetDroneCards(id, cards);
    protected override void SetUsed(int slot, int id) => Drone_Saved_Datas.SetDroneUsed(slot, id);
    /// <summary>
    /// Takes from the pool of all drones: 120 out of 500 leaves 380 for every one of them. The rule
    /// that spends it, LevelUpByCoins, compares the pool with the price first.
    /// </summary>
    protected override void SpendExp(int exp) => Drone_Saved_Datas.SetDroneExp(Exp - exp);

    // The first lesson about drones is on the house.
    bool IsNextLevelFree(int id) => id == FleetIds.FirstDrone && GetLevel(id) < FreeLevels;
}
