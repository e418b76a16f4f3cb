/*
 * Fills the craft window for one of three states: not owned yet, owned with a rank still to come,
 * or owned at the highest rank. SetPopup finds the fleet by the id, reads rank, cards and price
 * once, and derives the texts, colours and visible parts from them, with ShowSlots, RankLine and
 * DamageLine as helpers. The figures are a snapshot, so SetPopup has to be called again to show a
 * change.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Shows what the next rank of a ship or drone brings and takes. The screen below does the crafting.</summary>
public sealed partial class Popup_DroneCraft : Popup
{
    /// <summary>
    /// Indexed by the rank itself, without subtracting FirstRank: the five entries serve ranks 0 to
    /// 4, and a higher one would throw.
    /// </summary>
    static readonly string[] colors = ["CAC6FF", "68F33D", "17D1FF", "D69027", "CB6CFF"];

    public Action onCraft = null!, onGetCards = null!;

    [Plays("NoCards")] public Animator craftAnim = null!;

    public Button btnCraft = null!;

    public void SetPopup(int id, string avatar)
    {
        var fleet = Fleet.Of(id);
        var (rank, owned, cards, need, price) = (fleet.GetRank(id), fleet.IsOwned(id), fleet.GetCards(id), fleet.GetCraftCards(id), fleet.GetCraftGems(id));
        // Without ownership the highest rank doesn't count, so such a ship or drone still shows
        // its price and its cards.
        var isHighest = owned && rank == Fleet.HighestRank;
        var evolves = owned && !isHighest;
        ShowSlots(avatar, rank, evolves);
        textHeader.SetText($"txt_{fleet.Key}{(owned ? "evolution" : "craft")}");
        textUpgradeHeader.SetText(RankLine(rank, owned));

        // Only the look tells whether cards and gems suffice. A press still goes to onCraft, whose
        // handler has to deal with a refusal.
        btnCraft.Look = !isHighest && cards >= need && GameDatas.Gems >= price ? Look.Gold : Look.Grey;
        var label = LanguageManager.GetText(!owned ? "txt_craft" : isHighest ? "txt_maxevolution" : "txt_evolution");
        btnCraft.Text = isHighest ? label : $"{label} <sprite=1>{price}";
        // The cast avoids integer division: 20 of 80 cards gives 0.25 instead of 0.
        progress.Value = cards / (float)need;
        progress.Text = $"{cards}/{need}";
        textToCraft.SetText(cards < need ? "txt_nocards" : "txt_okcard");
        textToCraft.Color = cards < need ? Palette.Warning : Palette.Good;
        craftAnim.SetActive(!isHighest);
        btnGetCards.SetActive(!isHighest);
        // With the cards button hidden, the close button takes the middle. Both positions are set
        // because the window may be shown again in another state.
        btnClose.LocalPosition = btnClose.LocalPosition with { X = isHighest ? 0 : -FootX };
        textMaxLvl.SetText(isHighest ? "" : "txt_maxlvl", $"<color=#54EA4F>+{fleet.GetCapGain(id)}</color>");
        textDamage.SetText(fleet == Fleet.Drones ? DamageLine(id, rank) : "");
        // One that can evolve shows the skill it would gain; the others show that of their present
        // rank.
        textAbility.SetText(fleet.GetAbilityInfo(id, evolves ? rank + 1 : rank));
        SetActive(true);
    }

    static string RankLine(int rank, bool owned)
    {
        var isHighest = owned && rank >= Fleet.HighestRank;
        return LanguageManager.GetText("txt_pair", isHighest ? "txt_maxevolution" : "txt_upgraderank",
            owned && !isHighest ? $"{Colored(rank)} > {Colored(rank + 1)}" : Colored(rank));
    }

    static string DamageLine(int id, int rank)
    {
        var damage = Drone_Get_Datas.GetBaseDamage(id, rank);
        // The gain is rounded after subtracting, so the two figures may not add up to the next
        // rounded damage: 10.4 and 12.6 show 10 and +2. At the highest rank no further damage is
        // looked up.
        return rank < Fleet.HighestRank
            ? $"DMG {Maths.Round(damage)} <color=#54EA4F>+{Maths.Round(Drone_Get_Datas.GetBaseDamage(id, rank + 1) - damage)}</color>"
            : $"DMG {Maths.Round(damage)}";
    }

    /// <summary>The letter of a rank in its colour.</summary>
    public static string Colored(int rank) => $"<color=#{colors[rank]}>{Device_Get_Data.GetStringRank(rank)}</color>";

    void ShowSlots(string avatar, int rank, bool evolves)
    {
        slots[0].LocalPosition = slots[0].LocalPosition with { X = evolves ? -SlotX : 0 };
        ShowSlot(0, avatar, rank);
        slots[1].SetActive(evolves);
        evolveEffect.SetActive(evolves);
        // Skipped when nothing evolves, as rank + 1 could then lie beyond the colours.
        if (evolves)
            ShowSlot(1, avatar, rank + 1);
    }

    void ShowSlot(int slot, string avatar, int rank)
    {
        slots[slot].Set(avatar, rank);
        textRanks[slot].Text = Colored(rank);
    }
}
