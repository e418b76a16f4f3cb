using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Campaign;

/// <summary>The bosses of the zones, each to be fought again once its zone is won.</summary>
[Board(BoardID.BoardSelectBoss)]
public sealed class Board_SelectBoss : Board
{
    public const int Bosses = 8;

    public static readonly int[] BossPowers = [500000, 1200000, 2000000, 3000000, 5000000, 8000000, 10000000, 15000000];

    public static BoardID backBoard = BoardID.BoardMaps;

    ItemGrid parentTabs = null!;

    /// <summary>The last stage of the boss's zone has been won.</summary>
    public static bool IsOpen(int boss) => Stage_Datas.GetStarStageMaster(ZoneGates.StageOf(boss), 0) >= 1;

    public override void Escape() => OnPressedButtonBack();

    public override void OnEnable()
    {
        parentTabs.Show<Tab_Boss>(Bosses, (tab, boss) =>
        {
            tab.callback = OnSelectBoss;
            tab.SetBoss(boss);
        });
        parentTabs.view!.Reveal(parentTabs.Object.Child(BossToShow()), Tab_Boss.Pitch / 2, atOnce: true);
    }

    public void OnPressedButtonBack() => Open(backBoard);

    void OnSelectBoss(int boss)
    {
        if (!IsOpen(boss))
            return;
        Board_FightBoss.indexBoss = boss;
        Open(BoardID.BoardFightBoss);
    }

    /// <summary>The one last chosen, else the first whose rewards are still to be had.</summary>
    static int BossToShow()
    {
        if (Board_FightBoss.indexBoss != Board_FightBoss.None)
            return Board_FightBoss.indexBoss;
        for (var boss = 0; boss < Bosses - 1; boss++)
            if (!Board_Endgame.IsCollectFightBossRewards(boss))
                return boss;
        return 0;
    }

    protected override void Layout()
    {
        Object.World("volcano");
        Object.Edge(Anchor.Top).Title(0, 7.45f, "txt_bossfight", 8);
        parentTabs = Object.List(0, -0.4f, 10.1f, 14, Tab_Boss.Pitch);
        Object.Edge(Anchor.Bottom).Button(-3.75f, -8.55f, 2.6f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
    }

    [ProcessReset]
    static void ResetStatics() => backBoard = BoardID.BoardMaps;
}
