/*
 * Builds the screen that the other half of the class fills on each opening.
 */
using Quorvane.Core;

namespace Quorvane.Campaign;

public sealed partial class Board_Stage
{
    Panel_Missions missions = null!;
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
        LayoutButtons();
        // Needs LayoutButtons to have run, as that creates btnPlay; the missions panel recolours
        // the button whenever a difficulty is shown.
        missions.btnPlay = btnPlay;
        focus = btnBack.Object.Dot(1.15f, 0.45f);
    }
}
