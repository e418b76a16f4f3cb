using Quorvane.Data;

namespace Quorvane.Shell;

// The battle counts victories in a row without the board.
public sealed partial class Board_Home
{
    static readonly SavedInt victoryCount = new("VICTORY_COUNT", 0);

    public static int VictoryCount { get => victoryCount.Value; set => victoryCount.Value = value; }
}
