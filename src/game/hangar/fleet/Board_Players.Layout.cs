/*
 * Builds what only the ships' screen shows: the stand with the preview, the device slots and stars
 * around it, and the ships' own texts and unlock buttons. The base layout calls LayoutSubject
 * before LayoutDetails, and the fields filled there are used later by the other half of the class.
 * Previews aren't built here in advance; MakePreview makes one when a ship is first chosen.
 */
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
    Label textPlayerDesc = null!, textPlayerPower = null!, textLent = null!;

    protected override string Title => "txt_ships";

    protected override void LayoutSubject()
    {
        var light = parentDemo.Picture(0, -1.15f, "ui/cone", 6.6f);
        light.Color = Color.White.WithAlpha(0.45f);
        parentDemo.Picture(0, -1.35f, "ui/stand", 5);
        parentPlayerDemo = parentDemo.Group(0, 0.55f, "Player");
        // Depth orders the layers, and lower is nearer: the ship at -1, its surroundings at -1.4,
        // the details panel at -1.5 and the head at -1.8.
        parentPlayerDemo.LocalPosition += new Vector3(0, 0, -1);
        // The group shrinks everything in it to a quarter, movement included. MakePreview enlarges
        // the ship to make up for that.
        parentPlayerDemo.Scale = new Vector2(Sway);

        // Shots pass below what surrounds the ship.
        var around = Object.Group(0, 3.7f, "Around");
        around.LocalPosition += new Vector3(0, 0, -1.4f);
        around.Add<SortGroup>();
        slots = around.Part<Device_Slots>(0, 1.05f);
        slots.onPress = OnPressedButtonDeviceSlot;
        AddClosed(around, -4.2f, "menu/edit", "txt_skins", OnPressedButtonBuySkin);
        AddClosed(around, 4.2f, "menu/target", "txt_testflight", OnPressedButtonTryPlayer);
        foreach (var x in (ReadOnlySpan<float>)[-4.2f, 4.2f])
            around.Caption(x, 2.82f, "txt_devices", 2.5f, 2.1f);
        parentStars = around.Group(0, 2.85f, "Stars");
        parentStars.Caption(-1.4f, 0, "txt_rating", 2.5f, 1.6f, Align.Right);
        for (var i = 0; i < Stars; i++)
        {
            // Centres the row on the group: the five stars stand at -1, -0.5, 0, 0.5 and 1.
            var x = (i - (Stars - 1) / 2f) * StarPitch;
            parentStars.Icon(x, 0, "menu/star-off", 0.55f);
            starBar[i] = parentStars.Icon(x, 0, "menu/star", 0.55f);
        }
    }

    // Its press only brings a notice, so it looks closed.
    static void AddClosed(SceneObject around, float x, string icon, string text, Action click)
    {
        var button = around.RoundButton(x, -1.15f, 1.05f, icon, click);
        button.Add<SetGraysale>();
        button.icon!.Add<SetGraysale>();
        button.Object.Picture(0.38f, -0.28f, "ui/lock", 0.48f);
        button.Object.Caption(0, -0.7f, text, 2.6f, 2).Color = Palette.Disabled;
    }

    protected override void LayoutDetails(SceneObject panel)
    {
        textPlayerPower = panel.Number(-4.65f, 0.82f, "", 4, 5.9f, Align.Left);
        panel.SoftBody(-4.65f, 0.4f, "txt_attack_shares", 2.9f, 5.9f);
        textLent = panel.Text(-4.65f, ButtonY, "txt_lent_info", TextStyles.Body, 3.3f, 4.6f, Align.Left);
        textLent.Color = Palette.Gold;
        textPlayerDesc = panel.Body(-4.65f, -0.48f, "", 3.5f);
        textPlayerDesc.WrapWidth = 5.8f;
        // Both unlock buttons start in the same place. SetActiveButtons moves this one to the left
        // when the other is offered as well.
        btnBuyNow = panel.Button(UnlockX, ButtonY, 4.6f, ButtonHeight, Look.Blue, "txt_unlock", OnPressedButtonBuyNow);
        btnUnlockNow = panel.Button(UnlockX, ButtonY, 4.6f, ButtonHeight, Look.Gold, "txt_unlocknow", OnPressedButtonUnlockNow);
    }

    PlanePreviewMove MakePreview(int id)
    {
        var place = parentPlayerDemo.Group(0, 0, "Preview " + id);
        var ship = Templates.Make("Prefabs/PreviewPlayers/Player_" + id, place)!;
        // 1.5 / 0.25 makes 6, and the parent's scale of 0.25 brings that back to 1.5 on screen.
        // Only the ship is enlarged; the mover sits on the group around it, so its way stays
        // small.
        ship.Scale = new Vector2(ShipSize / Sway);
        return place.Add<PlanePreviewMove>();
    }

    void ShowStars(float rating)
    {
        // A rating of 0 hides the whole row. With 3.5 the first three stars are full, the fourth
        // gets 0.5, and the fifth would get -0.5, which the clamp turns into 0.
        parentStars.SetActive(rating > 0);
        for (var i = 0; i < Stars; i++)
            starBar[i].Fill = Math.Clamp(rating - i, 0, 1);
    }
}
