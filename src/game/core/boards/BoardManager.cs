namespace Quorvane.Core;

/// <summary>
/// Keeps the stack of open screens of a scene. Screens never show or hide each other: they post
/// <see cref="EventID.OpenBoard"/> and <see cref="EventID.CloseBoard"/>.
/// </summary>
public sealed class BoardManager : Component
{
    const float Pitch = -2, AdditiveNearer = -10, PopUpNearer = -25;

    static readonly List<BoardID> listBoardsOpened = [];

    /// <summary>The top board, None when no board is open.</summary>
    public static BoardID currentBoard { get; private set; }

    readonly Dictionary<BoardID, Func<SceneObject>> listBoardsPrefabs = [];
    readonly Dictionary<BoardID, SceneObject> listBoards = [];

    public static BoardID GetPreviousBoard() => listBoardsOpened.Count > 1 ? listBoardsOpened[^2] : BoardID.None;
    public static bool IsOpenBoard(BoardID id) => listBoardsOpened.Contains(id);

    /// <summary>
    /// Names the builder of a board, which is called when it is first opened. Boards with a <see cref="BoardAttribute"/> for this scene are
    /// known already.
    /// </summary>
    public void Add(BoardID id, Func<SceneObject> builder)
    {
        if (!listBoardsPrefabs.TryAdd(id, builder))
            Log.Error($"Two boards are called {id}");
    }

    public override void OnCreate()
    {
        listBoardsOpened.Clear();
        currentBoard = BoardID.None;
        foreach (var board in BoardList.All)
            if ((int)board.Scene == Scenes.Index)
                Add(board.Id, board.Builder);
        this.RegisterListener(EventID.SetBoardActive, OnSetBoardActive);
        this.RegisterListener(EventID.OpenBoard, OnOpenBoard);
        this.RegisterListener(EventID.CloseBoard, OnCloseBoard);
        this.RegisterListener(EventID.OnEscape, OnEscape);
    }

    /// <summary>The board of an id, built if need be; null and a warning if there is none.</summary>
    public SceneObject? GetBoard(BoardID id)
    {
        if (listBoards.TryGetValue(id, out var board))
            return board;
        if (!listBoardsPrefabs.TryGetValue(id, out var builder))
        {
            Log.Warning($"Board {{\"{id}\"}} is null");
            return null;
        }
        board = Templates.Make(builder, id.ToString(), Object, false);
        if (board != null)
            listBoards[id] = board;
        return board;
    }

    void OnOpenBoard(object? payload)
    {
        var (id, mode) = (BoardEvent)payload!;
        if (id == currentBoard || GetBoard(id) is not { } board)
            return;
        BoardID[] replaced = mode switch
        {
            LoadBoardMode.Single when listBoardsOpened.Count > 0 => [listBoardsOpened[^1]],
            LoadBoardMode.Alone => [.. listBoardsOpened.FindAll(open => open != id)],
            _ => [],
        };
        for (var i = replaced.Length - 1; i >= 0; i--)
        {
            GetBoard(replaced[i])?.Get<IBoard>()?.CloseBoard();
            // Closing may have opened or closed others.
            listBoardsOpened.Remove(replaced[i]);
        }
        listBoardsOpened.Remove(id);
        currentBoard = id;
        listBoardsOpened.Add(id);
        var nearer = mode switch { LoadBoardMode.Additive => AdditiveNearer, LoadBoardMode.PopUp => PopUpNearer, _ => 0 };
        board.Position = Position.XY().WithZ((listBoardsOpened.Count - 1) * Pitch + nearer);
        board.Get<IBoard>()?.OpenBoard();
    }

    void OnCloseBoard(object? payload)
    {
        var id = (BoardID)payload!;
        if (GetBoard(id) is not { } board)
            return;
        board.Get<IBoard>()?.CloseBoard();
        listBoardsOpened.RemoveAll(open => open == id);
        currentBoard = listBoardsOpened.Count > 0 ? listBoardsOpened[^1] : BoardID.None;
        if (currentBoard == BoardID.None || GetBoard(currentBoard) is not { } top)
            return;
        top.Get<IBoard>()?.OpenBoard();
        this.PostEvent(EventID.FocusBoard, new BoardEvent(currentBoard));
    }

    void OnEscape(object? payload)
    {
        if (currentBoard != BoardID.None)
            GetBoard(currentBoard)?.Get<IBoard>()?.Escape();
    }

    void OnSetBoardActive(object? payload)
    {
        var (id, actived) = (BoardActiveEvent)payload!;
        GetBoard(id)?.SetActive(actived);
    }

    [ProcessReset]
    static void ResetStatics()
    {
        listBoardsOpened.Clear();
        currentBoard = BoardID.None;
    }
}
