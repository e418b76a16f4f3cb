/*
 * Builds the screen that ships and drones share and leaves gaps for what differs: LayoutSubject
 * fills the stage, LayoutDetails adds to the panel. Layout runs from the stage over the head, the
 * list and the panel to the popups, and later steps use objects that earlier ones made. The
 * details slide panel ties the main panel, the sheet of abilities and the veil over the list
 * together. Presses are wired to handlers in the other half of the class, which also fills the
 * empty texts.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

// From above: the subject alive, the panel with the details and its buttons, the list, the way back.
public abstract partial class FleetBoard
{
    /// <summary>
    /// One row for each rank from Fleet.FirstRank to Fleet.HighestRank, 2 to 4. Row i stands for
    /// rank i + 2, so these have to change together.
    /// </summary>
    const int Columns = 5, Ranks = 3;
    /// <summary>
    /// PanelY, ListY and StageTop count from the board, HeadY and ButtonY from the panel. A button
    /// at -1.8 therefore lies at -0.85 - 1.8 = -2.65 on the board.
    /// </summary>
    const float PanelY = -0.85f, PanelHeight = 4.8f, ListY = -5.65f, ListHeight = 4.3f, CellPitch = 2, StageTop = 6.95f, HeadY = 1.6f;
    protected const float ButtonY = -1.8f, ButtonHeight = 0.95f;

    protected ItemGrid cells = null!;
    protected Popup_Slots popupPlayer = null!;
    protected Popup_DroneCraft popupCraft = null!;
    protected LevelButton btnUpByCoins = null!, btnUpByGems = null!;
    protected Button btnSelect = null!, btnOpenCraft = null!, btnBack = null!, btnTip = null!;
    protected Label textDispLevel = null!, textAbiTip = null!, textAbiName = null!;

    /// <summary>The details; and the place above it where the subject lives.</summary>
    protected SceneObject panelMain = null!, parentDemo = null!;

    protected readonly Ability[] allAbilityButtons = new Ability[Ranks];

    readonly Label[] textAbiInfo = new Label[Ranks], textAbiCap = new Label[Ranks];

    [Plays("Pop")] Animator textDispLevelAnim = null!;
    SelectionFrame selection = null!;
    protected SlidePanel expand = null!;
    FadeCover covers = null!;
    TypedText textDispName = null!;
    Label textDispRank = null!;
    Bar cardProgress = null!;
    SceneObject dotCraft = null!, dotSelect = null!, tipFx = null!;

    protected abstract string Title { get; }

    protected override void Layout()
    {
        Object.World("orbit");
        // Has to exist before LayoutSubject, which puts the subject into it.
        parentDemo = Object.Group(0, 3.7f, "Demo");
        LayoutSubject();

        LayoutHead();

        // Five columns of 2 make the list 10 wide. The selection frame is made from this grid, so
        // the grid comes first.
        cells = Object.List(0, ListY, Columns * CellPitch, ListHeight, CellPitch + 0.1f, Columns);
        selection = SelectionFrame.Make(cells);
        LayoutPanel();

        btnBack = Object.Edge(Anchor.Bottom).Button(-4.05f, -8.6f, 2.1f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        popupPlayer = Popup.Make<Popup_Slots>(Object);
        popupPlayer.onSelect = OnPressedButtonSlotSelect;
        popupCraft = Popup.Make<Popup_DroneCraft>(Object);
        (popupCraft.onCraft, popupCraft.onGetCards) = (OnPressedButtonCraft, OnPressedButtonBuyCards);
    }

    /// <summary>What flies above the panel.</summary>
    protected abstract void LayoutSubject();

    /// <summary>Texts and buttons that only ships or only drones have.</summary>
    protected abstract void LayoutDetails(SceneObject panel);

    // The world once more, in front of the preview and cut at the top of its stage: there the shots end.
    void LayoutHead()
    {
        const float height = 12;
        var head = Object.Group(0, 0, "Head");
        // Nearer than the details at -1.5 and the ship at -1, so shots vanish behind it.
        head.LocalPosition = new Vector3(0, 0, -1.8f);
        head.Add<SortGroup>();
        head.World("orbit");
        // The world just added is the head's only child so far, so Child(0) finds it. Anything
        // added before it would get the mask instead.
        var window = head.Child(0).Add<MaskArea>();
        (window.Offset, window.Size) = (new Vector2(0, StageTop + height / 2), new Vector2(2 * height, height));
        // The pictures are gathered before the line and the title are added, so only the world is
        // cut. The window is 12 high and centred at 6.95 + 6 = 12.95, which puts its lower edge
        // exactly on StageTop.
        var pictures = new List<Sprite>();
        head.GetAll(pictures, true);
        pictures.ForEach(picture => (picture.Mask, picture.MaskBy) = (MaskMode.Inside, window));
        head.Sliced(0, StageTop, 2 * height, 0.03f, "ui/white").Color = Palette.Caption.WithAlpha(0.4f);
        head.Edge(Anchor.Top).Title(0, 7.65f, Title, 8);
    }

    void LayoutPanel()
    {
        var details = Object.Group(0, PanelY, "Details");
        // What flies above never crosses the panel.
        details.LocalPosition += new Vector3(0, 0, -1.5f);
        details.Add<SortGroup>();
        expand = details.Add<SlidePanel>();
        // The details group already sits at PanelY, so that is taken off again: -5.65 + 0.85 =
        // -4.8 puts the veil right over the list. It is 0.2 higher than the list to cover its
        // edges.
        expand.tipCover = details.Sliced(0, ListY - PanelY, 10.1f, ListHeight + 0.2f, "ui/white").Object;
        expand.tipCover.Get<Sprite>()!.Color = Palette.Veil;
        expand.parentExpand = LayoutAbilities(details);
        panelMain = expand.panelMain = details.Panel(0, 0, 10.1f, PanelHeight);
        // The way is 4.8 - 0.2 = 4.6, a little more than the sheet's own height of 4.4.
        expand.way = PanelHeight - 0.2f;

        textDispRank = panelMain.Text(-4.25f, HeadY, "", TextStyles.Number, 7);
        panelMain.Caption(-4.25f, 2.04f, "txt_rank", 2.3f, 1.2f);
        // Fleet comes from the derived board, so this one builder picks the caption, and below it
        // the card icon, for ships or drones.
        panelMain.Caption(-3.45f, 2.04f, Fleet == Fleet.Ships ? "txt_modelandname" : "txt_drone", 2.3f, 4, Align.Left);
        textDispName = panelMain.Heading(-3.45f, HeadY, "", 5.2f).Add<TypedText>();
        textDispLevelAnim = panelMain.Group(2.1f, HeadY, "Level").Animate();
        textDispLevel = textDispLevelAnim.Object.Number(0, 0, "", 4.4f);

        panelMain.Icon(1.95f, 0.58f, "menu/card-" + (Fleet == Fleet.Ships ? "ship" : "drone"), 0.75f);
        panelMain.Caption(3.5f, 0.88f, "txt_cards", 2.3f, 2.4f);
        cardProgress = panelMain.Bar(3.5f, 0.46f, 2.44f, 0.46f, Palette.Cyan);
        btnOpenCraft = panelMain.Button(3.2f, -0.5f, 3.05f, 0.95f, Look.Blue, "txt_evolution", OnPressedButtonOpenCraftPopup, size: 4.2f);
        dotCraft = btnOpenCraft.Object.Dot(1.4f, 0.4f);
        // The panel exists by now, so the derived board can add its own parts; they use ButtonY
        // and ButtonHeight to line up with the shared buttons.
        LayoutDetails(panelMain);

        // They hide the figures while those change; name, rank and buttons stay.
        covers = panelMain.Add<FadeCover>();
        var cover = panelMain.Sliced(0, -0.05f, 9.5f, 2.3f, "ui/white");
        cover.Color = FadeCover.OnPanel;
        covers.covers.Add(cover);

        btnTip = panelMain.Button(4.05f, HeadY - 0.1f, 1.3f, 0.7f, Look.Blue, "", OnPressedButtonTip, "menu/arrow");
        panelMain.Caption(4.05f, 2.04f, "txt_ranks", 2.3f, 1.7f);
        tipFx = btnTip.Beacon();
        // The arrow that the slide panel works with is the button's own icon, which exists because
        // the button was made with one.
        expand.arrow = btnTip.icon!.Object;

        btnUpByCoins = panelMain.Part<LevelButton>(-3.15f, ButtonY);
        btnUpByGems = panelMain.Part<LevelButton>(0.2f, ButtonY);
        (btnUpByCoins.button.eventClick, btnUpByGems.button.eventClick) = (OnPressedButtonUpByCoins, OnPressedButtonUpByGems);
        btnSelect = panelMain.Button(3.4f, ButtonY, 2.7f, ButtonHeight, Look.Gold, "txt_select", OnPressedButtonSelect);
        dotSelect = btnSelect.Object.Dot(1.25f, 0.4f);
    }

    SceneObject LayoutAbilities(SceneObject details)
    {
        var sheet = details.Panel(0, 0.1f, 10.1f, PanelHeight - 0.4f);
        for (var i = 0; i < Ranks; i++)
        {
            // Each row needs its own copy. The loop has a single i that the handlers would share,
            // and after the loop every press would report 3.
            var index = i;
            // The rows lie at 0.85, -0.32 and -1.49. A step of 1.17 for rows 1.1 high leaves a gap
            // of 0.07.
            var row = sheet.Inset(0, 0.85f - i * 1.17f, 9.5f, 1.1f);
            row.Pressable(9.5f, 1.1f, () => OnPressedButtonAbility(index)).type = ButtonType.None;
            allAbilityButtons[i] = row.Part<Ability>(-4.1f, 0);
            allAbilityButtons[i].Scale = new Vector2(0.64f);
            textAbiInfo[i] = row.Body(-3.3f, 0, "", 3.5f, 5.5f);
            textAbiCap[i] = row.SoftBody(4.5f, 0, "", 3.1f, 2.1f, Align.Right);
        }
        textAbiName = sheet.Heading(-4.6f, 1.77f, "", 3.9f, 5.6f);
        textAbiTip = sheet.Text(4.6f, 1.77f, "", TextStyles.Body, 3.4f, 3.4f, Align.Right);
        // LayoutPanel hands the sheet to the slide panel as the part that expands.
        return sheet;
    }
}
