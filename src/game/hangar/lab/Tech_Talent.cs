/*
 * Runs the talent tab around two separate choices: the talent on view, kept in Store, and the one
 * for battle, kept in Board_Talents. Init sorts and fills the rows, then starts Enter, which waits
 * and chooses a row through OnSelectTechStat. CheckButtonUse redraws the button after each choice
 * and each press.
 */
using Quorvane.Core;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Hangar;

/// <summary>The talents: six rows in the order in which VIP levels open them, the chosen one at work, and the button that takes it into battle.</summary>
public sealed partial class Tech_Talent : Tech_Tab
{
    const string LastStat = "TECH_STATTALENT_CURRENT";
    const int FirstChosen = 6;

    readonly List<TalentSort> listVipNeeds = [];
    Routine entrance;

    int Talent => Stat - startIndex;

    public override void Init()
    {
        techPopup.SetActive(false);
        lab.SetStarProgress();
        textHint.SetText(Board_Begin.AreTalentsOpen ? Board_Talents.Hint
            : LanguageManager.GetText("txt_talent_from", Board_Begin.stageUnlockTalents + 1));
        textHint.Color = Board_Begin.AreTalentsOpen ? Color.White : Palette.Gold;
        SortTalents();
        for (var i = 0; i < rows.Length; i++)
        {
            var stat = listVipNeeds[i].indexTalent;
            // Centres the column: six rows lie from 2.5 down to -2.5 times Pitch. The 2f keeps the
            // half.
            rows[i].LocalPosition = new Vector3(0, ((rows.Length - 1) / 2f - i) * Pitch, 0);
            rows[i].SetInfo(stat, null, null, "icons/" + TalentKinds.IconOf(stat - startIndex));
        }
        MarkUsed();
        // Ends an entrance still waiting, which would otherwise choose a row a second time.
        entrance.Stop();
        entrance = StartRoutine(Enter());
    }

    /// <summary>Takes the chosen talent into battle, or leaves it at home again.</summary>
    public void OnPressedButtonUseTalent()
    {
        if (crtStat == null || !MayPressUse)
            return;
        Board_Talents.GetTalentIndex = IsUsed ? TalentKinds.None : Talent;
        MarkUsed();
        CheckButtonUse();
    }

    protected override void OnSelectTechStat(Stat_Upgrade row)
    {
        if (!Choose(row))
            return;
        Store.Set(LastStat, Stat);
        preview.Show(Talent);
        CheckButtonUse();
    }

    bool IsUsed => Board_Talents.GetTalentIndex == Talent;
    /// <summary>
    /// A talent in use can be taken off even if the VIP level no longer opens it.
    /// </summary>
    bool MayPressUse => IsUsed || IsUnlocked(Stat);

    void SortTalents()
    {
        listVipNeeds.Clear();
        for (var stat = startIndex; stat < startIndex + rows.Length; stat++)
            listVipNeeds.Add(new TalentSort(stat, GetVipUnlock(stat)));
        // Both bounds are inclusive. Needs of 3, 0, 0.5, 1, 5, 6 put talents 1, 2, 3, 0, 4, 5 in
        // order.
        QuickSort(listVipNeeds, 0, listVipNeeds.Count - 1);
    }

    IEnumerable<Wait> Enter()
    {
        // Without a chosen row the use button does nothing during the wait.
        crtStat = null;
        details.SetActive(false);
        foreach (var row in rows)
            row.Appear();
        yield return Wait.Seconds(ChooseAfter);
        var last = Store.GetInt(LastStat, FirstChosen);
        // Falls back to the top row if no row has the saved stat.
        OnSelectTechStat(Array.Find(rows, row => row.statIndex == last) ?? rows[0]);
    }

    void MarkUsed()
    {
        var row = Array.Find(rows, row => row.statIndex - startIndex == Board_Talents.GetTalentIndex);
        talentUsedObj.SetActive(row != null);
        if (row != null)
            talentUsedObj.SetParent(row.Object, false);
    }

    void CheckButtonUse()
    {
        details.SetActive(true);
        btnUse.Text = IsUsed ? "txt_unuse" : "txt_used";
        btnUse.Look = IsUsed ? Look.Blue : Look.Green;
        btnUse.Usable = MayPressUse;
    }
}
