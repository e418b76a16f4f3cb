using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Only says where cards are kept; the menu bar says the same without opening it.</summary>
[Board(BoardID.BoardCards)]
public sealed class Board_Cards : Board
{
    public override void Escape() => OnPressedButtonBack();

    void OnPressedButtonBack() => Close(BoardID.BoardCards);

    protected override void Layout()
    {
        Object.World();
        Object.Edge(Anchor.Top).Title(0, 7.2f, "txt_cards");
        var panel = Object.Panel(0, 0.5f, 8.4f, 7);
        panel.Icon(0, 1.6f, "menu/cards", 2.4f);
        panel.Body(0, -0.6f, "txt_cards_where", 4.2f, 7.4f, Align.Centre);
        panel.Button(0, -2.4f, 3.6f, 1.2f, Look.Blue, "txt_back", OnPressedButtonBack, "menu/back");
    }
}
