/*
 * Plays the reward screens through scripted input: a Visit opens a board with a list of numbered
 * taps and keys, and Until runs it up to a given number, so that a test can look at the state in
 * between. The tests check that a reward is paid once, when a key box may close, and what a click
 * on a reward tells.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Tests.Shell;

namespace Quorvane.Tests.Rewards;

[Collection("Host")]
public class RewardScreenTests
{
    // The pass is pressed on the reward's own cell, which must let the click through.
    [Theory]
    [InlineData("BoardLogIn", "3.3 3.5", 20, 0, 0)]
    [InlineData("BoardVip", "3.25 -5.7", 60, 12000, 0)]
    [InlineData("BoardBattlePass", "-3.9 3", 0, 3000, 0)]
    [InlineData("BoardQuest", "3.6 1.25", 0, 0, 5)]
    public void A_double_click_on_a_reward_pays_it_once(string board, string button, int gems, int coins, int keys)
    {
        var visit = new Visit(board, () =>
        {
            GameDatas.VipPoints = 160;
            Board_BattlePass.TotalKillsCount = 200;
        }, $"200 tap {button}", $"204 tap {button}").Until(199);
        // Taken at 199, just before the first tap, so that only what the taps at 200 and 204 pay
        // is compared.
        var before = (GameDatas.Gems, GameDatas.Coins, Keys: GameDatas.KeyCount0);
        visit.Until(260);
        Assert.Equal((gems, coins, keys), (GameDatas.Gems - before.Gems, GameDatas.Coins - before.Coins, GameDatas.KeyCount0 - before.Keys));
    }

    [Fact]
    public void The_back_key_closes_a_key_box_only_once_its_bonus_is_taken()
    {
        var visit = new Visit("BoardQuestRewards", null, "200 tap 0 -7", "430 key Escape", "520 key Escape").Until(480);
        Assert.True(Visit.Shows<RewardCover>());
        var buttons = new List<Button>();
        Scenes.First<RewardCover>()!.Object.GetAll(buttons);
        // The Escape at 430 has left the cover open. The click is called directly, so the Escape
        // at 520 finds the bonus taken.
        buttons.Find(button => button.GetInParents<Box_Rewards>() != null)!.eventClick!();
        visit.Until(570);
        Assert.False(Visit.Shows<RewardCover>());
    }

    [Fact]
    public void Every_kind_of_reward_says_on_a_click_what_it_is()
    {
        var script = new string[Shop_Pack.Kinds];
        for (var kind = 0; kind < script.Length; kind++)
            script[kind] = $"{200 + 10 * kind} tap 0 0";
        var visit = new Visit("BoardHome", null, script).Until(190);
        var cell = Popup.Shield(Scenes.First<BoardManager>()!.Object).Part<Box_Rewards>(0, 0);
        var told = new HashSet<string>();
        for (var kind = 0; kind < script.Length; kind++)
        {
            // Kind 3 is shown at 228, tapped at 230 and checked at 238. Add returns false for a
            // text told before, so two kinds with the same text fail.
            cell.Show(kind, 1);
            visit.Until(208 + 10 * kind);
            var notices = new List<FloatingText>();
            Scenes.All(notices);
            Assert.True(told.Add(Assert.Single(notices, notice => notice.ActiveInTree).GetInChildren<Label>()!.Text));
        }
        Assert.Empty(Log.Warnings);
    }
}
