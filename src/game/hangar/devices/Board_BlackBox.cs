/*
 * Runs the fusion screen, from picking four devices to showing the new one. Presses on cells and
 * slots go through PutInto, which keeps listFusionDevices, the machine, the list and the buttons
 * in step. The fusion button calls Fuse, which changes the saved devices at once, and then starts
 * the machine, whose onFused callback leads to OnFused. The two flags tell picking, fusing and
 * showing the result apart, and ShowState redraws from them and from the slots.
 */
using System.Globalization;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Fusion: four devices become one, of a rank that chance and theirs decide.</summary>
[Board(BoardID.BoardFusion)]
public sealed partial class Board_BlackBox : DeviceBoard
{
    /// <summary>
    /// Indexed like the machine's slots; null is an empty slot, and gaps may occur.
    /// </summary>
    readonly Device?[] listFusionDevices = new Device?[Inputs];

    /// <summary>The inputs are on their way into the result; then that is on show until the player goes on.</summary>
    bool isFusing, newDeviceShowing;

    int countFusion => Array.FindAll(listFusionDevices, device => device != null).Length;

    public override void OpenBoard()
    {
        base.OpenBoard();
        // Leaving during a fusion or while the result is on show loses no device, as Fuse has
        // already stored the new one; the board just starts afresh.
        isFusing = newDeviceShowing = false;
        Array.Clear(listFusionDevices);
        ResetFilter();
        for (var slot = 0; slot < Inputs; slot++)
            machine.UpdateSlotFusion(slot, null, flashes: false);
        ShowState();
    }

    protected override void OnPressedButtonBack() => Open(BoardID.BoardDevices);

    /// <summary>Takes a device into the first free slot, or out of its slot. One that a ship wears has to come off first.</summary>
    protected override void OnPressedButtonCell(Device_Cell cell)
    {
        // The list still shows the devices that are being used up.
        if (isFusing)
            return;
        // The press is not used up by closing the result: it goes on and may put the device into
        // the first slot.
        if (newDeviceShowing)
            OnPressedButtonFusionExit();
        var device = cell.Device!;
        // Looked up before the count, so that a device can still be taken out when all four slots
        // are full.
        if (Array.IndexOf(listFusionDevices, device) is >= 0 and var slot)
            PutInto(slot, null);
        else if (countFusion == Inputs)
            textFusionAnim.Trigger("Pop");
        else if (Device_Saved_Data.GetPlayerUse(device.instanceId) is not -1 and var wearer)
            Popup_Notices.Shared.SetPopup(Device_Get_Data.GetStringName(device.id),
                LanguageManager.GetText("txt_unequiptofusionquestion", DeviceRules.NameOf(wearer)), () => TakeOffAndAdd(device));
        else
            AddFusionDevice(device);
    }

    void OnPressedButtonSlot(int slot)
    {
        if (!isFusing && !newDeviceShowing && listFusionDevices[slot] != null)
            PutInto(slot, null);
    }

    void TakeOffAndAdd(Device device)
    {
        DeviceRules.TakeOff(device);
        AddFusionDevice(device);
    }

    void AddFusionDevice(Device device)
    {
        // Looks for a free slot again, because this may run from a popup's answer; without one
        // nothing happens.
        if (Array.IndexOf(listFusionDevices, null) is >= 0 and var slot)
            PutInto(slot, device);
    }

    void PutInto(int slot, Device? device)
    {
        listFusionDevices[slot] = device;
        machine.UpdateSlotFusion(slot, device, flashes: true);
        RefreshListDevices();
        ShowState();
    }

    void OnPressedButtonFusion()
    {
        // Fuse must come last in this condition: when it succeeds, the inputs are already gone
        // from the saved devices. It gives null and changes nothing unless four different devices
        // that no ship wears are in the slots.
        if (isFusing || newDeviceShowing || Fuse(listFusionDevices) is not { } made)
            return;
        AudioManager.PlayOneShot(AllClipName.Sfx_Transform1);
        isFusing = true;
        btnFusion.SetActive(false);
        // The result is written while its group is still hidden; OnFused brings it into view
        // through ShowState.
        stats.SetDeviceStats(made);
        textDeviceRank.SetText(Device_Get_Data.GetStringRank(made.rank));
        textDeviceRank.Color = Palette.Ranks[made.rank];
        textDeviceName.SetText(Device_Get_Data.GetStringName(made.id));
        textDeviceLevel.SetText($"Lvl. {Device_Get_Data.GetStringLv(made.lv)}");
        machine.Fuse(made);
    }

    void OnFused()
    {
        (isFusing, newDeviceShowing) = (false, true);
        // Emptied before the list is refreshed, since FillCell marks a cell as used by looking
        // into these slots.
        Array.Clear(listFusionDevices);
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        RefreshListDevices();
        ShowState();
    }

    void OnPressedButtonFusionExit()
    {
        newDeviceShowing = false;
        for (var slot = 0; slot < Inputs; slot++)
            machine.UpdateSlotFusion(slot, null, flashes: false);
        machine.Setup();
        ShowState();
    }

    protected override void FillCell(Device_Cell cell, Device? device)
    {
        cell.SetCell(device, showsWearer: true);
        cell.SetUse(Array.IndexOf(listFusionDevices, device) >= 0);
    }

    void ShowState()
    {
        var count = countFusion;
        btnFusion.SetActive(!newDeviceShowing);
        btnFusionExit.SetActive(newDeviceShowing);
        btnFusion.SetText("txt_counted", "txt_fusion", count, Inputs);
        btnFusion.Look = count == Inputs ? Look.Gold : Look.Grey;
        parentChances.SetActive(!newDeviceShowing);
        parentResult.SetActive(newDeviceShowing);
        SetFusionQuatity();
    }

    void SetFusionQuatity()
    {
        // One or more devices of rank 0 and nothing else give 40 * 100000 and 60 * 66666.7, which
        // are equal, so the first two ranks show 50.0% and the rest a dash. Without inputs every
        // chance is 0.
        var rankQuality = GetFusionRankQuality(Array.ConvertAll(listFusionDevices, device => device?.rank ?? -1));
        for (var rank = 0; rank < maxRank; rank++)
        {
            var chance = rankQuality[rank];
            textRankQuality[rank].SetText(chance > 0 ? (chance * 100).ToString("0.0", CultureInfo.InvariantCulture) + "%" : "-");
            textRankQuality[rank].Parent!.Fade = chance > 0 ? 1 : 0.5f;
            chanceBars[rank].Fill = chance;
        }
    }
}
