/*
 * Turns a reward index into translated text: Of gives the name and prefers the exact card owner or
 * device when it is known, while Info gives the use, which depends on the index alone.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

/// <summary>What a reward is called, and what it is good for.</summary>
static class RewardNames
{
    /// <param name="cardOf">The drone or ship whose cards they are, counted from 0; -1 for a random one.</param>
    public static string Of(int index, int cardOf = -1, Device? device = null) => index switch
    {
        Granting.DroneCards when cardOf >= 0 => Cards(Fleet.Drones, cardOf),
        Granting.ShipCards when cardOf >= 0 => Cards(Fleet.Ships, cardOf),
        _ when device != null => Device_Get_Data.GetStringName(device.id),
        >= Granting.Devices and < Granting.DroneExp =>
            LanguageManager.GetText("txt_reward_name_" + Granting.Devices, Device_Get_Data.GetStringRank(index - Granting.Devices)),
        _ => LanguageManager.GetText("txt_reward_name_" + index),
    };

    /// <summary>
    /// Kinds of one family share a text: index 10 reads key 8 and index 17 reads key 16, while the
    /// battle items 2 to 5 read their own, 0 to 3.
    /// </summary>
    public static string Info(int index) => LanguageManager.GetText(index switch
    {
        >= Granting.Items and < Granting.Overdrive => "txt_item_desc_" + (index - Granting.Items),
        Granting.Overdrive => "txt_overdrive_desc",
        >= Granting.Devices and < Granting.DroneExp => "txt_reward_info_" + Granting.Devices,
        >= Granting.Keys and < Granting.WingCoins => "txt_reward_info_" + Granting.Keys,
        _ => "txt_reward_info_" + index,
    });

    /// <summary>
    /// The place is a position in the fleet's list; the name is looked up by the id found there.
    /// </summary>
    static string Cards(Fleet fleet, int place) => LanguageManager.GetText("txt_reward_cardsof", fleet.GetName(fleet.List[place].id));
}
