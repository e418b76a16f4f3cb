/*
 * Sells stat points for battle items and droids, and shows the state of the stat that is picked.
 * OpenBoard hands each tab its index and OnSelectStat as callback, then picks the first stat of
 * the first tab; from there a tap stores the pair in currentTab and currentStatIndex, and all
 * display and buying read that pair. The rules, prices and saved points come from the static
 * methods of the class, so a purchase changes the store first and the widgets are redrawn from it
 * afterwards.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>What wing coins make of the items and droids that drop in battle.</summary>
[Board(BoardID.BoardDropItems)]
public sealed partial class Board_Items : Board
{
    /// <summary>The tabs in the order of the screen, and how each is called.</summary>
    static readonly (int Index, string Name)[] tabs =
    [
        (1, "txt_item_powerup"), (2, "txt_item_superpower"), (3, "txt_item_gainhp"),
        (101, "txt_dropitem_name_101"), (102, "txt_dropitem_name_102"), (103, "txt_dropitem_name_103"),
    ];

    /// <summary>
    /// Both are set only in OnSelectStat, so OpenBoard has to run before the upgrade button or
    /// OnDisplayStatInfo can use them.
    /// </summary>
    Tab_Item currentTab = null!;
    int currentStatIndex;

    /// <summary>
    /// An unknown index makes Array.Find return a default tuple whose Name is null; the pattern
    /// then fails and "Item" is returned.
    /// </summary>
    public static string GetItemName(int index) =>
        Array.Find(tabs, tab => tab.Index == index) is { Name: { } key } ? LanguageManager.GetText(key) : "Item";

    public override void OnCreate() => CountDroids();

    public override void OpenBoard()
    {
        base.OpenBoard();
        textWingCoins.Value = GameDatas.WingCoins;
        for (var i = 0; i < tabs.Length; i++)
            allTabs[i].SetTabInfo(tabs[i].Index, OnSelectStat);
        OnSelectStat(allTabs[0], 0);
    }

    public override void Escape() => Open(BoardID.BoardHome);

    void OnSelectStat(Tab_Item tab, int stat)
    {
        (currentTab, currentStatIndex) = (tab, stat);
        selectObject.SetParent(tab.parentStats[stat], false);
        OnDisplayStatInfo();
    }

    void OnPressedButtonStatUpgrade()
    {
        // BuyPoint checks completeness, order and VIP level itself, so the rules hold whatever the
        // button shows.
        var result = BuyPoint(currentTab.index, currentStatIndex);
        Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        AudioManager.PlayOneShot(AllClipName.Sfx_CollectPower);
        textWingCoins.Value = GameDatas.WingCoins;
        currentTab.UpdateStatInfo();
        iconAnim.Trigger("Pop");
        OnDisplayStatInfo();
    }

    void OnPressedButtonAddWingCoins() => Shortage.Tell(Purchase.NoWingCoins);

    void OnDisplayStatInfo()
    {
        var (tab, stat) = (currentTab.index, currentStatIndex);
        var (held, most) = (GetStatPoints(tab, stat), GetMaxPoints(tab, stat));
        iconStat.Show($"icons/drop-items/{tab}-{stat}");
        textStatName.SetText($"{GetItemName(tab)} - {LanguageManager.GetText("txt_levelnumber", MyLibrary.ToRoman(stat + 1)!)}");
        textStatInfo.SetText($"txt_dropitem_info_{tab}_{stat + 1}");
        // Order is tested before VIP level, so a stat that fails both names the order. An empty
        // reason means that only completeness or coins can still stand in the way.
        var reason = !IsInOrder(tab, stat) ? LanguageManager.GetText("txt_unlocklevelsinorder")
            : !IsOpenToVip(tab, stat) ? LanguageManager.GetText("txt_unlockatvip", MyLibrary.ToRoman(GetVipUnlock(tab, stat))!) : "";
        var complete = IsComplete(tab, stat);
        textComplete.SetText(complete ? $"[{LanguageManager.GetText("txt_completed")}]" : reason);
        textComplete.Color = complete ? completeColor : Palette.Soft;
        btnUpgrade.SetActive(!complete && reason == "");
        parentPoints.SetActive(btnUpgrade.ActiveSelf && most > 1);
        // The cast keeps the fraction: 2 of 5 points give 0.4, where whole numbers would give 0.
        lvProgress.Value = held / (float)most;
        lvProgress.Text = $"{held}/{most}";
        var price = GetCostUpgrade(tab, stat, held);
        btnUpgrade.SetPrice(8, price, GameDatas.WingCoins >= price);
        btnUpgrade.Look = GameDatas.WingCoins >= price ? Look.Gold : Look.Grey;
    }
}
