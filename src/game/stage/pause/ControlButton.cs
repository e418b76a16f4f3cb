using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>Stands for one way to steer.</summary>
public sealed class ControlButton : Widget
{
    public const float Width = 1.98f, Height = 0.8f;

    public int type;
    public SceneObject selectObj = null!;

    /// <summary>Takes its way of steering, also when it is deselected: so deselect the old one first.</summary>
    public void Select(bool selected)
    {
        GameDatas.TypeControl = type;
        selectObj.SetActive(selected);
    }

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        selectObj = Object.Sliced(0, 0, Width, Height, "ui/button-blue").Object;
        selectObj.SetActive(false);
    }
}
