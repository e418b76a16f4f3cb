using Quorvane.Core;

namespace Quorvane.Hangar;

// How other screens lead into the tech lab and out of it again.
public partial class Board_TechLab
{
    /// <summary>Where the lab goes back to; whoever opens it names itself.</summary>
    public static BoardID backBoard = BoardID.BoardHome;

    [ProcessReset]
    static void ResetWay() => backBoard = BoardID.BoardHome;
}
