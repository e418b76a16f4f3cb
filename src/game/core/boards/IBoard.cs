namespace Quorvane.Core;

public interface IBoard
{
    /// <summary>Refreshes the content and shows the board. Comes again each time the board above has closed, so it grants nothing.</summary>
    void OpenBoard();
    void CloseBoard();

    /// <summary>The back key, while this board is on top.</summary>
    void Escape();
}
