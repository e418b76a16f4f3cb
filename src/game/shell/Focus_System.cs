using Quorvane.Combat;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Decides which buttons deserve an attention mark: behind them something can be done now.</summary>
public static class Focus_System
{
    /// <summary>Its price never lights the mark.</summary>
    const int SkippedDrone = 20004, FirstDroid = 101;

    /// <summary>Whether the way home deserves a mark; never during the opening.</summary>
    public static bool HasHomeFocus() =>
        GP_Tutorials.IndexTutorial > GP_Tutorials.MaxIndexTutorial && (IsHasFocusNewDevices() || IsHasFocusDroneUnlock() || IsHasFocusUpgrade());

    public static bool IsHasFocusNewDevices() => Device_Get_Data.IsNewDevice;

    public static bool IsHasFocusDroneUnlock()
    {
        for (var id = 20001; id <= 20000 + Drone_Get_Datas.CountDrones; id++)
            if (id != SkippedDrone && !Drone_Saved_Datas.IsDroneUnlocked(id) && GameDatas.StarCount >= Drone_Get_Datas.GetUnlockStarCost(id))
                return true;
        return false;
    }

    /// <summary>Whether a stat of the tech lab can be opened or raised.</summary>
    public static bool IsHasFocusUpgrade()
    {
        var most = Tech_Datas.GetTechLabLevel() * 10 + 10;
        for (var stat = 0; stat < Tech_Datas.NumberTechStats(); stat++)
        {
            if (!Tech_Talent.IsUnlocked(stat))
                continue;
            var points = Tech_Datas.GetTechStatPoints(stat);
            if (!Tech_Datas.IsStatUnlocked(stat) ? GameDatas.Coins >= Tech_Datas.CostUnlockStats[stat]
                : points < most && GameDatas.Coins >= Tech_Datas.GetTechStatUpgradePrice(stat, points))
                return true;
        }
        return false;
    }

    public static bool IsHasFocusDroidUnlock() =>
        !Droid_Data_Balance.IsBought(FirstDroid) && GameDatas.Gems >= Droid_Data_Balance.GetUnlockCost(FirstDroid)
        && GameDatas.StarCount >= Droid_Data_Balance.GetUnlockStarCost(FirstDroid);
}
