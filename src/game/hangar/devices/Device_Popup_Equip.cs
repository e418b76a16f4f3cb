/*
 * Shows the slots of one ship and hands the index of the pressed one to a callback; it changes no
 * saved device itself. SetPopup fills the cells that Layout built, keeps the callback and opens
 * the window. A press runs through OnPressedButtonSlot, while the close button leaves without
 * calling back.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Asks which of a ship's four slots a device shall take.</summary>
public sealed class Device_Popup_Equip : Popup
{
    const float Pitch = 1.95f;

    public readonly Device_Cell[] listEquipSlot = new Device_Cell[Player_Device_Saved_Datas.Slots];

    readonly Pointer pointer = new();
    Label textSelectInPopup = null!;
    Action<int> confirmAction = null!;

    /// <param name="isFirst">Whether a hand shows the player what to do.</param>
    public void SetPopup(int ship, bool isFirst, Action<int> confirmAction)
    {
        this.confirmAction = confirmAction;
        textSelectInPopup.SetText("txt_selectdeviceforplane", $"[{DeviceRules.NameOf(ship)}]");
        var worn = Player_Device_Saved_Datas.GetPlayerDevices(ship);
        for (var slot = 0; slot < listEquipSlot.Length; slot++)
            listEquipSlot[slot].SetCell(Device_Saved_Data.GetDevice(worn[slot]), empty: "icons/menu/plus");
        SetActive(true);
        // FreeSlot gives -1 when all slots are taken, and Max turns that into 0, so the hand then
        // points at the first slot.
        pointer.PointAt(isFirst ? listEquipSlot[Math.Max(DeviceRules.FreeSlot(ship), 0)].Object : null);
    }

    public void OnPressedButtonSlot(int index)
    {
        Hide();
        confirmAction(index);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.8f, 5.6f);
        window.Heading(0, 2.05f, "txt_chooseslot", width: 7.8f, align: Align.Centre);
        textSelectInPopup = window.Caption(0, 1.4f, "", 3.2f, 7.8f);
        for (var i = 0; i < listEquipSlot.Length; i++)
        {
            // A copy for each pass: the lambdas would otherwise share i, and each press would
            // report the array's length.
            var slot = i;
            listEquipSlot[i] = window.Part<Device_Cell>((i - 1.5f) * Pitch, 0.05f);
            listEquipSlot[i].button.eventClick = () => OnPressedButtonSlot(slot);
        }
        window.Button(0, -1.9f, 3.6f, 1.15f, Look.Blue, "txt_close", OnPressedButtonExit);
    }
}
