using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>
/// Base of the screens for ships and drones: the list, the details of the chosen one, its skills, its place in the fleet,
/// its levels and its ranks.
/// </summary>
public abstract partial class FleetBoard : Board
{
    protected const int Nobody = 0;

    /// <summary>The chosen one.</summary>
    protected int cellIndexCurrent = Nobody;

    /// <summary>Whether the craft popup comes back with the screen: after a way to the shop, and nowhere else.</summary>
    bool activeCraft;

    protected abstract Fleet Fleet { get; }

    /// <summary>The slot whose ship or drone the next opening shows; -1 keeps the last choice.</summary>
    protected abstract ref int SlotDefault { get; }

    /// <summary>The screen that the back button opens once; then it is home again.</summary>
    protected abstract ref BoardID BackBoard { get; }

    public override void OnCreate() => this.RegisterListener(EventID.OpenBoard, payload =>
        activeCraft &= ((BoardEvent)payload!).id is BoardID.BoardShopBig or BoardID.BoardVip or BoardID.BoardPlayers or BoardID.BoardDrones);

    public override void OpenBoard()
    {
        base.OpenBoard();
        popupPlayer.SetActive(false);
        expand.Reset();
        cells.Show<Cell>(Fleet.List.Length, FillCell);
        cells.view!.SetToStart();
        var chosen = StartCell();
        SlotDefault = -1;
        Select(chosen);
        covers.Clear();
        SwapPanel();
        if (activeCraft)
            SetPopupCraft();
        else
            popupCraft.SetActive(false);
        activeCraft = false;
    }

    public override void Escape() => OnPressedButtonBack();

    protected void OnPressedButtonBack()
    {
        var back = BackBoard;
        BackBoard = BoardID.BoardHome;
        Open(back);
    }

    /// <summary>Chooses another one; who is chosen already takes a place in the fleet.</summary>
    protected virtual void OnPressedButtonCell(Cell cell)
    {
        if (cell.id != cellIndexCurrent)
            Select(cell.id);
        else if (Fleet.IsOwned(cell.id))
            OnPressedButtonSelect();
    }

    protected virtual void OnPressedButtonSelect() => popupPlayer.SetPopup(Fleet, cellIndexCurrent);

    protected virtual void OnPressedButtonSlotSelect(int slot)
    {
        SetPlayerUsed(slot, cellIndexCurrent);
        popupPlayer.OnPressedButtonExit();
    }

    /// <summary>Takes the chosen one into a slot, or empties the slot with <see cref="Nobody"/>.</summary>
    protected void SetPlayerUsed(int slot, int id)
    {
        Fleet.Assign(slot, id);
        RefreshCells();
        SetActiveButtons();
    }

    protected virtual void OnPressedButtonOpenCraftPopup() => SetPopupCraft();

    protected virtual void OnPressedButtonCraft()
    {
        var result = Fleet.Craft(cellIndexCurrent);
        if (result == Purchase.NoCards)
            popupCraft.craftAnim.Trigger("NoCards");
        else
            Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        popupCraft.OnPressedButtonExit();
        Refresh();
    }

    protected void Unlock(Purchase result)
    {
        Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        Refresh();
    }

    void OnPressedButtonBuyCards()
    {
        activeCraft = true;
        Board_Shop.Show(ShopTab.Sale);
    }

    protected void OnPressedButtonUpByCoins() => LevelUp(Fleet.LevelUpByCoins(cellIndexCurrent));
    protected void OnPressedButtonUpByGems() => LevelUp(Fleet.LevelUpByGems(cellIndexCurrent));

    void LevelUp(Purchase result)
    {
        if (result == Purchase.NoExp)
            ShowNoExp();
        else if (result == Purchase.Refused)
            textDispLevelAnim.Trigger("Pop");
        else
            Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        AudioManager.PlayOneShot(AllClipName.Sfx_CollectPower);
        textDispLevelAnim.Trigger("Pop");
        RefreshCells();
        UpdateInfomations();
        SetUpgradeCost();
    }

    protected virtual void ShowNoExp() { }

    /// <summary>Shows and demonstrates the skill of a rank, also one that is still to come.</summary>
    protected virtual void OnPressedButtonAbility(int index)
    {
        for (var i = 0; i < allAbilityButtons.Length; i++)
            allAbilityButtons[i].Selected = i == index;
        textAbiTip.SetText("txt_dronetiprank", Popup_DroneCraft.Colored(Fleet.FirstRank + index));
    }

    /// <summary>Opens or closes the sheet with the skills. Closed, the preview shows the present rank again.</summary>
    protected void OnPressedButtonTip()
    {
        expand.Toggle();
        tipFx.SetActive(!expand.Expanded);
        if (!expand.Expanded)
            OnPressedButtonAbility(RankIndex);
    }

    protected int RankIndex => Fleet.GetRank(cellIndexCurrent) - Fleet.FirstRank;

    /// <summary>Draws everything anew, after the chosen one has changed or another was chosen.</summary>
    protected void Refresh()
    {
        RefreshCells();
        SetActiveButtons();
        SetPlayerInfo();
        OnPressedButtonAbility(RankIndex);
        SetUpgradeCost();
    }

