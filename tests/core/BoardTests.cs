/*
 * Checks the order in which BoardManager opens and closes boards, and how the back key and notices
 * work with them. Begin registers two boards that write each opening, closing and escape into a
 * shared list, which the tests compare with the expected sequence. Open and Close go through
 * events, as BoardManager listens for them. The list and the manager are static, so Begin has to
 * run first in each test to renew them.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class BoardTests
{
    static readonly List<string> calls = [];

    /// <summary>
    /// Notes a call only after the base class has done its work, so the list shows finished steps.
    /// Escape doesn't call the base and leaves the board open.
    /// </summary>
    abstract class Noted : Board
    {
        public override void OpenBoard()
        {
            base.OpenBoard();
            calls.Add("open " + GetType().Name);
        }

        public override void CloseBoard()
        {
            base.CloseBoard();
            calls.Add("close " + GetType().Name);
        }

        public override void Escape() => calls.Add("escape " + GetType().Name);
    }

    sealed class A : Noted;
    sealed class B : Noted;

    static BoardManager boards = null!;

    static Host Begin(params string[] script)
    {
        calls.Clear();
        return Scene.Begin(() =>
        {
            boards = new SceneObject("Boards").Add<BoardManager>();
            boards.Add(BoardID.BoardHome, Board.Make<A>);
            boards.Add(BoardID.BoardMaps, Board.Make<B>);
        }, script);
    }

    static void Open(BoardID id, LoadBoardMode mode = LoadBoardMode.Single) => boards.PostEvent(EventID.OpenBoard, new BoardEvent(id, mode));
    static void Close(BoardID id) => boards.PostEvent(EventID.CloseBoard, id);

    [Fact]
    public void Boards_replace_stack_and_refresh_each_other()
    {
        Begin();
        Open(BoardID.BoardHome);
        Open(BoardID.BoardHome);
        Open(BoardID.BoardMaps, LoadBoardMode.PopUp);
        Assert.Equal(BoardID.BoardHome, BoardManager.GetPreviousBoard());
        Assert.True(BoardManager.IsOpenBoard(BoardID.BoardHome));
        Assert.Equal(-27, boards.GetBoard(BoardID.BoardMaps)!.Position.Z);
        Close(BoardID.BoardMaps);
        Open(BoardID.BoardMaps);
        // The second opening of A leaves no entry, as A is already open. Closing the popup opens A
        // once more to refresh it, without a close before it. B as a single board then closes A
        // first.
        Assert.Equal(["open A", "open B", "close B", "open A", "close A", "open B"], calls);
        Assert.False(BoardManager.IsOpenBoard(BoardID.BoardHome));
        Close(BoardID.BoardMaps);
        // A was closed when B replaced it, so nothing is left to return to.
        Assert.Equal(BoardID.None, BoardManager.currentBoard);
    }

    [Fact]
    public void An_id_without_a_board_changes_nothing()
    {
        Begin();
        Open(BoardID.BoardHome);
        Open(BoardID.BoardVip);
        Assert.Equal(["open A"], calls);
        Assert.Equal(BoardID.BoardHome, BoardManager.currentBoard);
        Assert.Contains("Board {\"BoardVip\"} is null", Log.Warnings);
    }

    [Fact]
    public void The_back_key_goes_to_the_newest_popup_then_to_the_top_board()
    {
        // The first key comes while the notice is up and counts as leaving it; the second comes
        // after it has gone and reaches the board.
        var host = Begin("5 key Escape", "40 key Escape");
        Open(BoardID.BoardHome);
        Popup_Notices.Shared.SetPopup("header", "text", () => calls.Add("confirmed"), () => calls.Add("left"));
        host.Run(30);
        Assert.Equal(["open A", "left"], calls);
        host.Run(30);
        Assert.Equal("escape A", calls[^1]);
    }

    /// <summary>
    /// The second notice is set in the very frame of the answer or four frames later, while the
    /// first is still closing. The end of that closing must neither hide the second notice nor call
    /// its action.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void A_notice_that_comes_while_one_leaves_waits_for_its_own_answer(int framesLater)
    {
        var host = Begin();
        var notice = Popup_Notices.Shared;
        notice.SetPopup("first", "", () => calls.Add("first confirmed"), () => calls.Add("first left"));
        host.Run(20);
        notice.OnPressedButtonConfirm();
        host.Run(framesLater);
        notice.SetPopup("second", "", () => calls.Add("second confirmed"));
        host.Run(30);
        Assert.Equal(["first confirmed", "first left"], calls);
        Assert.True(notice.ActiveInTree);
    }

    [Fact]
    public void A_notice_that_opens_the_next_one_does_not_swallow_it_while_time_is_frozen()
    {
        var host = Begin();
        Time.Freeze("pause");
        var notice = Popup_Notices.Shared;
        notice.SetPopup("first", "", () => notice.SetPopup("second", "", null), () => calls.Add("exit"));
        host.Run(20);
        notice.OnPressedButtonConfirm();
        // The exit action waits for the notice to finish closing, so it hasn't run right after the
        // press. It still has to come while time is frozen, and must leave the second notice open.
        Assert.Empty(calls);
        host.Run(20);
        Assert.Equal(["exit"], calls);
        Assert.True(notice.ActiveInTree);
        notice.OnPressedButtonExit();
        host.Run(20);
        Assert.False(notice.ActiveInTree);
    }
}
