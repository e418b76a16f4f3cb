using Quorvane.Data;

namespace Quorvane.Hangar;

sealed class ShipFleet : Fleet
{
    public override Player_Info[] List => Data_Players.Ships;
    public override string Key => "player";

    public override bool IsOwned(int id) => Player_Saved_Datas.IsPlayerUnlocked(id);
    public override int GetRank(int id) => Player_Saved_Datas.GetPlayerRank(id);
    public override int GetLevel(int id) => Player_Saved_Datas.GetPlayerLevel(id);
    public override int GetCards(int id) => Player_Saved_Datas.GetPlayerCards(id);
    public override int GetUsed(int slot) => Player_Saved_Datas.GetPlayerUsed(slot);

    public override int GetCraftGems(int id) => Player_Saved_Datas.GetCostCraftPlayer(id);
    public override int GetLevelCoins(int id) => Player_Saved_Datas.GetUpgadeCostCoins(id, GetLevel(id));
    public override int GetLevelGems(int id) => Player_Saved_Datas.GetUpgradeCostGems(id, GetLevel(id));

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
