using Quorvane.Core;

namespace Quorvane.Stage;

// The pause and the offer to continue only exist over a running battle, so the command line comes to them as a player does.
public sealed partial class GP_Manager
{
    /// <summary>A screen of the battle that the command line wants to see.</summary>
    internal static BoardID wantedBoard;

    IEnumerable<Wait> PlayUpTo(BoardID board)
    {
        ResetWantedBoard();
        while (GP_States.gameState == GameState.InInit || FadeScreen.IsFading)
        {
            Scenes.First<Board_Begin>()?.OnPressedButtonSelectAbility(0);
            Scenes.First<Board_Begin>()?.OnPressedButtonStartPlay();
            yield return Wait.Frame;
        }
        if (board == BoardID.BoardPause)
        {
            Pause();
            yield break;
        }

        // A ship may outlive its first deadly hits.
        for (var hits = 0; hits < 3; hits++)
            gpDatas.player.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);
        CancelDelayed(nameof(ActiveBoardReborn));
        ActiveBoardReborn();
    }

    [ProcessReset]
    static void ResetWantedBoard() => wantedBoard = BoardID.None;
}
