/*
 * Stores one number per ship and slot, so a loadout is read into a fresh array, changed there, and
 * kept only when the whole array is written back.
 */
using Quorvane.Online;

namespace Quorvane.Data;

/// <summary>The devices that each ship wears in its four slots.</summary>
public static class Player_Device_Saved_Datas
{
    public const int Slots = 4;
    public const int Empty = -1;

    internal static readonly SavedFlag wasUsed = new("FIRST_INSTALL_DEVICE");
    static readonly SavedKeys keys = new("PLAYER_DEVICE_");

    /// <summary>The instance ids in the ship's slots.</summary>
    public static int[] GetPlayerDevices(int id)
    {
        var devices = new int[Slots];
        for (var slot = 0; slot < Slots; slot++)
            devices[slot] = Store.GetInt(keys[id, slot], Empty);
        return devices;
    }

    /// <summary>
    /// Needs four entries; a shorter array throws after its earlier slots are already stored.
    /// </summary>
    public static void SetPlayerDevices(int id, int[] devices)
    {
        for (var slot = 0; slot < Slots; slot++)
            Store.Set(keys[id, slot], devices[slot]);
        // An all-empty save stops before First, so it does not use up the one-time flag.
        if (Array.Exists(devices, device => device != Empty) && wasUsed.First())
            FBLogEvents.LogEventUseFutures(TestFeature.EquipDevices);
    }
}
