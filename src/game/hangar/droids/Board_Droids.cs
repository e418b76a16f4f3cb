/*
 * Shows one selected droid in detail and passes the player's wishes to unlock or level it to
 * DroidRules, which checks and charges. Select is the centre: it stores the id, redraws the list,
 * chooses between level and unlock buttons and swaps the texts under a cover. The Purchase that
 * comes back decides whether the screen is redrawn or a shortage is told.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>The three droids, to unlock and to level up. No screen may lead here: the levels take money and give nothing.</summary>
[Board(BoardID.BoardDroids)]
public sealed partial class Board_Droids : Board
{
    int cellIndexCurrent;

    public override void OpenBoard()
    {
        base.OpenBoard();
        popupUnlock.SetActive(false);
        expand.Reset();
        Select(DroidRules.First);
        // Select has just started a swap under the cover; clearing it and drawing directly lets
        // the screen open with its texts in place.
        covers.Clear();
        SwapPanel();
    }

    public override void Escape() => Open(BoardID.BoardHome);

    void OnPressedButtonCell(Cell cell)
    {
        // A press on the selected droid is ignored, so the name is not typed and the cover not run
        // again.
        if (cell.id != cellIndexCurrent)
            Select(cell.id);
    }

    void OnPressedButtonUnlock()
    {
        var result = DroidRules.Unlock(cellIndexCurrent);
        // Missing stars are shown on the popup's own star line, which stays open; every other
        // result goes to Shortage.
        if (result == Purchase.NoStars)
            popupUnlock.animStarConditionTex.Trigger("Pop");
        else
            Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        popupUnlock.OnPressedButtonExit();
        // Selecting the same droid again redraws its cell and replaces the unlock button with the
        // level buttons.
        Select(cellIndexCurrent);
    }

    void LevelUp(TypeResource money)
    {
        if (DroidRules.LevelUp(cellIndexCurrent, money) == Purchase.Done)
            covers.Swap(SwapPanel);
        // Runs after a refusal too, so prices and balances always match the saved state.
        SetUpgradeCost();
    }

    void Select(int id)
    {
        cellIndexCurrent = id;
        cells.Show<Cell>(DroidRules.Count, FillCell);
        // Ids start at 101 and children at 0, so droid 102 is child 1.
        cellSelected.MoveTo(cells.Object.Child(id - DroidRules.First));
        var (owned, rank) = (Droid_Data_Balance.IsBought(id), Droid_Data_Balance.GetDroidRank(id));
        btnUpByCoins.SetActive(owned);
        btnUpByGems.SetActive(owned);
        btnUnlock.SetActive(!owned);
        focusUnlock.SetActive(id == DroidRules.First && DroidRules.CanUnlock(id));
        avatarRenderer.Show($"droids/{id}/portrait");
        textDispRank.Text = Popup_DroneCraft.Colored(rank);
        textDispName.Type(LanguageManager.GetText("txt_droid_name_" + id));
        covers.Swap(SwapPanel);
        SetUpgradeCost();
    }

    void FillCell(Cell cell, int index)
    {
        var id = DroidRules.First + index;
        cell.SetCell(id, $"droids/{id}/portrait", Droid_Data_Balance.IsBought(id) ? Droid_Data_Balance.GetDroidRank(id) : -1);
        cell.SetCell(true);
        // The hint sits on the first droid's cell only while another one is selected; once
        // selected, the dot on the unlock button takes over.
        cell.Marked = index == 0 && id != cellIndexCurrent && DroidRules.CanUnlock(id);
        cell.button.eventClick = () => OnPressedButtonCell(cell);
    }

    void SwapPanel()
    {
        // Read when the swap happens, not when it is asked for, so a late swap shows the droid
        // selected by then.
        var id = cellIndexCurrent;
        textDispInfo.SetText("txt_droid_info_" + id);
        textDispLevel.Text = $"Lvl. {Droid_Data_Balance.GetDroidLevel(id)}/{Droid_Data_Balance.MaxLevelUpgrade}";
        textDispDamage.Text = $"ATK: {Maths.Round(Droid_Data_Balance.GetBaseDamage(id))}";
        var (gems, stars, need) = (Droid_Data_Balance.GetUnlockCost(id), GameDatas.StarCount, Droid_Data_Balance.GetUnlockStarCost(id));
        var unlock = LanguageManager.GetText("txt_unlock");
        // The bare word appears only when the gem price is 0 and the stars suffice. With 12 of 30
        // stars the count reads 12/30 uncoloured; from 30 on, the player's own number turns green.
        btnUnlock.Text = stars >= need && gems == 0 ? unlock
            : $"{unlock} <sprite=1> {gems}   <sprite=3> {(stars < need ? $"{stars}" : $"<color=#5FE84A>{stars}</color>")}/{need}";
    }

    void SetUpgradeCost()
    {
        btnUpByCoins.Show(0, DroidRules.GetLevelPrice(cellIndexCurrent, TypeResource.Coins), GameDatas.Coins);
        btnUpByGems.Show(1, DroidRules.GetLevelPrice(cellIndexCurrent, TypeResource.Gems), GameDatas.Gems);
    }
}
