/*
 * Builds the sale as a grid of groups and cells, with the restock button above and the popups for
 * buying and unboxing. A cell's place in the grid is the group and cell number under which its
 * offer is saved, and its press passes both on.
 */
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

public sealed partial class Board_BigShop
{
    /// <summary>
    /// Puts the groups at 2.95, -0.97 and -4.89, with a gap of 0.12 between panels.
    /// </summary>
    const float GroupHeight = 3.8f, GroupPitch = 3.92f, FirstGroupY = 2.95f;

    /// <summary>
    /// Same order as ResourceGroup, DeviceGroup and CardGroup.
    /// </summary>
    static readonly string[] groupTexts = ["txt_items", "txt_devices", "txt_shoptabcards"];

    readonly Shop_Cell[][] allCells = new Shop_Cell[Groups][];
    readonly Sprite[] panels = new Sprite[Groups];
    Label textTimer = null!;
    Button btnReset = null!;
    Popup_BuyDevice popupConfirmBuy = null!;
    UnboxingBoxDevice unboxing = null!;

    [Plays("Pop")] Animator btnResetAnim = null!;

    protected override void Layout()
    {
        textTimer = Object.SoftBody(-4.9f, 5.35f, "", 3.8f, 5);
        btnResetAnim = Object.Group(2.95f, 5.35f, "Reset").Animate();
        btnReset = btnResetAnim.Object.Button(0, 0, 4.2f, 0.8f, Look.Blue, " ", OnPressedButtonResetShop, "menu/restart", 3.8f);
        for (var group = 0; group < Groups; group++)
        {
            var panel = Object.Panel(0, FirstGroupY - group * GroupPitch, 10.1f, GroupHeight);
            panel.Heading(-4.7f, GroupHeight / 2 - 0.4f, groupTexts[group], 3.8f);
            panels[group] = panel.Get<Sprite>()!;
            allCells[group] = new Shop_Cell[CellsInGroup];
            for (var cell = 0; cell < CellsInGroup; cell++)
            {
                // Copies for the click handler; the loop variables would both have run to 3 by
                // then.
                var (g, c) = (group, cell);
                allCells[group][cell] = panel.Part<Shop_Cell>((cell - 1) * (Shop_Cell.Width + 0.12f), -0.23f);
                allCells[group][cell].onClick = () => OnClickBuy(g, c);
            }
        }
        popupConfirmBuy = Popup.Make<Popup_BuyDevice>(Object);
        unboxing = Popup.Make<UnboxingBoxDevice>(Object);
    }
}
