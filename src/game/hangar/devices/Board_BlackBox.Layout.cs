/*
 * Builds the fusion screen: the machine on top, below it a panel, then the list of devices and the
 * foot. Layout fills the fields that the board's other methods use, so it must have run before the
 * board is opened. The panel holds two groups in the same place, the chances and the result, and
 * ShowState shows one of them at a time.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

public sealed partial class Board_BlackBox
{
    const float StageY = 4.2f, PanelY = -0.55f, PanelHeight = 4.2f;

    /// <summary>
    /// Both arrays are indexed by rank; LayoutPanel fills them and SetFusionQuatity writes the
    /// chances into them.
    /// </summary>
    readonly Label[] textRankQuality = new Label[maxRank];
    readonly Sprite[] chanceBars = new Sprite[maxRank];
    FusionMachine machine = null!;
    SceneObject parentChances = null!, parentResult = null!;
    Device_Stats stats = null!;
    Label textDeviceRank = null!, textDeviceName = null!, textDeviceLevel = null!;
    Button btnFusion = null!, btnFusionExit = null!;

    [Plays("Pop")] Animator textFusionAnim = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        Object.Edge(Anchor.Top).Title(0, 7.55f, "txt_fusion", 8);
        machine = Object.Part<FusionMachine>(0, StageY);
        (machine.onPress, machine.onFused) = (OnPressedButtonSlot, OnFused);
        Object.Edge(Anchor.Top).Caption(0, 6.8f, "txt_fusion_info", 3, 9.8f);
        LayoutPanel();
        LayoutList();
        LayoutFoot();
    }

    void LayoutPanel()
    {
        var panel = Object.Panel(0, PanelY, 10.1f, PanelHeight);
        parentChances = panel.Group(0, 0, "Chances");
        parentChances.Heading(0, 1.6f, "txt_fusionquality", 4, align: Align.Centre);
        for (var rank = 0; rank < maxRank; rank++)
        {
            const float pitch = 1.88f, width = 1.72f;
            // With five ranks the centres lie at -3.76, -1.88, 0, 1.88 and 3.76. The 2 is the
            // middle rank, so another maxRank would push the row off centre.
            var place = parentChances.Inset((rank - 2) * pitch, 0.4f, width, 1.5f);
            place.Text(0, 0.34f, Device_Get_Data.GetStringRank(rank), TextStyles.Number, 5.4f).Color = Palette.Ranks[rank];
            textRankQuality[rank] = place.Number(0, -0.2f, "", 3.6f);
            place.Sliced(0, -0.53f, width - 0.4f, 0.1f, "ui/white").Color = Palette.Night;
            chanceBars[rank] = place.Sliced(0, -0.53f, width - 0.4f, 0.1f, "ui/white");
            chanceBars[rank].Color = Palette.Ranks[rank];
        }

        parentResult = panel.Group(0, 0, "Result");
        textDeviceRank = parentResult.Text(-4.2f, 1.5f, "", TextStyles.Number, 6.6f);
        textDeviceName = parentResult.Heading(-3.5f, 1.5f, "", 4.8f);
        textDeviceLevel = parentResult.Text(4.65f, 1.5f, "", TextStyles.Number, 4, 0, Align.Right);
        stats = parentResult.Part<Device_Stats>(-4.6f, 0.2f);

        // The button sits inside the animated group, so the "Pop" trigger for a full machine moves
        // the button with it.
        textFusionAnim = panel.Group(0, -1.3f, "Fuse").Animate();
        btnFusion = textFusionAnim.Object.Button(0, 0, 4.8f, 1.05f, Look.Grey, "txt_fusion", OnPressedButtonFusion);
        btnFusionExit = panel.Button(3.1f, -1.4f, 3.2f, 1, Look.Gold, "txt_ok", OnPressedButtonFusionExit);
    }
}
