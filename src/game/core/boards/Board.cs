namespace Quorvane.Core;

/// <summary>
/// Base of the full screens. The <see cref="BoardManager"/> builds a board when it is first opened, places it in front of the others
/// and calls it; a board closes or opens boards by posting events.
/// </summary>
public abstract class Board : Widget, IBoard
{
    public virtual void OpenBoard() => SetActive(true);
    public virtual void CloseBoard() => SetActive(false);
    public virtual void Escape() { }

    protected void Open(BoardID id, LoadBoardMode mode = LoadBoardMode.Single) => this.PostEvent(EventID.OpenBoard, new BoardEvent(id, mode));
    protected void Close(BoardID id) => this.PostEvent(EventID.CloseBoard, id);

    /// <summary>Makes a whole board, with everything that boards have in common.</summary>
    public static SceneObject Make<T>() where T : Board, new() => Make<T>(null, root =>
    {
        root.Add<SortGroup>();
        root.TouchShield();
        root.Add<Entrance>();
    }).Object;
}
