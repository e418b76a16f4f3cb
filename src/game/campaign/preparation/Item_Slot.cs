using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>One kind of battle item: how many there are, and whether one comes along.</summary>
public sealed class Item_Slot : Widget
{
    IconCell cell = null!;
    CountBox count = null!;
    SceneObject fxSelected = null!, fxAdd = null!;

    public Action Click { set => cell.Click = value; }

    /// <param name="number">The stock; one that comes along is not counted any more.</param>
    public void SetInfo(int number, bool isSelected)
    {
        fxSelected.SetActive(isSelected);
        fxAdd.SetActive(number == 0);
        count.Set(isSelected ? number - 1 : number);
        count.SetActive(!isSelected);
    }

    public void SetItem(int item) => cell.Set("icons/menu/item-" + item, item);

    /// <summary>What a hand must hang on to point at the slot.</summary>
    internal SceneObject Button => cell.Object;

    protected override void Layout()
    {
        cell = Object.Cell(0, 0);
        fxSelected = cell.Object.Group(0, 0, "Selected");
        fxSelected.Sliced(0, 0, 2.25f, 2.25f, "ui/select");
        fxSelected.Picture(0.72f, 0.72f, "ui/check-on", 0.6f);
        count = cell.Object.Part<CountBox>(0.86f, -0.66f);
        fxAdd = cell.Object.Icon(0.66f, 0.66f, "menu/plus", 0.6f).Object;
    }
}
