/*
 * Builds the widgets of the challenge board and keeps references to those that the rest of the
 * class fills in later. The pages with their arrows and pips come first, then the reward row and
 * the handicap list, and last the shared lobby buttons. Texts, box contents and the final places
 * of the rewards and the list are left to OnChallange and what it calls.
 */
using Quorvane.Core;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

public partial class Board_Challange
{
    const float PageY = 4.65f, PageWidth = 10.8f, RowPitch = 0.93f, BoxPitch = 3;

    readonly Challange_Mission[] allMissions = new Challange_Mission[NumberMissions];
    readonly Box_Rewards[] allBoxRewards = new Box_Rewards[3];
    readonly Sprite[] pips = new Sprite[NumberChallanges];
    ScrollViewFixed scrollViewScript = null!;
    Label textChallangeTimer = null!, textChallangeInfo = null!;
    SceneObject parentObjectMissions = null!, parentObjectRewards = null!, parentRewards = null!, addSymbolObject = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        Object.Title(0, 7.6f, "txt_challenges", 8);
        textChallangeTimer = Object.Caption(0, 6.85f, "", 3.2f);
        Object.IconButton(4.6f, 7.5f, 0.85f, "menu/info", OnPressedButtonRuler);
        LayoutPages();

        var details = Object.Group(0, -0.3f, "Details");
        parentObjectRewards = details.Group(0, 1.22f, "Rewards");
        parentObjectRewards.Caption(-4.9f, 0, "txt_rewards", 2.8f, 1.9f, Align.Left);
        parentRewards = parentObjectRewards.Group(0, 0, "Row");
        parentRewards.Scale = new Vector2(0.7f);
        // The boxes stand at -3, 0 and 3 in the row's own units, before its scale of 0.7.
        // SetRewards reads these places back to centre the row.
        for (var i = 0; i < allBoxRewards.Length; i++)
            allBoxRewards[i] = parentRewards.Part<Box_Rewards>((i - 1) * BoxPitch, 0);
        // This plus belongs to the third box and so appears and vanishes with it. The other plus
        // hangs on the row, and SetRewards has to switch it by hand.
        allBoxRewards[2].Object.Icon(-BoxPitch / 2, 0, "menu/plus", 0.7f);
        addSymbolObject = parentRewards.Icon(-BoxPitch / 2, 0, "menu/plus", 0.7f).Object;

        parentObjectMissions = details.Group(0, ListY, "Missions");
        parentObjectMissions.Panel(0, 0, 10.1f, NumberMissions * RowPitch + 0.4f);
        parentObjectMissions.Caption(0, -NumberMissions * RowPitch / 2 - 0.42f, "txt_challange_handicaps", 2.6f, 10);
        for (var m = 0; m < NumberMissions; m++)
        {
            // Rows are centred on the panel: with five missions the first lies at 2 * 0.93 = 1.86
            // and the last at -1.86.
            allMissions[m] = parentObjectMissions.Part<Challange_Mission>(0, ((NumberMissions - 1) / 2f - m) * RowPitch);
            // Setup hands over ActiveMissions, which recounts the rewards from the handicaps that
            // are switched on.
            allMissions[m].Setup(m, ActiveMissions);
        }
        LayoutButtons();
    }

    void LayoutPages()
    {
        var pages = Object.Group(0, PageY, "Pages");
        // The scroll distance must equal the spacing of the pages below, which stand at 0, 10.8,
        // 21.6 and 32.4; otherwise the view would stop between pages.
        scrollViewScript = pages.Add<ScrollViewFixed>();
        (scrollViewScript.twoObjectsDistance, scrollViewScript.workField) = (PageWidth, new Vector2(PageWidth / 2, 1.7f));
        scrollViewScript.moveParent = pages.Group(0, 0, "Challenges");
        for (var c = 0; c < NumberChallanges; c++)
        {
            var page = scrollViewScript.moveParent.Group(PageWidth * c, 0, "Challenge");
            page.Picture(0, 0, "modes/challenge-" + c);
            page.Text(0, -2.1f, "txt_challange_name_" + c, TextStyles.Heading, 5.4f);
        }
        pages.RoundButton(-4.55f, 0, 1.15f, "menu/arrow", () => Turn(-1)).icon!.FlipX = true;
        pages.RoundButton(4.55f, 0, 1.15f, "menu/arrow", () => Turn(1));
        // The pips are aligned to the right: the last sits at 4.4 and the first at 4.4 - 3 * 0.48
        // = 2.96, so another challenge would extend the row to the left.
        for (var c = 0; c < NumberChallanges; c++)
            pips[c] = pages.Picture(4.4f + (c - NumberChallanges + 1) * 0.48f, -2.1f, "ui/pip-off", 0.4f);
        textChallangeInfo = Object.Body(0, 2, "", 3.9f, 9.6f, Align.Centre);
    }
}
