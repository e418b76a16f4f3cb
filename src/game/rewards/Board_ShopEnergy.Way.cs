using Quorvane.Core;

namespace Quorvane.Rewards;

public partial class Board_ShopEnergy
{
    /// <summary>Where the energy shop goes back to.</summary>
    public static BoardID backBoard;

    [ProcessReset]
    static void ResetWay() => backBoard = BoardID.None;
}
