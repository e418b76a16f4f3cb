using Quorvane.Core;

namespace Quorvane.Stage;

public sealed partial class Board_Begin
{
    const int Tips = 6;

    Label textStage = null!;

    protected override void Layout()
    {
        textStage = Object.Edge(Anchor.Top).Title(0, 6, "", 11);
        var tip = Object.Group().Panel(0, 2.9f, 8.8f, 1.7f);
        tip.Text(0, 0, "txt_tiploading_" + Math.Min(GP_Setup.stageIndex, Tips - 1), TextStyles.Body, 4, 8);
        Object.Edge(Anchor.Bottom).Button(0, -7.2f, 5.6f, 1.7f, Look.Gold, "txt_start", OnPressedButtonStartPlay);
    }
}
