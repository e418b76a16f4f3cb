using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Base of the two screens that show the inventory: its list behind a filter.</summary>
public abstract class DeviceBoard : Board
{
    const int Columns = 5;
    const float ListY = -5.35f, ListHeight = 4.95f, CellPitch = 2;

    protected ItemGrid parentCells = null!;
    protected Filter_List filter = null!;

    /// <summary>The devices that pass the filter; each cell of the list shows the one of its place.</summary>
    protected List<Device> listDevices = [];

    FilterType typeFilter;
    int typeDeviceFilter = -1;

    /// <summary>Cells behind the devices.</summary>
    protected virtual int ExtraCells => 0;

    protected abstract void OnPressedButtonCell(Device_Cell cell);
    protected abstract void FillCell(Device_Cell cell, Device? device);

    /// <summary>Entries 0 to 2 are all, free and worn devices, the others one type each.</summary>
    protected virtual void OnPressedButtonFilter(int entry)
    {
        typeFilter = (FilterType)Math.Min(entry, (int)FilterType.ByType);
        typeDeviceFilter = entry - (int)FilterType.ByType;
        RefreshListDevices();
        parentCells.view!.SetToStart();
    }

    protected void ResetFilter()
    {
        filter.SetFilter(0);
        OnPressedButtonFilter(0);
    }

    protected void RefreshListDevices()
    {
        listDevices = Device_Saved_Data.GetListDevices(typeFilter, typeDeviceFilter, false);
        parentCells.Show<Device_Cell>(listDevices.Count + ExtraCells, (cell, i) =>
        {
            FillCell(cell, i < listDevices.Count ? listDevices[i] : null);
            cell.button.eventClick = () => OnPressedButtonCell(cell);
        });
    }

    /// <summary>The cell of a device, null while the filter hides it.</summary>
    protected Device_Cell? CellOf(Device? device) =>
        device != null && listDevices.IndexOf(device) is >= 0 and var i ? parentCells.Object.Child(i).Get<Device_Cell>() : null;

    /// <summary>Places the list and, over it, the way back and the filter.</summary>
    protected void LayoutList() => parentCells = Object.List(0, ListY, Columns * CellPitch, ListHeight, CellPitch + 0.1f, Columns);

    protected SceneObject LayoutFoot()
    {
        var foot = Object.Edge(Anchor.Bottom);
        foot.LocalPosition = new Vector3(0, 0, -1.6f);
        filter = foot.Part<Filter_List>(-0.95f, -8.6f);
        filter.onSelect = OnPressedButtonFilter;
        foot.Button(-4.05f, -8.6f, 2.1f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        return foot;
    }

    public override void Escape()
    {
        if (filter.IsOpen)
            filter.OnPressedButtonClose();
        else
            OnPressedButtonBack();
    }

    protected abstract void OnPressedButtonBack();
}
