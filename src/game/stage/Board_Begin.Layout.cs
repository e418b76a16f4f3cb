/*
 * Builds the start board, with the stage title still empty and the start button inactive, and
 * keeps both in fields.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

public sealed partial class Board_Begin
{
    const int Tips = 6;

    Label textStage = null!;
    SceneObject btnStart = null!;

    protected override void Layout()
    {
        textStage = Object.Edge(Anchor.Top).Title(0, 6, "", 11);
        var tip = Object.Group().Panel(0, 2.9f, 8.8f, 1.7f);
        // Tips repeat every six stages: index 8 shows tip 2.
        tip.Text(0, 0, "txt_tiploading_" + GP_Setup.stageIndex % Tips, TextStyles.Body, 4, 8);
        btnStart = Object.Edge(Anchor.Bottom).Button(0, -7.2f, 5.6f, 1.7f, Look.Gold, "txt_start", OnPressedButtonStartPlay).Object;
        btnStart.SetActive(false);
    }
}
