/*
 * Builds the scene of the key box screen and keeps the parts that change in fields, which the rest
 * of the class fills and switches. Layout leaves the pictures and texts that depend on the box
 * empty. ShowBox fills the name and pictures from typeBox, so it has to run after Layout and again
 * whenever another box is to be shown.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Rewards;

public sealed partial class Board_QuestRewards
{
    const float BoxSize = 5.6f;

    Label textName = null!, textMissing = null!, textTimer = null!, textKeys = null!;
    Sprite boxClosed = null!, boxOpen = null!, iconKey = null!;
    Bar keyProgress = null!;
    Button btnOpenNow = null!, btnOpenFree = null!;
    SceneObject controls = null!, back = null!, dotOpenNow = null!, dotOpenFree = null!, shield = null!;
    RewardCover coverRewards = null!;

    [Plays("Appear"), Plays("Open")] Animator boxAnimator = null!;

    protected override void Layout()
    {
        Object.World("clouds");
        textName = Object.Edge(Anchor.Top).Title(0, 7.4f, "", 8);

        var glow = Object.Picture(0, 2.4f, "ui/spot", 13);
        (glow.Color, glow.Glow) = (Palette.Cyan.WithAlpha(0.28f), 1);
        Object.Picture(0, 0.1f, "ui/stand", 8.4f);
        var rig = Rigs.Build("keybox", Object.Group(0, 2.5f, "Box"));
        var rays = rig.Node("light").Picture(0, 0, "ui/rays", 11);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.6f), 1);
        boxClosed = rig.Node("closed").Picture(0, 0, "", BoxSize);
        boxOpen = rig.Node("open").Picture(0, 0, "", BoxSize);
        // The animator sits above the rig's nodes, so it is looked for upwards from the closed
        // box.
        boxAnimator = boxClosed.GetInParents<Animator>()!;

        controls = Object.Group(0, 0, "Controls");
        var panel = controls.Panel(0, -2.75f, 8.4f, 1.9f);
        iconKey = panel.Picture(-3.3f, 0, "", 1.05f);
        keyProgress = panel.Bar(0.65f, -0.35f, 6.2f, 0.62f, Palette.Gold);
        textKeys = panel.Heading(-2.45f, 0.42f, "", 3.8f, 2.8f);
        panel.SoftBody(3.75f, 0.42f, "txt_keybox_source", 3.2f, 3.3f, Align.Right);

        btnOpenNow = controls.Button(0, -5.3f, 5.6f, 1.35f, Look.Gold, "txt_open_now", OnPressedButtonOpenNow, size: 6.4f);
        textMissing = controls.Text(0, -4.2f, "", TextStyles.Body, 3.7f, 9);
        dotOpenNow = btnOpenNow.Object.Dot(2.65f, 0.55f);
        // The handler is only the callback of the video offer, and KeyBoxes checks the waiting
        // time again when it runs.
        btnOpenFree = controls.Button(0, -7, 5.6f, 1.35f, Look.Gold, "txt_free", () => VideoAds.Offer(OnPressedButtonOpenFree), size: 6.4f);
        dotOpenFree = btnOpenFree.Object.Dot(2.65f, 0.55f);
        textTimer = controls.Caption(0, -7.95f, "", 3.2f);
        // Hangs on the bottom edge and not under the controls, so SetOpening has to hide it
        // separately.
        back = Object.Edge(Anchor.Bottom);
        back.Button(-3.75f, -8.75f, 2.6f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        // The box is paid for, and its bonus would be lost with the screen.
        shield = Popup.Shield(Object);
        // On only while the opening animation runs; OpenBox switches it off before the cover
        // shows.
        shield.SetActive(false);
        coverRewards = Popup.Make<RewardCover>(Object);
    }

    void ShowBox()
    {
        textName.SetText("txt_keybox_" + typeBox);
        boxClosed.Show("icons/key-boxes/" + typeBox);
        boxOpen.Show($"icons/key-boxes/{typeBox}-open");
        iconKey.Show("icons/keys/" + typeBox);
    }
}
