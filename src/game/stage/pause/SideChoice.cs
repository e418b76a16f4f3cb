using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The side of the buttons in play, as two small pictures of the screen.</summary>
public sealed class SideChoice : Widget
{
    const float Width = 1.44f, Height = 1.05f, Pitch = 1.54f;

    readonly SceneObject[] lights = new SceneObject[2];

    /// <summary>Marks the saved one.</summary>
    public void Refresh()
    {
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
            var (side, place) = (i, Object.Inset((i - 0.5f) * Pitch, 0, Width, Height));
            lights[i] = place.Sliced(0, 0, Width, Height, "ui/button-blue").Object;
            var middle = i == 0 ? -0.46f : 0.46f;
            for (var dot = -1; dot <= 1; dot++)
                place.Picture(middle, dot * 0.25f + 0.02f, "ui/disc", 0.18f).Color = Palette.Text;
            place.Icon(-middle * 0.4f, 0, "menu/ships", 0.56f);
            place.Pressable(Width, Height, () => Pick(side));
        }
    }
}
