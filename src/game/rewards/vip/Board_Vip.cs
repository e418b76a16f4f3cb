/*
 * Runs the VIP screen, where the upper part shows the player's own level and the lower part a
 * level browsed with the arrows. SetPlayerVip fills the top and calls SetDisplayVip, which keeps
 * the level in shown and goes on to SetPrices and ShowFreeButton. The bundle buttons and the price
 * lists depend on shown, so it has to stay from 1 to Levels. While the screen is open, GRUpdate
 * redraws the prices and a routine redraws the free button each second.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>The player's VIP level, what each level brings, and the bundles of the levels.</summary>
[Board(BoardID.BoardVip)]
public sealed partial class Board_Vip : Board
{
    /// <summary>The level that the lower panel shows.</summary>
    int shown;

    /// <summary>
    /// Before the first OnEnable shown is 0, and SetPrices would read index -1. A hidden screen can
    /// skip the event, as OnEnable redraws everything.
    /// </summary>
    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ =>
    {
        if (ActiveInTree)
            SetPrices();
    });

    public override void OnEnable()
    {
        SetPlayerVip();
        StartRoutine(UpdateFreeButton());
    }

    public override void Escape() => OnPressedButtonBack();

    // Opened by itself, it has nothing below to go back to.
    void OnPressedButtonBack()
    {
        if (BoardManager.GetPreviousBoard() == BoardID.None)
            Open(BoardID.BoardHome);
        else
            Close(BoardID.BoardVip);
    }

    void OnPressedButtonVipNext() => SetDisplayVip(Math.Min(shown + 1, Levels));
    void OnPressedButtonVipPrev() => SetDisplayVip(Math.Max(shown - 1, 1));

    void OnPressedButtonVipBuyRewards()
    {
        var result = BuyBundle(shown, out var rewards);
        if (result == Purchase.Done)
            coverRewards.Show(rewards);
        else
            Shortage.Tell(result);
    }

    void OnPressedButtonVipBuyRewardsFree()
    {
        // TakeFreeBundle gives the bundle of the player's level, not of the level shown, so the
        // two must match or the player would get something other than what the cells promise.
        if (shown == GameDatas.PlayerVipLevel && TakeFreeBundle() is { Count: > 0 } rewards)
            coverRewards.Show(rewards);
    }

    void OnPressedButtonVipTopUp() => Board_Shop.Show(ShopTab.Gems);

    IEnumerable<Wait> UpdateFreeButton()
    {
        while (true)
        {
            // The wait comes first because OnEnable has just drawn the button by way of
            // SetPlayerVip.
            yield return Wait.RealSeconds(1);
            ShowFreeButton();
        }
    }

    void SetPlayerVip()
    {
        var (level, points) = (GameDatas.PlayerVipLevel, GameDatas.VipPoints);
        var need = listVipPointNeeds[Math.Min(level, Levels - 1)];
        iconPlayerVip.Show($"icons/vip/{level}");
        textVipCrtLevel.Text = $"VIP {(level == 0 ? "0" : MyLibrary.ToRoman(level))}";
        // With 100 points at level 2 the need is 160, so the bar stands at 0.625 and the tip asks
        // for 60 more points to reach level 3.
        vipProgress.Value = points / (float)need;
        vipProgress.Text = $"{points}/{need}";
        textTip.Text = level < Levels
            ? LanguageManager.GetText("txt_needvippoint", need - points, level + 1)
            : LanguageManager.GetText("txt_vipmax");
        // Level 0 has no bundle price, so a player without VIP starts at level 1.
        SetDisplayVip(Math.Max(level, 1));
    }

    void SetDisplayVip(int level)
    {
        shown = level;
        iconVip.Show($"icons/vip/{level}");
        textVipLevel.Text = $"VIP {MyLibrary.ToRoman(level)}";
        for (var i = 0; i < allTextInfo.Length; i++)
            allTextInfo[i].SetText($"txt_vip_unlock_{level}_{i}");
        btnPrev.SetActive(level > 1);
        btnNext.SetActive(level < Levels);
        ShowCells(cellsSpecial, Shop_Pack.allVipRewards[level]);
        ShowCells(cellsFree, Shop_Pack.allVipRewardsFree[level]);
        SetPrices();
    }

    static void ShowCells(Box_Rewards[] cells, Shop_Pack bundle)
    {
        // The cells are reused from level to level, so each one is switched on or off anew: a
        // bundle of three kinds hides the fourth cell.
        var kinds = Shop_Pack.GetListIndexRewards(bundle);
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].SetActive(i < kinds.Length);
            if (i < kinds.Length)
                cells[i].Promise(kinds[i], Shop_Pack.GetValueByIndex(bundle, kinds[i]));
        }
    }

    void SetPrices()
    {
        // The price lists start at level 1, hence the index shown - 1: level 3 costs 800 gems and
        // has 5310 as its old price.
        var (cost, isBought, isReached) = (allCostSaleVipRewards[shown - 1], IsBoughtVipRewards(shown), shown <= GameDatas.PlayerVipLevel);
        vipLocked.SetActive(!isReached);
        btnBuy.SetActive(isReached && !isBought);
        btnBuy.Look = cost == 0 ? Look.Green : Look.Blue;
        if (cost == 0)
            btnBuy.Text = "txt_free";
        else
            btnBuy.SetPrice(1, cost, GameDatas.Gems >= cost);
        oldPrice.SetActive(!isBought && cost > 0);
        textOldPrice.Text = $"<sprite=1> {allCostFakeVipRewards[shown - 1]}";
        textSpecialState.Text = isBought ? LanguageManager.GetText("txt_purchased")
            : isReached ? "" : LanguageManager.GetText("txt_unlockatvip", shown);
        ShowFreeButton();
    }

    void ShowFreeButton()
    {
        // Levels above and below the player's both count as not current; after a claim, the
        // current one counts down to the daily reset.
        var isCurrent = shown == GameDatas.PlayerVipLevel;
        btnFree.SetActive(isCurrent && !IsGetVipFree);
        textFreeState.Text = !isCurrent ? LanguageManager.GetText("txt_viponly", shown)
            : IsGetVipFree ? MyLibrary.GetStringTimeSpanNoChar(MyLibrary.GetDailyTimeSpanToReset()) : "";
    }
}
