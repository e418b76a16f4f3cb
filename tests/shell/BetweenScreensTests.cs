/*
 * Plays scripted taps and keys on the game's screens and checks which boards, popups and balances
 * are left. A test builds a Visit from a starting board, an optional preparation and script lines
 * that begin with a frame number. Until runs on to a given frame, so a test can check or change
 * the static game state between two presses. Moving a press or an Until past its neighbour
 * therefore changes what is tested.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Shell;

[Collection("Host")]
public class BetweenScreensTests
{
    const string MenuHome = "tap -0.3 -8.7", MenuQuests = "tap 2.3 -8.7", MenuShop = "tap 4.4 -8.7", Crown = "tap 4.35 7.75", TopUp = "tap 3.4 5.95";
    const string HomeVip = "tap -4.4 7.35", HomeGifts = "tap -2.75 7.35", MoreGems = "tap 4.75 8.9";

    [Theory]
    [InlineData("BoardUpgrades", "2.5 -6.5", "1.95 -2.65", 1200)]
    [InlineData("BoardPlayers", "3.2 -1.35", "0 -3.95", 800)]
    public void A_double_click_on_a_popup_buys_once(string board, string open, string confirm, int price)
    {
        // The confirming presses come four frames apart. With a price of 1200 the 9000 gems must
        // end at 7800; a second purchase would leave 6600.
        new Visit(board, () =>
        {
            (GameDatas.Gems, GameDatas.StarCount) = (9000, 200);
            Player_Saved_Datas.SetPlayerCards(10001, 1000);
        }, $"200 tap {open}", $"240 tap {confirm}", $"244 tap {confirm}").Until(280);
        Assert.Equal(9000 - price, GameDatas.Gems);
    }

    [Theory]
    [InlineData(typeof(Board_Home), MenuShop, Crown, MenuHome)]
    [InlineData(typeof(Board_Quest), HomeGifts, MenuQuests)]
    [InlineData(typeof(Board_Shop), HomeVip, TopUp)]
    [InlineData(typeof(Board_Shop), MenuShop, Crown, TopUp)]
    [InlineData(typeof(Board_Shop), HomeGifts, MoreGems)]
    public void A_way_out_of_stacked_screens_closes_them_all(Type last, params string[] presses)
    {
        var visit = new Visit("BoardHome", null, [.. presses.Select((press, i) => $"{200 + 40 * i} {press}")]);
        // Stops five frames before the last press, when two boards must be stacked. Three presses
        // fall at 200, 240 and 280, so this is frame 275; two presses give 235.
        visit.Until(200 + 40 * presses.Length - 45);
        Assert.Equal(2, Visit.Boards().Length);
        visit.Until(340);
        Assert.Equal([last], Visit.Boards());
        // With no previous board left, a later step back cannot reach one of the closed screens.
        Assert.Equal(BoardID.None, BoardManager.GetPreviousBoard());
        if (last == typeof(Board_Shop))
            Assert.Equal(ShopTab.Gems, Board_Shop.tab);
    }

    [Fact]
    public void Nothing_leads_away_from_a_box_while_it_opens()
    {
        // The box is pressed at 200; the shop button at 220 and Escape at 230 both come while it
        // opens and must do nothing.
        new Visit("BoardQuestRewards", null, "200 tap 0 -7", $"220 {MoreGems}", "230 key Escape").Until(300);
        Assert.Equal(BoardID.BoardQuestRewards, BoardManager.currentBoard);
        Assert.True(Visit.Shows<RewardCover>());
    }

    [Fact]
    public void A_restock_closes_the_question_about_a_box()
    {
        var visit = new Visit("BoardShopBig", () => Board_Shop.tab = ShopTab.Sale, "200 tap 0 -1").Until(240);
        Assert.True(Visit.Shows<Popup_BuyDevice>());
        // The script has no press after frame 200, so only the jump of the clock can close the
        // popup.
        App.ClockShift = TimeSpan.FromHours(13);
        visit.Until(330);
        Assert.False(Visit.Shows<Popup_BuyDevice>());
    }

    [Fact]
    public void A_clock_set_back_and_right_again_neither_gives_nor_takes()
    {
        // The free gems are pressed once, and again after each change of the clock.
        var visit = new Visit("BoardShopBig", () => Board_Shop.tab = ShopTab.Gems, "200 tap 0 -0.6", "300 tap 0 -0.6", "400 tap 0 -0.6").Until(210);
        // These follow the press at 200, so that each reward starts from a known state: no idle
        // coins, and box 0 just opened.
        IdleGift.Restart();
        Board_BattlePass.ClearDatas();
        KeyBoxes.OpenFree(0);
        // Read after the first press, so the free gems are already in it and any later gain shows
        // as a difference.
        var gems = GameDatas.Gems;
        Assert.True(Board_ShopGems.TimeLeft > 0);
        // Each shift counts from the true time, so 0 sets the clock right again. The presses at
        // 300 and 400 fall between a shift and its check, ten frames later.
        foreach (var (days, frame) in (ReadOnlySpan<(int, int)>)[(-10, 310), (0, 410)])
        {
            App.ClockShift = TimeSpan.FromDays(days);
            visit.Until(frame);
            Assert.Equal((gems, true, 0, true), (GameDatas.Gems, Board_BattlePass.CheckSeasonOpening(), IdleGift.Coins, KeyBoxes.FreeIn(0) > 0));
        }
    }

    [Fact]
    public void From_the_energy_popup_the_shop_leads_back_to_the_screen_below()
    {
        var visit = new Visit("BoardDrones", () => GameDatas.Gems = 99, "240 tap 2 -1.65", "280 tap 1.95 -1.75", "330 key Escape").Until(200);
        // The popup is opened by an event, so the test itself names the screen to return to. The
        // shop must keep that target: it stands alone at 320, and Escape at 330 has to end on the
        // drones.
        Board_ShopEnergy.backBoard = BoardID.BoardDrones;
        EventDispatcher.Instance.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardShopEnergy, LoadBoardMode.PopUp));
        visit.Until(320);
        Assert.Equal([typeof(Board_Shop)], Visit.Boards());
        visit.Until(340);
        Assert.Equal(BoardID.BoardDrones, BoardManager.currentBoard);
    }

    [Fact]
    public void An_item_bought_after_a_way_to_the_shop_comes_along()
    {
        var visit = new Visit("BoardStage", () =>
        {
            // Without coins, the presses at 240 and 280 end in the shop. Once there are 1200
            // coins, Escape leads back and the same spot is pressed again at 400; then item 3, and
            // no other, must be selected.
            GameDatas.Coins = 0;
            Stage_Datas.SetItemCount(3, 0);
            for (var item = 0; item < 4; item++)
                Stage_Datas.SetItemSelected(item, false);
        }, "200 tap 3.6 -1.57", "240 tap -1.95 -2.2", "280 tap 1.95 -1.75", "340 key Escape", "400 tap -1.95 -2.2", "440 tap 3.65 2.65").Until(330);
        Assert.Equal([typeof(Board_Shop)], Visit.Boards());
        GameDatas.Coins = 1200;
        visit.Until(480);
        Assert.Equal([false, false, false, true], Enumerable.Range(0, 4).Select(Stage_Datas.IsItemSelected));
    }

    [Theory]
    [InlineData(typeof(Board_Players), "tap -2.55 2.3")]
    [InlineData(typeof(Board_Drones), "tap -3.7 -1.9")]
    [InlineData(typeof(Board_TechLab), "tap -1.05 -1.35")]
    public void What_home_has_opened_leads_back_home(Type opened, string press)
    {
        // All three return targets start out pointing at the quests, so arriving at home shows
        // that an old value does not win.
        var visit = new Visit("BoardHome", () => Board_Players.backBoard = Board_Drones.backBoard = Board_TechLab.backBoard = BoardID.BoardQuest,
            $"200 {press}", "260 key Escape").Until(250);
        Assert.Equal([opened], Visit.Boards());
        visit.Until(290);
        Assert.Equal(BoardID.BoardHome, BoardManager.currentBoard);
    }

    [Theory]
    [InlineData(MenuHome, "tap 2.55 2.3")]
    [InlineData(MenuQuests, "tap 3.6 -0.9")]
    public void The_question_about_a_rank_is_forgotten_when_one_comes_another_way(string menu, string ships)
    {
        // The first two presses lead from a rank to the shop, and the next three leave it and
        // reach the ships by another way. The popup would show at 440 if the question were still
        // remembered.
        string[] script = ["200 tap 3.2 -1.35", "240 tap 2.15 -5.25", $"300 {Crown}", $"340 {menu}", $"400 {ships}"];
        var visit = new Visit("BoardPlayers", null, script).Until(290);
        Assert.Equal([typeof(Board_Shop)], Visit.Boards());
        visit.Until(440);
        Assert.Equal([typeof(Board_Players)], Visit.Boards());
        Assert.False(Visit.Shows<Popup_DroneCraft>());
    }

    [Fact]
    public void Abilities_of_a_run_end_at_home()
    {
        var visit = new Visit("BoardHome", () => GP_Datas.allAbilities.Add(RunAbility.DroneFury));
        // Read before Until brings up home, while the ability still counts. It makes the damage
        // threefold, so a third must remain at home.
        var inBattle = Drone_Get_Datas.GetBaseDamage(FleetIds.FirstDrone, -1);
        visit.Until(200);
        Assert.Equal(inBattle / 3, Drone_Get_Datas.GetBaseDamage(FleetIds.FirstDrone, -1), 0.1f);
    }
}
