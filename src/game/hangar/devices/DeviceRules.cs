using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>What the ships wear. A device sits in one slot of one ship at most, and every change is saved at once.</summary>
public static class DeviceRules
{
    /// <summary>The first slot of a ship without a device, -1 when all are taken.</summary>
    public static int FreeSlot(int ship) =>
        Array.FindIndex(Player_Device_Saved_Datas.GetPlayerDevices(ship), worn => Device_Saved_Data.GetDevice(worn) == null);

    /// <summary>Puts a device into a slot. It leaves the slot it came from, and what was there before is free.</summary>
    public static bool PutOn(Device device, int ship, int slot)
    {
        if (!Fleet.Ships.IsOwned(ship) || Device_Saved_Data.GetDevice(device.instanceId) != device || (uint)slot >= Player_Device_Saved_Datas.Slots)
            return false;
        TakeOff(device);
        var worn = Player_Device_Saved_Datas.GetPlayerDevices(ship);
        worn[slot] = device.instanceId;
        Player_Device_Saved_Datas.SetPlayerDevices(ship, worn);
        return true;
    }

    public static void TakeOff(Device device)
    {
        while (Device_Saved_Data.GetPlayerUse(device.instanceId) is not -1 and var wearer)
        {
            var worn = Player_Device_Saved_Datas.GetPlayerDevices(wearer);
            for (var slot = 0; slot < worn.Length; slot++)
                if (worn[slot] == device.instanceId)
                    worn[slot] = Player_Device_Saved_Datas.Empty;
            Player_Device_Saved_Datas.SetPlayerDevices(wearer, worn);
        }
    }

    /// <summary>The short name of a ship on cells and in questions.</summary>
    public static string NameOf(int ship) => $"P{ship - 10000}";
}
