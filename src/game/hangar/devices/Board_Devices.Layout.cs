/*
 * Builds the inventory screen: the ship with its slots on top, below it the panel of the chosen
 * device, then the list and the foot. Layout makes the parts once and wires their presses to the
 * board's handlers; ShowShip, SwapPanel and CheckButtons fill and switch them later.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

public sealed partial class Board_Devices
{
    const float StageY = 4, PanelY = -0.55f, PanelHeight = 4.2f;

    SelectionFrame cellSelected = null!;
    Device_Slots slots = null!;
    Device_Popup_Equip popupEquipScript = null!;
    SceneObject playerParent = null!;
    Label textSelect = null!, textDeviceRank = null!, textDeviceLevel = null!;
    TypedText textDeviceName = null!;
    Device_Cell deviceIcon = null!;
    Device_Stats stats = null!;
    FadeCover covers = null!;
    Button btnEquip = null!, btnUnequip = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.55f, "txt_devices", 8);
        textSelect = top.Caption(0, 6.75f, "", 3.2f, 9.6f);
        LayoutShip();
        LayoutPanel();
        LayoutList();
        // One frame serves the whole list; MarkCell moves it to the chosen cell or hides it.
        cellSelected = SelectionFrame.Make(parentCells);
        LayoutFoot().Button(3.25f, -8.6f, 3.6f, 1.15f, Look.Blue, "txt_fusion", OnPressedButtonBlackBox, "menu/fusion");
        popupEquipScript = Popup.Make<Device_Popup_Equip>(Object);
    }

    void LayoutShip()
    {
        var stage = Object.Group(0, StageY, "Ship");
        stage.Picture(0, -1.6f, "ui/cone", 6.2f).Color = Color.White.WithAlpha(0.45f);
        stage.Picture(0, -1.8f, "ui/stand", 4.6f);
        var hover = stage.Group(0, 0.2f, "Hover");
        // Holds nothing but the ship, because ShowShip destroys all its children before it makes
        // the next one. The scale sits here so that it applies to each ship.
        playerParent = hover.Group();
        playerParent.Scale = new Vector2(1.45f);
        Rigs.Build("hover", hover);
        slots = stage.Part<Device_Slots>(0, 0.9f);
        (slots.onPress, slots.empty) = (OnPressedButtonSlotDevice, "icons/menu/devices");
        stage.RoundButton(-4.2f, -1.35f, 1.2f, "menu/arrow", OnPressedButtonPrevPlayer).icon!.FlipX = true;
        stage.RoundButton(4.2f, -1.35f, 1.2f, "menu/arrow", OnPressedButtonNextPlayer);
    }

    void LayoutPanel()
    {
        var panel = Object.Panel(0, PanelY, 10.1f, PanelHeight);
        deviceIcon = panel.Part<Device_Cell>(-3.65f, 0.5f);
        // The cell is only a picture here, so its button is switched off.
        deviceIcon.button.Enabled = false;
        textDeviceRank = panel.Text(-2.05f, 1.5f, "", TextStyles.Number, 6.6f);
        textDeviceName = panel.Heading(-1.4f, 1.5f, "", 4.8f).Add<TypedText>();
        textDeviceLevel = panel.Text(4.65f, 1.5f, "", TextStyles.Number, 4, 0, Align.Right);
        stats = panel.Part<Device_Stats>(-2.5f, 0.2f);
        // Both buttons share one place, which works because CheckButtons shows at most one of
        // them.
        btnEquip = panel.Button(3.1f, -1.4f, 3.2f, 1, Look.Gold, "txt_equip", OnPressedButtonEquip);
        btnUnequip = panel.Button(3.1f, -1.4f, 3.2f, 1, Look.Blue, "txt_unequip", OnPressedButtonUnequip);

        // The cover reaches from -0.625 to 1.325 in height, over the icon and the stats, and
        // leaves the buttons below free. Select hands SwapPanel to it, so the content changes
        // through the cover.
        covers = panel.Add<FadeCover>();
        var cover = panel.Sliced(0, 0.35f, 9.5f, 1.95f, "ui/white");
        cover.Color = FadeCover.OnPanel;
        covers.covers.Add(cover);
    }
}
