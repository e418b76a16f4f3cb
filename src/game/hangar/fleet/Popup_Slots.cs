/*
 * Shows who holds each slot of a fleet and passes the number of the pressed one to onSelect.
 * Layout makes a cell and a caption for each slot and wires the presses; SetPopup fills them for
 * the given fleet. The popup itself assigns nothing, so that is left to the listener.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>Asks which of the two places a ship or drone shall take.</summary>
public sealed class Popup_Slots : Popup
{
    /// <summary>
    /// Half the distance between the cells. The factor slot * 2 - 1 gives -1.75 and 1.75; a third
    /// slot would land at 5.25, outside the panel.
    /// </summary>
    const float PlaceX = 1.75f;

    /// <summary>Hears the chosen slot.</summary>
    public Action<int> onSelect = null!;

    public readonly Cell[] cellInPopup = new Cell[Fleet.Slots];

    readonly Label[] textPlaces = new Label[Fleet.Slots];
    Label textName = null!;

    /// <summary>Shows who flies in both places now.</summary>
    public void SetPopup(Fleet fleet, int id)
    {
        textName.SetText(fleet.GetName(id));
        for (var slot = 0; slot < Fleet.Slots; slot++)
        {
            var used = fleet.GetUsed(slot);
            // An empty slot holds an id that isn't in the list, so info is null: the cell then
            // gets no picture, -1 for rank and level, and the mark.
            var info = Array.Find(fleet.List, one => one.id == used);
            cellInPopup[slot].SetCell(used, info?.Sprite ?? "", info == null ? -1 : fleet.GetRank(used), fleet.SlotNames[slot],
                info == null ? -1 : fleet.GetLevel(used));
            textPlaces[slot].Text = fleet.DescribeSlot(slot);
            cellInPopup[slot].Marked = info == null;
        }
        SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 6);
        window.Heading(0, 2.25f, "txt_chooseslot", width: 7.4f, align: Align.Centre);
        textName = window.Caption(0, 1.6f, "", 3.2f, 7.4f);
        for (var slot = 0; slot < Fleet.Slots; slot++)
        {
            // The lambda needs its own copy. The loop variable is shared, so after the loop every
            // press would report Fleet.Slots.
            var place = slot;
            cellInPopup[slot] = window.Part<Cell>((slot * 2 - 1) * PlaceX, 0.2f);
            textPlaces[slot] = window.Caption((slot * 2 - 1) * PlaceX, -1.2f, "", 3, 3.2f);
            cellInPopup[slot].Scale = new Vector2(1.2f);
            cellInPopup[slot].SetCell(true);
            cellInPopup[slot].button.eventClick = () => onSelect(place);
        }
        window.Button(0, -2.1f, 3.6f, 1.15f, Look.Blue, "txt_close", OnPressedButtonExit);
    }
}
