using Quorvane.Core;

namespace Quorvane.Hangar;

// From above: the subject alive, the panel with the details and its buttons, the list, the way back.
public abstract partial class FleetBoard
{
    const int Columns = 5, Ranks = 3;
    const float PanelY = -0.85f, PanelHeight = 4.8f, ListY = -5.65f, ListHeight = 4.3f, CellPitch = 2;
    protected const float ButtonY = -1.8f, ButtonHeight = 0.95f;

    static readonly Color coverColor = Color.Hex("17305C");

    protected ItemGrid cells = null!;
    protected Popup_Slots popupPlayer = null!;
    protected Popup_DroneCraft popupCraft = null!;
    protected Button btnUpByCoins = null!, btnUpByGems = null!, btnSelect = null!, btnOpenCraft = null!, btnBack = null!, btnTip = null!;
    protected Label textDispLevel = null!, textAbiTip = null!, textAbiInfo = null!, textAbiName = null!;

    /// <summary>The details; and the place above it where the subject lives.</summary>
    protected SceneObject panelMain = null!, parentDemo = null!;

    protected readonly Ability[] allAbilityButtons = new Ability[Ranks];

    [Plays("Pop")] Animator textDispLevelAnim = null!;
    SelectionFrame selection = null!;
    protected SlidePanel expand = null!;
    FadeCover covers = null!;
    TypedText textDispName = null!;
    Label textDispRank = null!;
    Bar cardProgress = null!;
    SceneObject dotCraft = null!, dotSelect = null!;

    protected abstract string Title { get; }

    protected override void Layout()
    {
        Object.World("orbit");
        parentDemo = Object.Group(0, 3.7f, "Demo");
        LayoutSubject();

        // The shots of the preview pass below the title.
        var top = Object.Edge(Anchor.Top);
        top.LocalPosition = new Vector3(0, 0, -1.8f);
        top.Add<SortGroup>();
        top.Title(0, 7.55f, Title, 8);

        cells = Object.List(0, ListY, Columns * CellPitch, ListHeight, CellPitch + 0.1f, Columns);
        selection = SelectionFrame.Make(cells);
        LayoutPanel();

        btnBack = Object.Edge(Anchor.Bottom).Button(-4.1f, -8.6f, 1.9f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        popupPlayer = Popup.Make<Popup_Slots>(Object);
        popupPlayer.onSelect = OnPressedButtonSlotSelect;
        popupCraft = Popup.Make<Popup_DroneCraft>(Object);
        (popupCraft.onCraft, popupCraft.onGetCards) = (OnPressedButtonCraft, OnPressedButtonBuyCards);
    }

    /// <summary>What flies above the panel.</summary>
    protected abstract void LayoutSubject();

    /// <summary>Texts and buttons that only ships or only drones have.</summary>
    protected abstract void LayoutDetails(SceneObject panel);

    void LayoutPanel()
    {
        var details = Object.Group(0, PanelY, "Details");
        // What flies above never crosses the panel.
        details.LocalPosition += new Vector3(0, 0, -1.5f);
        details.Add<SortGroup>();
        expand = details.Add<SlidePanel>();
        expand.tipCover = details.Sliced(0, ListY - PanelY, 10.1f, ListHeight + 0.2f, "ui/white").Object;
        expand.tipCover.Get<Sprite>()!.Color = Palette.Veil;
        expand.parentExpand = LayoutAbilities(details);
        panelMain = expand.panelMain = details.Panel(0, 0, 10.1f, PanelHeight);
        expand.way = PanelHeight - 0.2f;

        textDispRank = panelMain.Text(-4.2f, 1.75f, "", TextStyles.Number, 8);
        textDispName = panelMain.Heading(-3.45f, 1.75f, "", 5.4f).Add<TypedText>();
        textDispLevelAnim = panelMain.Group(2.2f, 1.75f, "Level").Animate();
        textDispLevel = textDispLevelAnim.Object.Number(0, 0, "", 4.4f);

        panelMain.Icon(1.95f, 0.62f, "menu/card-" + (Fleet == Fleet.Ships ? "ship" : "drone"), 0.75f);
        cardProgress = panelMain.Bar(3.5f, 0.62f, 2.44f, 0.5f, Palette.Cyan);
        btnOpenCraft = panelMain.Button(3.2f, -0.4f, 3.05f, 0.95f, Look.Blue, "txt_evolution", OnPressedButtonOpenCraftPopup, size: 4.2f);
        dotCraft = btnOpenCraft.Object.Dot(1.4f, 0.4f);
        LayoutDetails(panelMain);

        // They hide the figures while those change; name, rank and buttons stay.
        covers = panelMain.Add<FadeCover>();
        var cover = panelMain.Sliced(0, 0.05f, 9.5f, 2.3f, "ui/white");
        cover.Color = coverColor;
        covers.covers.Add(cover);

        btnTip = panelMain.Button(4.1f, 1.75f, 1.3f, 0.85f, Look.Blue, "", OnPressedButtonTip, "menu/arrow");
        expand.arrow = btnTip.icon!.Object;

        btnUpByCoins = panelMain.Button(-3.15f, ButtonY, 3.1f, ButtonHeight, Look.Blue, "+1 lvl", OnPressedButtonUpByCoins, size: 3.8f);
        btnUpByGems = panelMain.Button(0.2f, ButtonY, 3.1f, ButtonHeight, Look.Blue, "+1 lvl", OnPressedButtonUpByGems, size: 3.8f);
        btnSelect = panelMain.Button(3.4f, ButtonY, 2.7f, ButtonHeight, Look.Gold, "txt_select", OnPressedButtonSelect);
        dotSelect = btnSelect.Object.Dot(1.25f, 0.4f);
    }

    SceneObject LayoutAbilities(SceneObject details)
    {
        var sheet = details.Panel(0, 0.1f, 10.1f, PanelHeight - 0.4f);
        for (var i = 0; i < Ranks; i++)
        {
            var index = i;
            allAbilityButtons[i] = sheet.Part<Ability>((i - 1) * 2.6f, 0.85f);
            allAbilityButtons[i].onClick = _ => OnPressedButtonAbility(index);
        }
        textAbiName = sheet.Heading(-4.6f, -0.6f, "", 4.2f);
        textAbiTip = sheet.Text(4.6f, -0.6f, "", TextStyles.Body, 3.6f, 0, Align.Right);
        textAbiInfo = sheet.Body(-4.6f, -1.3f, "", 3.8f, 9.2f);
        return sheet;
    }
}
