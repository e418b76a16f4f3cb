using Quorvane.Combat;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Decides which buttons deserve an attention mark: behind them something can be done now.</summary>
public static class Focus_System
{
    const int FirstDroid = 101;

    /// <summary>Whether the way home deserves a mark; never during the opening.</summary>
    public static bool HasHomeFocus() =>
        GP_Tutorials.IndexTutorial > GP_Tutorials.MaxIndexTutorial && (IsHasFocusNewDevices() || IsHasFocusDroneUnlock() || IsHasFocusUpgrade());

    public static bool IsHasFocusNewDevices() => Device_Get_Data.IsNewDevice;

    public static bool IsHasFocusDroneUnlock() => Array.Exists(Data_Players.Drones, info => DroneFleet.IsReady(info.id));

    public static bool IsHasFocusDroidUnlock() => !Droid_Data_Balance.IsBought(FirstDroid)
        && GameDatas.Gems >= Droid_Data_Balance.GetUnlockCost(FirstDroid) && GameDatas.StarCount >= Droid_Data_Balance.GetUnlockStarCost(FirstDroid);

    /// <summary>Whether a stat of the tech lab can be opened or raised.</summary>
    public static bool IsHasFocusUpgrade()
    {
        for (var stat = 0; stat < Tech_Datas.NumberTechStats(); stat++)
            if (LabRules.CanBuy(stat))
                return true;
        return false;
    }
}
