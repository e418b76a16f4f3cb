/*
 * Runs the tab of basic stats. Init resets the view and starts Enter, which brings in rows and
 * ship and, after a short wait, chooses the stat of last time. Choosing a row goes through Choose
 * of the base class and then updates the icon, the ship's demonstration and the abilities.
 * Purchases come back through OnBought, which announces an opened ability and moves the first
 * lesson on. The chosen stat and the marks for unseen abilities are kept in saved values.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Hangar;

/// <summary>The basic stats: five rows, the ship that they improve, the abilities of the chosen one, and the lab itself.</summary>
public partial class Tech_Basic : Tech_Tab
{
    static readonly SavedInt lastChosen = new("TECH_STATBASIC_CURRENT");
    static readonly SavedFlags newAbilities = new("NewAbilityTechLab");

    /// <summary>
    /// Indexed by stat, so RowCount must not exceed its length. Entries from BasicStats on are for
    /// boards with further rows.
    /// </summary>
    static readonly string[] icons = ["health", "cannon", "guns", "magnet", "beam", "bomb"];

    /// <summary>The button that leads out of the lab.</summary>
    public SceneObject btnBack = null!;

    readonly Pointer pointer = new();
    Routine entrance;

    protected virtual int RowCount => LabRules.BasicStats;

    /// <summary>The stat that is chosen when the rows have come in.</summary>
    protected virtual int LastChosen { get => lastChosen.Value; set => lastChosen.Value = value; }

    public override void Init()
    {
        techPopup.SetActive(false);
        dotFocus.SetActive(false);
        expand.Reset();
        PlaceRows();
        lab.SetStarProgress();
        CheckLesson();
        // An entrance still waiting from an earlier Init would otherwise choose a row in the
        // middle of the new one.
        entrance.Stop();
        entrance = StartRoutine(Enter());
    }

    /// <summary>How a tier is written on its icon.</summary>
    public static string RomanOf(int tier) => MyLibrary.ToRoman(tier) ?? "";

    void PlaceRows()
    {
        // Further rows grow upwards, where a board without tabs has room.
        var middle = (rows.Length - 1 + (rows.Length - LabRules.BasicStats)) / 2f;
        for (var i = 0; i < rows.Length; i++)
        {
            // Five rows have their middle at 2 and run from 2 pitches up to 2 down. Six have it at
            // 3 and run from 3 up to 2 down, so the lowest row stays put.
            rows[i].LocalPosition = new Vector3(0, (middle - i) * Pitch, 0);
            // Only basic stats have a part on the ship to point at; further rows get no target.
            rows[i].SetInfo(i, i < LabRules.BasicStats ? plane.Target(i) : null, lineRenderer, "icons/menu/" + icons[i]);
        }
    }

    IEnumerable<Wait> Enter()
    {
        // Without this, Choose would take the row of last time for already chosen, and its texts
        // and ship would not be refreshed.
        crtStat = null;
        lineRenderer.SetActive(false);
        foreach (var row in rows)
            if (IsOffered(row))
                row.Appear();
            else
                row.SetActive(false);
        plane.FlyIn();
        yield return Wait.Seconds(ChooseAfter);
        var last = LastChosen;
        // Falls back to the first row when the last one is not on show, as can happen during the
        // lesson.
        OnSelectTechStat(Array.Find(rows, row => row.statIndex == last && row.ActiveSelf) ?? rows[0]);
    }

    // The first lesson is about one row.
    static bool IsOffered(Stat_Upgrade row) => row.statIndex == TechStat.Health || GP_Tutorials.IndexTutorial > LessonStep.BuyPoint;

    protected override void OnSelectTechStat(Stat_Upgrade row)
    {
        // Set before the early return, so that pressing the chosen row again still refreshes the
        // beacon.
        fxBtn.SetActive(Tech_Datas.GetTechStatPoints(row.statIndex) >= LabRules.PointsPerLevel);
        if (!Choose(row))
            return;
        LastChosen = Stat;
        iconStat.Show("icons/menu/" + icons[Stat]);
        plane.Demonstrate(Stat);
        // Further stats have no list of abilities to show.
        if (Stat < LabRules.BasicStats)
        {
            SetListStatAbility();
            OnSelectTechStatAbility(abilities[0]);
        }
        dotFocus.SetActive(newAbilities[Stat]);
    }

    protected override void OnBought(int ability)
    {
        if (ability >= 0)
            AnnounceAbility(ability);
        if (IsLesson && GP_Tutorials.Advance())
            EndLesson();
    }

    void AnnounceAbility(int ability)
    {
        techPopup.SetNoticeInfo(Stat, ability);
        SetListStatAbility();
        // Stays set until the player opens the sheet for this stat.
        newAbilities[Stat] = true;
        dotFocus.SetActive(true);
    }

    void SetListStatAbility()
    {
        for (var i = 0; i < abilities.Length; i++)
        {
            var data = Tech_Ability_Data.All[Stat].listDatas[i];
            abilities[i].SetAbility(data.Sprite, data.Level - 1, RomanOf(data.Level), i < LabRules.GetAbilities(Stat));
        }
    }

    void OnSelectTechStatAbility(Ability button)
    {
        foreach (var ability in abilities)
            ability.Selected = ability == button;
        techDisplay.SetStatAbiAllInfo(Stat, Array.IndexOf(abilities, button));
    }

    /// <summary>Opens or closes the sheet with the abilities.</summary>
    void OnPressedButtonTip()
    {
        if (crtStat is not { statIndex: < LabRules.BasicStats })
            return;
        // Toggle comes first, so Expanded tells the new state: opening clears the marks, closing
        // leaves them alone.
        expand.Toggle();
        if (!expand.Expanded)
            return;
        newAbilities[Stat] = false;
        fxBtn.SetActive(false);
        dotFocus.SetActive(false);
    }

    // The lab's step of the opening: one free point, then back.
    void CheckLesson() => pointer.PointAt(!IsLesson ? null : GP_Tutorials.Advance() ? btnBack : rows[0].UpgradeButton);

    static bool IsLesson => GP_Tutorials.Task == LessonTask.BuyPoint;

    /// <summary>
    /// Brings in the rows that Enter held back for the lesson.
    /// </summary>
    void EndLesson()
    {
        pointer.PointAt(btnBack);
        foreach (var row in rows)
            if (!row.ActiveSelf)
                row.Appear();
    }
}
