using Quorvane.Core;

namespace Quorvane.Data;

/// <summary>What devices do, how they are called, and which of them are new to the player.</summary>
public static class Device_Get_Data
{
    /// <summary>Values by rank: five rows of main stats by type, then five of second stats.</summary>
    static readonly float[][] listStatValues =
    [
        [3, 6, 8, 10, 12],
        [8, 15, 30, 45, 60],
        [6, 12, 18, 25, 36],
        [5, 10, 15, 20, 25],
        [1, 5, 10, 18, 30],
        [0, 0, 12, 20, 35],
        [0, 0, 3, 5, 8],
        [0, 0, 15, 26, 39],
        [0, 0, 6, 22, 33],
        [0, 0, 5, 10, 18],
    ];

    /// <summary>What each level adds, by type.</summary>
    static readonly float[] percentByLevels1 = [0.5f, 0.6f, 0.7f, 0.8f, 1];
    static readonly float[] percentByLevels2 = [0.1f, 0.1f, 0.3f, 0.4f, 0.5f];

    static readonly string[] ranks = ["C", "B", "A", "S", "SS"];
    static readonly SavedKeys isNew = new("IsDeviceNew");
    static readonly SavedFlag hasNew = new("NEW_DEVICE", true);

    /// <summary>The main stat in per cent; that of repair devices as a share.</summary>
    public static float GetStatValue1(Device device)
    {
        var value = Stat(device, 0, percentByLevels1);
        return device.Type == 5 ? value / 100 : value;
    }

    public static float GetStatValue2(Device device) => Stat(device, 5, percentByLevels2);

    public static string GetStringLv(int lv) => MyLibrary.ToRoman(lv + 1)!;
    /// <summary>Ships and drones have the same ranks.</summary>
    public static string GetStringRank(int rank) => (uint)rank < ranks.Length ? ranks[rank] : ranks[^1];
    public static string GetStringName(int id) => LanguageManager.GetText("txt_device_name_" + id / 1000);
    public static string GetStringShortName(int id) => LanguageManager.GetText("txt_device_shortname_" + id / 1000);

    /// <summary>The place in the hangar of the ship that wears the piece, null when none does.</summary>
    public static string? GetStringStatus(int instanceId)
    {
        var ship = Device_Saved_Data.GetPlayerUse(instanceId);
        return ship == -1 ? null : $"P{ship - 10000}";
    }

    /// <summary>The badge that tells of a new piece.</summary>
    public static bool IsNewDevice { get => hasNew.IsSet; set => hasNew.Set(value); }

    /// <summary>A piece that a ship wears is not new, and never will be again.</summary>
    public static bool IsDeviceNew(int instanceId)
    {
        if (Device_Saved_Data.IsInUse(instanceId))
            SetDeviceNew(instanceId, false);
        return Store.GetInt(isNew[instanceId], 1) == 1;
    }

    public static void SetDeviceNew(int instanceId, bool isNew) => Store.Set(Device_Get_Data.isNew[instanceId], isNew ? 1 : 0);

    static float Stat(Device device, int firstRow, float[] byLevel) =>
        listStatValues[firstRow + device.Type - 1][device.rank] + byLevel[device.Type - 1] * (device.lv + 1);
}
