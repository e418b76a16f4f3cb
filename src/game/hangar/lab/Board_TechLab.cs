using Quorvane.Core;
using Quorvane.Shell;

namespace Quorvane.Hangar;

/// <summary>The tech lab, where coins make every ship stronger for good.</summary>
[Board(BoardID.BoardUpgrades)]
public sealed partial class Board_TechLab : Board
{
    Tech_Basic techBasic = null!;
    SceneObject btnBack = null!;

    public override void OpenBoard()
    {
        base.OpenBoard();
        techBasic.Init();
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
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.55f, "txt_techlab", 8);
        var tabs = top.Tabs(0, 6.35f, 7.4f, 0.9f, _ => { }, "txt_techtab_0", "txt_techtab_1");
        tabs.places[1].Get<ButtonEvents>()!.Lock("txt_laterversion");

        techBasic = Object.Part<Tech_Basic>(0, 0);
        btnBack = Object.Edge(Anchor.Bottom).Button(-4.1f, -8.6f, 1.9f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack).Object;
        techBasic.btnBack = btnBack;
    }
}
