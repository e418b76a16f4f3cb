using Quorvane.Core;
using Quorvane.Shell;

namespace Quorvane.Campaign;

public sealed partial class Board_Stage
{
    Panel_Missions missions = null!;
    Button btnPlay = null!, btnBack = null!, btnUpgrade = null!;
    SceneObject focus = null!;

    /// <summary>The world of the stage's zone, from far above.</summary>
    Sprite ground = null!;

    protected override void Layout()
    {
        Object.World();
        ground = Object.Find("World")!.GetInChildren<Sprite>()!;
        missions = Object.Part<Panel_Missions>(0, 0);
        Object.Part<Panel_Items>(0, -1.72f);
        Object.Part<Panel_OverDrive>(0, -4.4f);
        btnPlay = missions.btnPlay = Object.Button(0, -6.4f, 5.6f, 1.7f, Look.Gold, "txt_play", OnPressedButtonPlay);

        var foot = Object.Edge(Anchor.Bottom);
        btnBack = foot.Button(-3.75f, -8.55f, 2.6f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        btnUpgrade = foot.Button(3.2f, -8.55f, 3.7f, 1.15f, Look.Blue, "txt_upgrade", OnPressedButtonUpgrade, "menu/techlab").LeadsTo(BoardID.BoardUpgrades);
        focus = btnBack.Object.Dot(1.15f, 0.45f);
    }
}
