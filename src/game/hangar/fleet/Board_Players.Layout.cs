using Quorvane.Core;

namespace Quorvane.Hangar;

public sealed partial class Board_Players
{
    const float UnlockX = 2.45f, StarPitch = 0.5f;
    const int Stars = 5;

    /// <summary>How much of its way a ship sways here, and how large it is.</summary>
    const float Sway = 0.25f, ShipSize = 1.5f;

    readonly Sprite[] starBar = new Sprite[Stars];
    SceneObject parentPlayerDemo = null!, parentStars = null!;
    Device_Slots slots = null!;
    Button btnBuyNow = null!, btnUnlockNow = null!;
    Label textPlayerDesc = null!, textPlayerPower = null!;

    protected override string Title => "txt_ships";

    protected override void LayoutSubject()
    {
        var light = parentDemo.Picture(0, -1.15f, "ui/cone", 6.6f);
        light.Color = Color.White.WithAlpha(0.45f);
        parentDemo.Picture(0, -1.35f, "ui/stand", 5);
        parentPlayerDemo = parentDemo.Group(0, 0.55f, "Player");
        parentPlayerDemo.LocalPosition += new Vector3(0, 0, -1);
        parentPlayerDemo.Scale = new Vector2(Sway);

        // Shots pass below what surrounds the ship.
        var around = Object.Group(0, 3.7f, "Around");
        around.LocalPosition += new Vector3(0, 0, -1.4f);
        around.Add<SortGroup>();
        slots = around.Part<Device_Slots>(0, 1.05f);
        slots.onPress = OnPressedButtonDeviceSlot;
        around.RoundButton(-4.2f, -1.2f, 1.05f, "menu/edit", OnPressedButtonBuySkin).Object.Caption(0, -0.68f, "txt_skins", 2.6f);
        around.RoundButton(4.2f, -1.2f, 1.05f, "menu/target", OnPressedButtonTryPlayer).Object.Caption(0, -0.68f, "txt_testflight", 2.6f);
        parentStars = around.Group(0, 2.75f, "Stars");
        for (var i = 0; i < Stars; i++)
        {
            var x = (i - (Stars - 1) / 2f) * StarPitch;
            parentStars.Icon(x, 0, "menu/star-off", 0.55f);
            starBar[i] = parentStars.Icon(x, 0, "menu/star", 0.55f);
        }
    }

    protected override void LayoutDetails(SceneObject panel)
    {
        textPlayerPower = panel.Number(-4.65f, 0.85f, "", 4, 5.9f, Align.Left);
        textPlayerDesc = panel.Body(-4.65f, -0.2f, "", 3.7f);
        textPlayerDesc.WrapWidth = 5.8f;
        btnBuyNow = panel.Button(UnlockX, ButtonY, 4.6f, ButtonHeight, Look.Blue, "txt_unlock", OnPressedButtonBuyNow);
        btnUnlockNow = panel.Button(UnlockX, ButtonY, 4.6f, ButtonHeight, Look.Green, "txt_unlocknow", OnPressedButtonUnlockNow);
    }

    PlanePreviewMove MakePreview(int id)
    {
        var place = parentPlayerDemo.Group(0, 0, "Preview " + id);
        var ship = Templates.Make("Prefabs/PreviewPlayers/Player_" + id, place)!;
        ship.Scale = new Vector2(ShipSize / Sway);
        return place.Add<PlanePreviewMove>();
    }

    void ShowStars(float rating)
    {
        parentStars.SetActive(rating > 0);
        for (var i = 0; i < Stars; i++)
            starBar[i].Fill = Math.Clamp(rating - i, 0, 1);
    }
}
