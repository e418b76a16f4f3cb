/*
 * Holds the two tabs of the lab, basic stats and talents, and lights a dot on the talent tab when
 * a point there can be bought. ShowTab activates one tab, runs its Init and checks the dot again.
 * The way out is read from the static backBoard, which falls back to the home board after each
 * use.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The tech lab, where coins make every ship stronger for good.</summary>
[Board(BoardID.BoardUpgrades)]
public sealed partial class Board_TechLab : Board
{
    /// <summary>
    /// These index parentTabs and must match the order of the captions given to top.Tabs.
    /// </summary>
    const int Basic = 0, Talents = 1;

    readonly Tech_Tab[] parentTabs = new Tech_Tab[2];
    Tabs tabs = null!;
    SceneObject focusTalentTabObject = null!;

    /// <summary>Whether the coins are enough for a point of any open talent.</summary>
    public static bool isCanUpgradeTalent()
    {
        // The stats below startIndex are skipped, so an affordable basic stat doesn't light the
        // dot.
        for (var stat = Tech_Talent.startIndex; stat < Tech_Datas.NumberTechStats(); stat++)
            if (LabRules.CanBuy(stat))
                return true;
        return false;
    }

    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ => CheckFocus());

    public override void OpenBoard()
    {
        base.OpenBoard();
        // The tab strip goes first, as CheckFocus, at the end of ShowTab, reads tabs.Selected.
        tabs.Show(Basic);
        ShowTab(Basic);
    }

    public override void Escape() => OnPressedButtonBack();

    void OnPressedButtonBack()
    {
        // The target is copied before the reset; otherwise each exit would lead home.
        var back = backBoard;
        backBoard = BoardID.BoardHome;
        Open(back);
    }

    void ShowTab(int shown)
    {
        for (var i = 0; i < parentTabs.Length; i++)
            parentTabs[i].SetActive(i == shown);
        parentTabs[shown].Init();
        CheckFocus();
    }

    /// <summary>
    /// The dot is pointless on the talent tab itself, and testing that first spares the loop over
    /// the stats.
    /// </summary>
    void CheckFocus() => focusTalentTabObject.SetActive(tabs.Selected != Talents && isCanUpgradeTalent());

    protected override void Layout()
    {
        Object.World("platforms");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.55f, "txt_techlab", 8);
        tabs = top.Tabs(0, 6.35f, 7.4f, 0.9f, ShowTab, "txt_techtab_0", "txt_techtab_1");
        focusTalentTabObject = tabs.Object.Dot(3.5f, 0.38f);

        var techBasic = Object.Part<Tech_Basic>(0, 0);
        (parentTabs[Basic], parentTabs[Talents]) = (techBasic, Object.Part<Tech_Talent>(0, 0));
        parentTabs[Talents].SetActive(false);
        techBasic.btnBack = Object.Edge(Anchor.Bottom).Button(-4.05f, -8.6f, 2.1f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack).Object;
    }
}
