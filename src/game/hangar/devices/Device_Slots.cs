using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The four devices of a ship, two on either side of it. They flash while they change.</summary>
public sealed class Device_Slots : Widget
{
    const float SideX = 4.2f, RowPitch = 1.6f, Size = 1.45f;

    public readonly Device_Cell[] cells = new Device_Cell[Player_Device_Saved_Datas.Slots];

    /// <summary>Hears the number of the slot that was pressed.</summary>
    public Action<int> onPress = null!;

    /// <summary>The picture of an empty slot.</summary>
    public string empty = "icons/menu/plus";

    readonly FadeCover[] flashes = new FadeCover[Player_Device_Saved_Datas.Slots];
    readonly string[] pictures = new string[Player_Device_Saved_Datas.Slots];

    /// <summary>Shows the devices of a ship; the slots that change flash.</summary>
    public void Swap(int ship) => Show(ship, flash: true);

    /// <summary>Shows them as they are, as a screen does when it opens.</summary>
    public void Show(int ship) => Show(ship, flash: false);

    void Show(int ship, bool flash)
    {
        var worn = Player_Device_Saved_Datas.GetPlayerDevices(ship);
        var place = Fleet.Ships.IsOwned(ship) ? empty : "ui/lock";
        for (var i = 0; i < cells.Length; i++)
        {
            var (cell, device) = (cells[i], Device_Saved_Data.GetDevice(worn[i]));
            var picture = device?.GetDataString() ?? place;
            if (flash && picture == pictures[i])
                continue;
            pictures[i] = picture;
            if (flash)
                flashes[i].Swap(() => cell.SetCell(device, empty: place));
            else
            {
                flashes[i].Clear();
                cell.SetCell(device, empty: place);
            }
        }
    }

    protected override void Layout()
    {
        for (var i = 0; i < cells.Length; i++)
        {
            var slot = i;
            var cell = cells[i] = Object.Part<Device_Cell>(i % 2 == 0 ? -SideX : SideX, i < 2 ? RowPitch / 2 : -RowPitch / 2);
            cell.Scale = new Vector2(Size / Cell.Size);
            cell.button.eventClick = () => onPress(slot);
            flashes[i] = cell.AddFlash();
        }
    }
}
