/*
 * Lets the player pick the talent for battle and saves the choice at once. Open sorts and dresses
 * the entries, then replays a click on the saved talent, so the first display and a tap take the
 * same path through OnClickTalent. That path moves the frame, starts the preview and types out the
 * description. The host learns through onExit that the player is done.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;

namespace Quorvane.Hangar;

/// <summary>The panel before a run in which the talent is chosen. Its host slides its two halves in and out.</summary>
public sealed partial class Board_Talents : Widget
{
    /// <summary>Whether the player has seen the panel.</summary>
    public static readonly SavedFlag WasOpened = new("FirstOpenTalentBoard");

    /// <summary>
    /// ToCome marks an entry without a talent behind it, and is also its sort key; Dress compares
    /// with it to pick the caption.
    /// </summary>
    const float ToCome = 999, OpenAlpha = 0.6f, ClosedAlpha = 0.5f;

    public Action? onExit;

    readonly List<Talent> entries = [];
    readonly List<TalentSort> listVipNeeds = [];
    Talent? oldTalent;
    Routine runText;

    /// <summary>How a talent is fired, and what brings its points.</summary>
    public static string Hint => LanguageManager.GetText("txt_talent_hint", Player_Talent.coinPerPoint);

    public static string NameOf(int talent) => talent is >= 0 and < TalentKinds.Count ? $"txt_techstat_label_{talent + Tech_Talent.startIndex}" : "txt_none";

    /// <summary>Shows the panel with the saved talent chosen.</summary>
    public void Open()
    {
        SetActive(true);
        textHint.SetText(Hint);
        SortTalents();
        var isFirst = !WasOpened.IsSet;
        focusTalent.SetActive(isFirst);
        focusTalentRocket.SetActive(isFirst);
    }

    public void OnPressedButtonBack()
    {
        onExit?.Invoke();
        focusTalentRocket.SetActive(false);
    }

    /// <summary>
    /// A closed entry leaves the choice as it was; a tap on it only puts out the dot on the
    /// rockets.
    /// </summary>
    public void OnClickTalent(Talent entry)
    {
        focusTalentRocket.SetActive(false);
        if (!entry.IsOpen)
            return;
        talentSelect.SetActive(true);
        talentSelect.LocalPosition = entry.LocalPosition;
        if (GetTalentIndex != entry.indexTalent)
            GetTalentIndex = entry.indexTalent;
        preview.Show(entry.indexTalent);
        // The old entry is released before the new one is marked: when both are the same, the
        // reverse order would leave it unselected.
        oldTalent?.Select(false, OpenAlpha);
        (oldTalent = entry).Select(true, OpenAlpha);
        // Without the stop, the routine of the previous talent would go on changing the number of
        // letters shown in the same label.
        runText.Stop();
        runText = StartRoutine(RunText(entry));
        focusTalent.SetActive(false);
    }

    /// <summary>Puts the entries in the order of their need, and chooses the saved one.</summary>
    void SortTalents()
    {
        listVipNeeds.Clear();
        entries.Clear();
        parentTalents.GetAll(entries);
        foreach (var entry in entries)
        {
            // Dress sets indexVip, which the next line reads as the sort key.
            Dress(entry);
            listVipNeeds.Add(new TalentSort(entry.Stat, entry.indexVip));
        }
        Tech_Talent.QuickSort(listVipNeeds, 0, listVipNeeds.Count - 1);
        // The sort moves only the pairs, so each entry is found again by its Stat, which must be
        // unique among the entries.
        for (var i = 0; i < listVipNeeds.Count; i++)
            Place(entries.Find(entry => entry.Stat == listVipNeeds[i].indexTalent)!, i);

        // If the saved talent is missing or closed, OnClickTalent doesn't bring the frame back and
        // no entry is marked.
        talentSelect.SetActive(false);
        oldTalent = null;
        if (entries.Find(entry => entry.indexTalent == GetTalentIndex) is { } saved)
            OnClickTalent(saved);
    }

    void Dress(Talent entry)
    {
        var talent = entry.indexTalent;
        // The need of no talent is -1, below that of a talent at VIP 0.
        entry.indexVip = talent < TalentKinds.None ? ToCome : talent == TalentKinds.None ? -1 : Tech_Talent.GetVipUnlock(entry.Stat);
        entry.onClick = OnClickTalent;
        if (entry.IsOpen)
            entry.SetTalent(TalentKinds.IconOf(talent), NameOf(talent));
        else
            entry.SetTalent(TalentKinds.IconOf(TalentKinds.Count),
                entry.indexVip == ToCome ? "txt_commingsoon" : LanguageManager.GetText("txt_unlockatvip", (int)entry.indexVip));
        entry.Select(false, entry.IsOpen ? OpenAlpha : ClosedAlpha);
    }

    /// <summary>
    /// The whole text is set first and then uncovered by one letter a frame, so 60 letters take 60
    /// frames. It is translated beforehand because its length drives the loop.
    /// </summary>
    IEnumerable<Wait> RunText(Talent entry)
    {
        textTalentSelectedName.SetText(NameOf(entry.indexTalent));
        var info = LanguageManager.GetText(entry.indexTalent == TalentKinds.None ? "txt_none" : "txt_techstat_desc_" + entry.Stat);
        textTalentSelectedInfo.Text = info;
        for (var shown = 1; shown <= info.Length; shown++)
        {
            textTalentSelectedInfo.Shown = shown;
            yield return Wait.FrameEnd;
        }
    }
}
