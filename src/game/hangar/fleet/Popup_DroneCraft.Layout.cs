/*
 * Builds the craft window and keeps in fields the parts that SetPopup later fills, moves or hides.
 * The cells of the present and the next rank stand side by side, with arrows and rays between and
 * around them in evolveEffect, so that the whole effect can be switched at once.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

public sealed partial class Popup_DroneCraft
{
    /// <summary>
    /// Distances from the middle. SetPopup and ShowSlots use them again to put the close button and
    /// the first cell back after centring them.
    /// </summary>
    const float SlotX = 2.4f, FootX = 2.15f;

    readonly IconCell[] slots = new IconCell[2];
    readonly Label[] textRanks = new Label[2];
    SceneObject evolveEffect = null!;
    Label textHeader = null!, textUpgradeHeader = null!, textToCraft = null!, textMaxLvl = null!, textDamage = null!, textAbility = null!;
    Bar progress = null!;
    Button btnClose = null!, btnGetCards = null!;

    protected override void Layout(SceneObject window)
    {
        var board = window.Panel(0, -0.2f, 9, 11.75f);
        textHeader = board.Heading(0, 5.1f, "", 5, 8.2f, Align.Centre);
        board.Picture(0, 3.1f, "ui/spot", 7).Color = Palette.Cyan.WithAlpha(0.12f);
        evolveEffect = board.Group(0, 3.05f, "Effect");
        // The arrows stand at -0.55, 0 and 0.55, and their turns 0, 1 and 2 let them light up one
        // after another.
        for (var i = 0; i < 3; i++)
        {
            var arrow = evolveEffect.Icon((i - 1) * 0.55f, 0, "menu/arrow", 0.7f);
            arrow.Add<RunningLight>().turn = i;
        }
        var rays = evolveEffect.Picture(SlotX, 0, "ui/rays", 4.4f);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.6f), 1);
        rays.Add<Rotate>().speedRotate = 8;
        // The factor i * 2 - 1 gives -1 and 1, so the cells stand at -2.4 and 2.4; the second, for
        // the next rank, is larger.
        for (var i = 0; i < slots.Length; i++)
        {
            slots[i] = board.Cell((i * 2 - 1) * SlotX, 3.05f, i == 0 ? 2.2f : 2.7f);
            textRanks[i] = slots[i].Object.Text(-0.72f, 0.58f, "", TextStyles.OnBar, 4.6f, 0, Align.Left);
        }
        textUpgradeHeader = board.Text(0, 1.2f, "", TextStyles.Number, 4.6f, 8);

        var gain = board.Inset(0, -0.42f, 8.2f, 2.2f);
        textMaxLvl = gain.Text(-3.75f, 0.6f, "", TextStyles.Body, 3.8f, 3.9f, Align.Left);
        textDamage = gain.Text(3.75f, 0.6f, "", TextStyles.Body, 3.8f, 3.6f, Align.Right);
        textAbility = gain.Body(-3.75f, -0.35f, "", 3.8f, 7.5f);

        // The text and the bar hang under the animated group, so one SetActive on craftAnim hides
        // both.
        craftAnim = board.Group(0, 0, "Cards").Animate();
        textToCraft = craftAnim.Object.Text(0, -2, "", TextStyles.Body, 3.6f, 7.6f);
        progress = craftAnim.Object.Bar(0, -2.62f, 4.2f, 0.56f, Palette.Cyan);
        // The lambda reads onCraft at the press, so the owner may assign it after the layout.
        btnCraft = board.Button(0, -3.75f, 5.6f, 1.4f, Look.Gold, "txt_evolution", () => onCraft(), size: 5.6f);
        btnClose = board.Button(-FootX, -5.05f, 3.7f, 0.95f, Look.Blue, "txt_close", OnPressedButtonExit);
        btnGetCards = board.Button(FootX, -5.05f, 3.7f, 0.95f, Look.Blue, "txt_getcards", () => onGetCards());
    }
}
