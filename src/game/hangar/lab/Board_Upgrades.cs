using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>The lab on one panel without tabs: the basic stats and the first talent. No screen leads here.</summary>
[Board(BoardID.BoardLabPanel)]
public sealed class Board_Upgrades : Board
{
    /// <summary>Where it goes back to, once.</summary>
    public static BoardID backBoard = BoardID.BoardHome;

    sealed class SixRows : Tech_Basic
    {
        protected override int RowCount => LabRules.BasicStats + 1;

        // The choice lasts as long as the scene.
        protected override int LastChosen { get; set; } = Store.GetInt("TECH_STAT_CURRENT");
    }

    SixRows rows = null!;

    public override void OpenBoard()
    {
        base.OpenBoard();
        rows.Init();
    }

    public override void Escape() => OnPressedButtonBack();

    void OnPressedButtonBack()
    {
        var back = backBoard;
        backBoard = BoardID.BoardHome;
        Open(back);
    }

    protected override void Layout()
    {
        Object.World("platforms");
        Object.Edge(Anchor.Top).Title(-2.7f, 7.55f, "txt_techlab", 8, 5);
        rows = Object.Part<SixRows>(0, 0);
        rows.btnBack = Object.Edge(Anchor.Bottom).Button(-4.05f, -8.6f, 2.1f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack).Object;
    }

    [ProcessReset]
    static void ResetStatics() => backBoard = BoardID.BoardHome;
}
