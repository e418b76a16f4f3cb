/*
 * Builds the two halves of the talent panel and works out where each entry of the grid stands.
 * Layout makes one entry for each talent, all at the same spot; SortTalents later calls Place with
 * the rank of each, once it has filled the entries list that Place counts.
 */
using Quorvane.Core;
using Quorvane.Ship;

namespace Quorvane.Hangar;

// Above, the chosen talent at work; below, all of them and the way back.
public sealed partial class Board_Talents
{
    const int Columns = 4;
    const float ColumnPitch = 2.36f, RowPitch = 2.75f;

    public SceneObject top = null!, bottom = null!;

    SceneObject parentTalents = null!, talentSelect = null!, focusTalent = null!, focusTalentRocket = null!;
    TalentPreview preview = null!;
    Label textTalentSelectedName = null!, textTalentSelectedInfo = null!, textHint = null!;

    protected override void Layout()
    {
        top = Object.Group(0, 0, "Top");
        top.Title(0, 8.2f, "txt_techtab_1", 8);
        var panel = top.Panel(0, 4.55f, 10.1f, 5.5f);
        preview = panel.Part<TalentPreview>(-2.55f, 0);
        textTalentSelectedName = panel.Heading(0, 2, "", 5.6f, 4.6f);
        textTalentSelectedInfo = panel.Body(0, 0.5f, "", 3.7f);
        textHint = panel.Inset(2.35f, -1.55f, 4.8f, 1.8f).SoftBody(-2.15f, 0, "", 3.1f);
        (textTalentSelectedInfo.WrapWidth, textHint.WrapWidth) = (4.7f, 4.3f);

        bottom = Object.Group(0, 0, "Bottom");
        var grid = bottom.Panel(0, -2.05f, 10.1f, 7.1f);
        grid.Heading(-4.6f, 2.95f, "txt_talent_choose", 4, 8.6f);
        focusTalent = grid.Dot(4.8f, 3.3f);
        parentTalents = grid.Group(0, 1.35f, "Talents");
        // Starting at None gives the choice of no talent an entry of its own.
        for (var talent = TalentKinds.None; talent < TalentKinds.Count; talent++)
        {
            var entry = parentTalents.Part<Talent>(0, 0);
            entry.indexTalent = talent;
            if (talent == TalentKinds.Rockets)
                focusTalentRocket = entry.Object.Dot(0.62f, 0.62f);
        }
        // The frame shares its parent with the entries, so OnClickTalent can copy an entry's
        // LocalPosition to it unchanged.
        talentSelect = parentTalents.Picture(0, 0, "ui/focus", Talent.Diameter * 1.32f).Object;
        bottom.Button(0, -7.2f, 5.6f, 1.7f, Look.Gold, "txt_ok", OnPressedButtonBack);
    }

    // A row that isn't full stands in the middle.
    void Place(Talent entry, int place)
    {
        // With seven entries, place 4 gives row 1, column 0 and inRow 3, so x is (0 - 1) * 2.36 =
        // -2.36; places 5 and 6 follow at 0 and 2.36.
        var (row, column) = Math.DivRem(place, Columns);
        var inRow = Math.Min(Columns, entries.Count - row * Columns);
        entry.Object.SiblingIndex = place;
        entry.LocalPosition = new Vector3((column - (inRow - 1) / 2f) * ColumnPitch, -row * RowPitch, 0);
    }
}