    protected virtual void SetActiveButtons()
    {
        var owned = Fleet.IsOwned(cellIndexCurrent);
        btnUpByCoins.SetActive(owned);
        btnUpByGems.SetActive(owned);
        btnSelect.SetActive(owned && Fleet.SlotOf(cellIndexCurrent) < 0);
        var flies = Fleet.SlotOf(cellIndexCurrent) >= 0;
        (btnSelect.Look, btnSelect.Text) = flies ? (Look.Blue, "txt_changeplace") : (Look.Gold, "txt_select");
        btnOpenCraft.Look = Fleet.GetRank(cellIndexCurrent) == Fleet.HighestRank ? Look.Grey : Look.Blue;
        btnOpenCraft.Usable = owned;
        dotSelect.SetActive(WantsPlace);
        for (var i = 0; i < allAbilityButtons.Length; i++)
        {
            var rank = Fleet.FirstRank + i;
            allAbilityButtons[i].SetAbility(AbilityIcon(i), rank, Device_Get_Data.GetStringRank(rank), owned && RankIndex >= i);
            textAbiInfo[i].SetText(Fleet.GetAbilityInfo(cellIndexCurrent, rank));
            textAbiCap[i].SetText("txt_maxlvl", Fleet.GetLevelCap(rank));
        }
    }

    /// <summary>Whether the chosen one should take a place in the fleet.</summary>
    protected virtual bool WantsPlace => Fleet.FreeSlot >= 0;

    /// <summary>The picture of the skill that comes with a rank.</summary>
    protected abstract string AbilityIcon(int index);

    protected virtual void SetUpgradeCost()
    {
        var id = cellIndexCurrent;
        var missingExp = Fleet.GetLevelExp(id) - Fleet.Exp;
        var lack = Fleet.GetLevel(id) >= Fleet.GetMaxLevel(id) ? Fleet.GetRank(id) < Fleet.HighestRank ? "txt_evolvefirst" : "txt_levelmax" : "";
        btnUpByCoins.Show(0, Fleet.GetLevelCoins(id), GameDatas.Coins,
            lack == "" && missingExp > 0 ? LanguageManager.GetText("txt_needsexp", missingExp) : lack);
        btnUpByGems.Show(1, Fleet.GetLevelGems(id), GameDatas.Gems, lack);
        textDispLevel.SetText($"Lvl. {Fleet.GetLevel(id)}/{Fleet.GetMaxLevel(id)}");
    }

    /// <summary>Lets the figures of the panel change behind the covers.</summary>
    protected void UpdateInfomations() => covers.Swap(SwapPanel);

    protected virtual void SwapPanel()
    {
        var (id, need) = (cellIndexCurrent, Fleet.GetCraftCards(cellIndexCurrent));
        cardProgress.Value = Fleet.GetCards(id) / (float)need;
        cardProgress.Text = $"{Fleet.GetCards(id)}/{need}";
        dotCraft.SetActive(Fleet.IsOwned(id) && Fleet.CanCraft(id));
    }

    protected virtual string GetStatus(int id) => Fleet.SlotOf(id) is >= 0 and var slot ? Fleet.DescribeSlot(slot) : "";
    protected virtual bool HasMark(int id) => false;

    protected Cell CellOf(int id) => cells.Object.Child(id - Fleet.List[0].id).Get<Cell>()!;

    void Select(int id)
    {
        cellIndexCurrent = id;
        tipFx.SetActive(!expand.Expanded);
        selection.MoveTo(CellOf(id).Object);
        Refresh();
    }

    // The one of the wanted slot, else the last choice, else the first in the fleet, else the first of all.
    int StartCell()
    {
        if (SlotDefault < 0 && cellIndexCurrent != Nobody)
            return cellIndexCurrent;
        var used = Fleet.GetUsed(Math.Max(SlotDefault, 0));
        return Array.Exists(Fleet.List, info => info.id == used) ? used : Fleet.List[0].id;
    }

    protected virtual string FullName => Fleet.GetName(cellIndexCurrent);

    void SetPlayerInfo()
    {
        var rank = Fleet.GetRank(cellIndexCurrent);
        textDispRank.SetText(Device_Get_Data.GetStringRank(rank));
        textDispRank.Color = Palette.Ranks[rank];
        textDispName.Type(FullName);
        UpdateInfomations();
    }

    protected void SetPopupCraft() => popupCraft.SetPopup(cellIndexCurrent, InfoOf(cellIndexCurrent).Sprite);

    protected Player_Info InfoOf(int id) => Fleet.List[id - Fleet.List[0].id];

    protected void RefreshCells()
    {
        for (var i = 0; i < Fleet.List.Length; i++)
            FillCell(cells.Object.Child(i).Get<Cell>()!, i);
    }

    void FillCell(Cell cell, int index)
    {
        var info = Fleet.List[index];
        var owned = Fleet.IsOwned(info.id);
        cell.SetActive(info.Show);
        cell.SetCell(info.id, info.Sprite, owned ? Fleet.GetRank(info.id) : -1, GetStatus(info.id), owned && info.Actived ? Fleet.GetLevel(info.id) : -1);
        cell.SetCell(info.Actived);
        cell.Marked = info.Actived && info.id != cellIndexCurrent && HasMark(info.id);
        cell.button.eventClick = () => OnPressedButtonCell(cell);
    }
}
