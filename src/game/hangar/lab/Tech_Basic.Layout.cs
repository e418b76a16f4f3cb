/*
 * Builds the tab's objects once, before Init fills them with data. The ship and the rows take the
 * upper part; the lab's panel and the info panel hang from the bottom edge, so they follow it on
 * tall pictures. The info panel hands its labels to Tech_Display and its moving parts to
 * SlidePanel, while presses go to the handlers in the other half of the class.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

// Ship on the left, rows on the right; below them the chosen stat and the lab.
public partial class Tech_Basic
{
    const float RowsY = 1.4f, PlaneX = -2.75f, PlaneY = 0.4f;
    const float InfoY = -4.2f, Wide = 10.1f, InfoHeight = 2.1f, SheetHeight = 5.6f;
    const int AbilityColumns = 5;

    /// <summary>The order of what lies on the ship.</summary>
    internal const int OverShip = 20;

    readonly Ability[] abilities = new Ability[LabRules.Abilities];

    Tech_Plane plane = null!;
    Line lineRenderer = null!;
    SlidePanel expand = null!;
    Sprite iconStat = null!;
    SceneObject dotFocus = null!, fxBtn = null!;

    protected override void Layout()
    {
        plane = Object.Part<Tech_Plane>(PlaneX, PlaneY);
        // One line serves all rows: PlaceRows hands it to each of them.
        lineRenderer = Object.Group(0, 0, "Line").Add<Line>();
        (lineRenderer.Width, lineRenderer.Color, lineRenderer.Glow, lineRenderer.Order) = (0.05f, Palette.Cyan, 0.6f, OverShip);

        AddRows(RowsY, RowCount);

        var bottom = Object.Edge(Anchor.Bottom);
        AddLab(bottom);
        LayoutInfo(bottom.Group(0, InfoY, "Info"));
    }

    void LayoutInfo(SceneObject info)
    {
        // Over the ship, which has depths of its own.
        info.LocalPosition += new Vector3(0, 0, -1.5f);
        info.Add<SortGroup>();
        expand = info.Add<SlidePanel>();
        // The distance from the lab's panel up to the info panel: -4.2 + 6.5 = 2.3.
        expand.way = InfoY - Tech_Level.Y;
        expand.tipCover = info.Veil().Object;
        // The veil takes presses beside the sheet and runs the same toggle as the arrow button.
        expand.tipCover.Pressable(Wide, 12, OnPressedButtonTip).type = ButtonType.None;
        // Raised by half the difference in height, 1.75, so that the lower edges of sheet and
        // panel meet at -1.05.
        expand.parentExpand = info.Panel(0, (SheetHeight - InfoHeight) / 2, Wide, SheetHeight);
        var panel = expand.panelMain = info.Panel(0, 0, Wide, InfoHeight);

        techDisplay = info.Add<Tech_Display>();
        iconStat = panel.Icon(-4.2f, 0, "menu/health", 1.1f);
        techDisplay.textName = panel.Heading(-3.45f, 0.6f, "", 4.4f, 4.8f);
        techDisplay.textLevel = panel.Number(2.6f, 0.6f, "", 3.8f, align: Align.Right);
        techDisplay.textDescr = panel.SoftBody(-3.45f, 0.02f, "", 3.2f, 6.1f);
        techDisplay.textValue = panel.Number(-3.45f, -0.56f, "", 3.8f, 6.1f, Align.Left);
        var tip = panel.Button(3.85f, 0.22f, 1.7f, 1, Look.Blue, "", OnPressedButtonTip, "menu/arrow");
        panel.Caption(3.85f, -0.6f, "txt_abilities", 2.7f, 2.1f);
        fxBtn = tip.Beacon();
        expand.arrow = tip.icon!.Object;
        dotFocus = tip.Object.Dot(0.75f, 0.42f);
        LayoutAbilities(expand.parentExpand);
    }

    void LayoutAbilities(SceneObject sheet)
    {
        for (var i = 0; i < abilities.Length; i++)
        {
            // Fills row by row, five to a row: ability 7 gets row 1, column 2, and so lands at x
            // 0, y -0.15.
            var (row, column) = Math.DivRem(i, AbilityColumns);
            abilities[i] = sheet.Part<Ability>((column - 2) * 1.88f, 1.7f - row * 1.85f);
            abilities[i].onClick = OnSelectTechStatAbility;
        }
        techDisplay.textAbiName = sheet.Heading(-4.6f, -1.35f, "", 4.4f, 9.2f);
        techDisplay.textAbiInfo = sheet.Body(-4.6f, -2, "", 3.7f, 9.2f);
    }
}
