/*
 * Builds the objects that the rest of the class fills. Texts and the use button hang in one group,
 * details, so a single switch hides them until a talent is chosen. Init relies on the rows, the
 * used mark, the hint and the lab made here.
 */
using Quorvane.Core;
using Quorvane.Ship;

namespace Quorvane.Hangar;

// The chosen talent on the left, all six rows on the right, the lab below them.
public sealed partial class Tech_Talent
{
    const float MiddleY = 0.3f, SheetX = -2.7f, SheetWidth = 4.7f, SheetHeight = 10.3f, Left = -2.05f, TextWidth = 4.1f;

    TalentPreview preview = null!;
    SceneObject details = null!, talentUsedObj = null!;
    Button btnUse = null!;
    Label textHint = null!;

    protected override void Layout()
    {
        var sheet = Object.Panel(SheetX, MiddleY, SheetWidth, SheetHeight);
        preview = sheet.Part<TalentPreview>(0, 2.35f);
        details = sheet.Group(0, 0, "Details");
        techDisplay = details.Add<Tech_Display>();
        techDisplay.textName = details.Heading(Left, -0.6f, "", 4.4f, 3);
        // Mirrors Left, so the level ends at x = 2.05 and the pair spans TextWidth, 4.1.
        techDisplay.textLevel = details.Number(-Left, -0.6f, "", 3.6f, align: Align.Right);
        techDisplay.textDescr = details.SoftBody(Left, -1.75f, "", 3.2f);
        techDisplay.textDescr.WrapWidth = TextWidth;
        techDisplay.textValue = details.Number(Left, -3.15f, "", 3.5f, TextWidth, Align.Left);
        techDisplay.between = "\n";
        btnUse = details.Button(0, -4.3f, TextWidth, 1.1f, Look.Green, "txt_used", OnPressedButtonUseTalent);

        AddRows(MiddleY, TalentKinds.Count);
        // Its place only holds until MarkUsed hangs it on a row.
        talentUsedObj = Object.Icon(-2.08f, 0.74f, "menu/check", 0.52f).Object;

        var bottom = Object.Edge(Anchor.Bottom);
        textHint = bottom.SoftBody(-2.8f, -8.6f, "", 3.4f);
        textHint.WrapWidth = 7.8f;
        AddLab(bottom);
    }
}
