/*
 * Shows stars, coins and gems in a WalletCounters row and animates their changes. GRUpdate reaches
 * Refresh, which starts UpdateResources for the kind it names or else writes all values at once.
 * Both ways end in Write, which also stores the number in shown, where the next count begins. The
 * bar is hidden while the battle pass is open, and a routine of its own keeps the mark for free
 * gems current.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Shell;

/// <summary>The wallet above all home screens. A changed value is counted up or down.</summary>
public sealed class Resource_Bar : Widget
{
    const float RestSize = 4.2f, RunSize = 5;
    const int MostSteps = 88, DigitsThatFit = 7;

    static readonly TypeResource[] kinds = [TypeResource.Star, TypeResource.Coins, TypeResource.Gems];

    /// <summary>
    /// These arrays are indexed by the value of TypeResource, not by the position in kinds. Labels
    /// are set for 1 to 3 only, so slot 0 stays without one.
    /// </summary>
    readonly int[] shown = new int[4];
    readonly Label[] listTexts = new Label[4];
    readonly Routine[] countRoutines = new Routine[4];
    SceneObject bar = null!;

    /// <summary>Says that free gems wait in the shop.</summary>
    SceneObject focus = null!;

    public override void OnCreate()
    {
        this.RegisterListener(EventID.GRUpdate, Refresh);
        this.RegisterListener(EventID.OpenBoard, payload =>
        {
            if (((BoardEvent)payload!).id == BoardID.BoardBattlePass)
                bar.SetActive(false);
        });
        // CloseBoard carries a bare BoardID where OpenBoard carries a BoardEvent, hence the
        // different cast.
        this.RegisterListener(EventID.CloseBoard, payload =>
        {
            if ((BoardID)payload! == BoardID.BoardBattlePass)
                bar.SetActive(true);
        });
        Refresh(null);
    }

    public override void OnEnable() => StartRoutine(ShowMark());

    IEnumerable<Wait> ShowMark()
    {
        while (true)
        {
            focus.SetActive(BoardManager.currentBoard != BoardID.BoardShopBig && Board_ShopGems.TimeLeft == 0);
            yield return Wait.RealSeconds(0.5f);
        }
    }

    /// <summary>Counts one value to its new amount; all at once when the bar is hidden or the payload names none.</summary>
    void Refresh(object? payload)
    {
        if (payload is TypeResource kind && bar.ActiveInTree)
        {
            // A kind without a counter here ends the call, instead of falling through to the
            // rewrite of all three.
            if (Array.IndexOf(kinds, kind) < 0)
                return;
            // The new count starts from the number last written, so stopping halfway causes no
            // jump.
            countRoutines[(int)kind].Stop();
            countRoutines[(int)kind] = StartRoutine(UpdateResources(kind));
            return;
        }
        foreach (var one in kinds)
            Write(one, Amount(one), RestSize);
    }

    IEnumerable<Wait> UpdateResources(TypeResource kind)
    {
        var (from, to) = (shown[(int)kind], Amount(kind));
        // Long arithmetic keeps the distance between two far values from overflowing. Division
        // rounds down: 880 apart gives steps of 10 and 88 frames, while 175 apart gives steps of 1
        // and 175 frames.
        var step = Math.Max(1, Math.Abs((long)to - from) / MostSteps);
        for (long now = from; now != to;)
        {
            // Min and Max hold the last step at the target; without them a distance that is no
            // multiple of step would be overshot and the loop would not end.
            now = from < to ? Math.Min(now + step, to) : Math.Max(now - step, to);
            Write(kind, (int)now, RunSize);
            yield return Wait.Frame;
        }
        // Brings the text back to its resting size, and is the only write when the amount has not
        // changed.
        Write(kind, to, RestSize);
    }

    void Write(TypeResource kind, int value, float size)
    {
        shown[(int)kind] = value;
        var text = listTexts[(int)kind];
        NumberText digits = $"{value}";
        // Up to seven characters keep the full size; ten are scaled by 7/10, so 4.2 becomes 2.94.
        text.Size = size * Math.Min(1, (float)DigitsThatFit / digits.Length);
        text.Set(ref digits);
    }

    static int Amount(TypeResource kind) => kind switch
    {
        TypeResource.Star => GameDatas.StarCount,
        TypeResource.Coins => GameDatas.Coins,
        _ => GameDatas.Gems,
    };

    protected override void Layout()
    {
        bar = Object.Group(0, 0, "Bar");
        var top = bar.Edge(Anchor.Top);
        var wallet = top.Part<WalletCounters>(0, WalletCounters.Y);
        (listTexts[1], listTexts[2], listTexts[3]) = (wallet.stars.label, wallet.coins.label, wallet.gems.label);
        top.IconButton(WalletCounters.CoinsEnd, WalletCounters.Y, 0.5f, "menu/plus", () => Board_Shop.Show(ShopTab.Coins));
        top.IconButton(WalletCounters.GemsEnd, WalletCounters.Y, 0.5f, "menu/plus", () => Board_Shop.Show(ShopTab.Gems));
        focus = top.Dot(WalletCounters.GemsEnd + 0.2f, WalletCounters.Y + 0.25f);
    }
}
