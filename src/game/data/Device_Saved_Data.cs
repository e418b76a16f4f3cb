/*
 * Holds the inventory in a dictionary keyed by instanceId, which the first access fills from the
 * store. Adding and removing change only this dictionary and the marks for new pieces; Backup
 * writes the whole inventory as one text, each piece closed by '#'. RefreshDatas drops the
 * dictionary, and with it whatever Backup has not saved. Which ship wears a piece is not kept here
 * but looked up in the ships' own device lists.
 */
using System.Linq;
using System.Text;

namespace Quorvane.Data;

/// <summary>All devices the player owns. Changes are saved by <see cref="Backup"/>.</summary>
public static class Device_Saved_Data
{
    const string key = "DATA_DEVICES";
    /// <summary>
    /// Three pieces of types 1, 2 and 3, at level 0 and rank 0, with the keys 0, 1 and 2.
    /// </summary>
    const string newProfile = "1011:0:0:0#2011:0:0:1#3011:0:0:2#";

    /// <summary>The level of pieces that are given as rewards.</summary>
    public const int DeviceLevelDefault = 0;

    static Dictionary<int, Device>? allDevices;

    /// <summary>The inventory as it was last read or saved.</summary>
    public static string strDatas = newProfile;

    /// <summary>
    /// Levels count from 0 and are shown one higher, so 9 appears as X. Device.Parse cuts saved
    /// levels to this limit.
    /// </summary>
    public static int GetDeviceLevelMax() => 9;

    public static Dictionary<int, Device> GetAllDevices() => allDevices ??= Load();

    public static Device? GetDevice(int instanceId) => GetAllDevices().GetValueOrDefault(instanceId);

    public static void AddDevice(Device device, bool newInstanceId)
    {
        if (newInstanceId)
            device.instanceId = GetNewInstanceId();
        // A piece that keeps its own key is not added when that key is taken; the piece already
        // there stays.
        if (!GetAllDevices().TryAdd(device.instanceId, device))
        {
            Log.Message("Get new instanceId not work!");
            return;
        }
        // Keys of removed pieces are given out again, so a mark left by an earlier piece has to be
        // overwritten.
        Device_Get_Data.SetDeviceNew(device.instanceId, true);
        Device_Get_Data.IsNewDevice = true;
    }

    public static int GetNewInstanceId()
    {
        var id = 0;
        // Takes the lowest free key: with 0, 1 and 3 in use, it is 2.
        while (GetAllDevices().ContainsKey(id))
            id++;
        return id;
    }

    public static void RemoveDevice(Device device)
    {
        // Only the key decides; level and rank of the given object are not compared.
        if (!GetAllDevices().Remove(device.instanceId))
            Log.Message("Not found to remove device!");
    }

    public static void Backup()
    {
        var text = new StringBuilder();
        foreach (var device in GetAllDevices().Values)
            text.Append(device.GetDataString()).Append('#');
        strDatas = text.ToString();
        Store.Set(key, strDatas);
    }

    /// <summary>The ship that wears the piece, -1 when none does.</summary>
    public static int GetPlayerUse(int instanceId)
    {
        for (var id = FleetIds.FirstShip; id < FleetIds.FirstShip + Player_Get_Datas.CountPlayers; id++)
            if (Player_Device_Saved_Datas.GetPlayerDevices(id).Contains(instanceId))
                return id;
        return -1;
    }

    public static bool IsInUse(int instanceId) => GetPlayerUse(instanceId) != -1;

    /// <summary>The best ranks first, within a rank the lowest levels.</summary>
    public static List<Device> GetListSortDefault()
    {
        var sorted = new List<Device>();
        for (var rank = 4; rank >= 0; rank--)
        {
            var ofRank = GetAllDevices().Values.Where(device => device.rank == rank);
            // OrderBy is stable, so pieces of equal rank and level keep the order of the
            // dictionary.
            sorted.AddRange(ofRank.OrderBy(device => device.lv));
        }
        return sorted;
    }

    /// <summary>The sorted pieces that pass a filter. Types count from 0 here.</summary>
    public static List<Device> GetListDevices(FilterType typeFilter, int type, bool onlyNotUse)
    {
        var devices = GetListSortDefault();
        // The conditions name what goes, not what stays. The type and onlyNotUse matter for ByType
        // alone: type 0 keeps devices of Type 1, and worn ones go only if onlyNotUse is set.
        devices.RemoveAll(device => typeFilter switch
        {
            FilterType.NotUse => IsInUse(device.instanceId),
            FilterType.InUse => !IsInUse(device.instanceId),
            FilterType.ByType => device.Type != type + 1 || onlyNotUse && IsInUse(device.instanceId),
            _ => false,
        });
        return devices;
    }

    /// <summary>Makes the next access read the saved inventory again, after a profile was restored.</summary>
    public static void RefreshDatas() => allDevices = null;

    static Dictionary<int, Device> Load()
    {
        strDatas = Store.GetString(key, newProfile);
        var devices = new Dictionary<int, Device>();
        foreach (var text in strDatas.Split('#', StringSplitOptions.RemoveEmptyEntries))
            if (Device.Parse(text) is { } device)
                devices.TryAdd(device.instanceId, device);
            else
                Log.Warning($"Not a device: {text}");
        return devices;
    }

    [ProcessReset]
    static void ResetStatics()
    {
        allDevices = null;
        strDatas = newProfile;
    }
}
