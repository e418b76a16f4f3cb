/*
 * Offers left and right as two buttons and lights the saved one. A press goes through Pick, which
 * saves the side and then has Refresh redraw both lights from the saved value.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The side of the buttons in play.</summary>
public sealed class SideChoice : Widget
{
    const float Width = ControlButton.Width, Height = ControlButton.Height, Pitch = Width + 0.08f;

    readonly SceneObject[] lights = new SceneObject[2];

    /// <summary>Marks the saved one.</summary>
    public void Refresh()
    {
        // Needs Layout to have filled the lights.
        for (var i = 0; i < lights.Length; i++)
            lights[i].SetActive(i == GameDatas.UILeftRight);
    }

    /// <param name="side">0 left, 1 right.</param>
    public void Pick(int side)
    {
        GameDatas.UILeftRight = side;
        Refresh();
    }

    protected override void Layout()
    {
        for (var i = 0; i < lights.Length; i++)
        {
            // Each button captures its own copy of i; the shared loop variable would be 2 by the
            // time of a press.
            var (side, place) = (i, Object.Inset((i - 0.5f) * Pitch, 0, Width, Height));
            lights[i] = place.Sliced(0, 0, Width, Height, "ui/button-blue").Object;
            place.Text(0, 0.02f, i == 0 ? "txt_left" : "txt_right", TextStyles.ButtonBlue, 2.9f, Width - 0.25f);
            place.Pressable(Width, Height, () => Pick(side));
        }
    }
}
