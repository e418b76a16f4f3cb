using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>The gates between the zones of the campaign: what each asks for, and what opening it changes.</summary>
static class ZoneGates
{
    public const int ZoneSize = 10, Count = Stage_Datas.MAX_ZONE_INDEX + 1;

    /// <summary>The last stage before a gate.</summary>
    public static int StageOf(int gate) => ZoneSize * gate + ZoneSize - 1;

    /// <summary>Whether the road up to the gate is won.</summary>
    public static bool IsReached(int gate) => Stage_Datas.StageTarget >= StageOf(gate) && Stage_Datas.GetStarStageMaster(StageOf(gate), 0) > 0;

    /// <summary>Whether the gate can be opened now.</summary>
    public static bool IsReady(int gate) =>
        gate == Stage_Datas.ZoneUnlocked && gate < Count && IsReached(gate) && GameDatas.StarCount >= Stage_Datas.GetStarFotificationUnlock(gate);

    /// <summary>
    /// Opens a gate that is ready, and with it the first stage behind it, and pays its gifts. False when it isn't ready, or open already.
    /// </summary>
    public static bool Open(int gate)
    {
        if (!IsReady(gate))
            return false;
        Stage_Datas.ZoneUnlocked++;
        if (Stage_Datas.StageTarget < ZoneSize * Stage_Datas.ZoneUnlocked)
            Stage_Datas.StageTarget++;
        foreach (var (index, amount) in Bonus_Get_Datas.GetFortificationBonus(gate))
            Granting.SaveDataReward(index, amount);
        return true;
    }
}
