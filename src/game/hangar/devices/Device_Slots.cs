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

    readonly FadeCover[] flashes = new FadeCover[Player_Device_Saved_Datas.Slots];

    /// <summary>Shows the devices of a ship, and whatever else changes with them, behind the flash.</summary>
    public void Swap(int ship, Action? change = null)
    {
        for (var i = 0; i < cells.Length; i++)
        {
            var slot = i;
            flashes[i].Swap(() =>
            {
                Fill(ship, slot);
                if (slot == 0)
                    change?.Invoke();
            });
        }
    }

    /// <summary>Shows them without a flash, as a screen does when it opens.</summary>
    public void Show(int ship)
    {
        for (var slot = 0; slot < cells.Length; slot++)
        {
            flashes[slot].Clear();
            Fill(ship, slot);
        }
    }

    void Fill(int ship, int slot)
    {
        var worn = Player_Device_Saved_Datas.GetPlayerDevices(ship)[slot];
        cells[slot].SetCell(Device_Saved_Data.GetDevice(worn), empty: Fleet.Ships.IsOwned(ship) ? "icons/menu/plus" : "ui/lock");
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
