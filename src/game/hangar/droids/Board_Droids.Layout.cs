/*
 * Builds the droid screen and keeps the references that the class's other half fills when a droid
 * is selected. Layout sets the stage, the list of droids, the details panel and the unlock popup,
 * in that order. LayoutPanel adds a panel that slides to uncover a tip, and wires the buttons for
 * levels and unlocking.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

public sealed partial class Board_Droids
{
    const float PanelY = -1.05f, PanelHeight = 4.2f, TipHeight = 2.2f, ButtonY = -1.35f, CellPitch = 2.4f;

    ItemGrid cells = null!;
    SelectionFrame cellSelected = null!;
    SlidePanel expand = null!;
    FadeCover covers = null!;
    Popup_DroidUnlock popupUnlock = null!;
    Sprite avatarRenderer = null!;
    TypedText textDispName = null!;
    Label textDispRank = null!, textDispLevel = null!, textDispDamage = null!, textDispInfo = null!;
    LevelButton btnUpByCoins = null!, btnUpByGems = null!;
    Button btnUnlock = null!;
    SceneObject focusUnlock = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        Object.Edge(Anchor.Top).Title(0, 7.55f, "txt_droids", 8);
        Object.Picture(0, 2.55f, "ui/cone", 6.6f).Color = Color.White.WithAlpha(0.45f);
        Object.Picture(0, 2.35f, "ui/stand", 5);
        var hover = Object.Group(0, 4.5f, "Hover");
        avatarRenderer = hover.Picture(0, 0, "", 3.2f);
        Rigs.Build("hover", hover);
        // One row with a column for each droid: 3 * 2.4 = 7.2 wide, so a new droid widens the list
        // by itself.
        cells = Object.List(0, -5, DroidRules.Count * CellPitch, CellPitch, CellPitch, DroidRules.Count);
        cellSelected = SelectionFrame.Make(cells);
        LayoutPanel(Object.Group(0, PanelY, "Details"));
        Object.Edge(Anchor.Bottom).Button(-4.05f, -8.6f, 2.1f, 1.15f, Look.Blue, "txt_back", Escape);
        popupUnlock = Popup.Make<Popup_DroidUnlock>(Object);
        popupUnlock.onUnlock = OnPressedButtonUnlock;
    }

    void LayoutPanel(SceneObject details)
    {
        expand = details.Add<SlidePanel>();
        // The panel slides by the height of the tip and a gap of 0.2, 2.4 in all.
        expand.way = TipHeight + 0.2f;
        expand.tipCover = details.Sliced(0, -4, 10.1f, CellPitch + 0.4f, "ui/white").Object;
        expand.tipCover.Get<Sprite>()!.Color = Palette.Veil;
        // The cover lies over the list of droids, and a press on it toggles the panel. The area
        // that takes the press is 7 high, more than the 2.8 of the picture.
        expand.tipCover.Pressable(10.1f, 7, expand.Toggle).type = ButtonType.None;
        // Centred at (4.2 - 2.2) / 2 = 1, the tip ends at 2.1, level with the top of the main
        // panel. It is made before that panel, which hides it until it slides.
        expand.parentExpand = details.Panel(0, (PanelHeight - TipHeight) / 2, 10.1f, TipHeight);
        expand.parentExpand.Body(0, 0, "txt_droid_tip", 4, 9, Align.Centre);
        var panel = expand.panelMain = details.Panel(0, 0, 10.1f, PanelHeight);
        textDispRank = panel.Text(-4.25f, 1.4f, "", TextStyles.Number, 7);
        textDispName = panel.Heading(-3.45f, 1.4f, "", 5.2f).Add<TypedText>();
        textDispLevel = panel.Number(2.1f, 1.4f, "", 4.4f);
        textDispDamage = panel.Number(-4.65f, 0.55f, "", 4, align: Align.Left);
        textDispInfo = panel.Body(-4.65f, -0.2f, "", 3.7f, 9.2f);
        covers = panel.Add<FadeCover>();
        // Spans -0.7 to 0.9, so it covers the damage and the description but leaves the row with
        // rank, name and level open.
        var cover = panel.Sliced(0, 0.1f, 9.5f, 1.6f, "ui/white");
        cover.Color = FadeCover.OnPanel;
        covers.covers.Add(cover);
        expand.arrow = panel.Button(4.05f, 1.4f, 1.3f, 0.8f, Look.Blue, "", expand.Toggle, "menu/arrow").icon!.Object;
        btnUpByCoins = panel.Part<LevelButton>(-1.7f, ButtonY);
        btnUpByGems = panel.Part<LevelButton>(1.7f, ButtonY);
        (btnUpByCoins.button.eventClick, btnUpByGems.button.eventClick) = (() => LevelUp(TypeResource.Coins), () => LevelUp(TypeResource.Gems));
        // Only opens the popup. The lambda reads cellIndexCurrent when pressed, so it asks about
        // the droid selected at that time.
        btnUnlock = panel.Button(0, ButtonY, 6.5f, 0.95f, Look.Blue, "txt_unlock", () => popupUnlock.SetPopup(cellIndexCurrent));
        focusUnlock = btnUnlock.Object.Dot(3.15f, 0.4f);
    }
}
