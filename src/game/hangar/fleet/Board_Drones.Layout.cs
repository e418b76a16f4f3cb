/*
 * Builds the drone screen: a drone and a ship on stands side by side, and below them a panel with
 * stats, experience and buttons. LayoutSubject and LayoutDetails fill the places the base class
 * provides, and Layout adds the popup after the base has laid out its own. The fields keep what
 * has to change with the selected drone.
 */
using Quorvane.Core;
using Quorvane.Ship;

namespace Quorvane.Hangar;

public sealed partial class Board_Drones
{
    const float DroneX = -3.2f, ShipX = 1.75f;

    SceneObject parentPlayerDemo = null!, parentDroneDemo = null!, parentStats = null!, focusUnlock = null!;
    Player_Ability? playerAbiAttack;
    Popup_Drone popupTryNow = null!;
    Button btnTry = null!, btnUnlock = null!, btnUnlockNow = null!, btnRemove = null!;
    Label textDispDamage = null!, textDispAbiInfo = null!, text_Description = null!;
    Sprite iconSkillRenderer = null!;
    Bar expProgress = null!;

    [Plays("Pop")] Animator _textExpAnim = null!;

    protected override string Title => "txt_drones";

    protected override void Layout()
    {
        base.Layout();
        popupTryNow = Popup.Make<Popup_Drone>(Object);
    }

    protected override void LayoutSubject()
    {
        AddStand(DroneX, 3.5f);
        parentDroneDemo = parentDemo.Group(DroneX, 0.35f, "Drone");
        parentDroneDemo.Scale = new Vector2(3);
        Rigs.Build("hover", parentDroneDemo);

        // Its skills reach far to both sides.
        AddStand(ShipX, 4.4f);
        parentPlayerDemo = parentDemo.Group(ShipX, -0.1f, "Player");
        // Added to the place just set, so only the depth changes and x and y stay.
        parentPlayerDemo.LocalPosition += new Vector3(0, 0, -1);
        Templates.Make("Prefabs/PreviewPlayers/Player_10001", parentPlayerDemo);
    }

    void AddStand(float x, float width)
    {
        // The light is a quarter wider than its stand: 3.5 gives 4.375 and 4.4 gives 5.5.
        var light = parentDemo.Picture(x, -1.15f, "ui/cone", width * 1.25f);
        light.Color = Color.White.WithAlpha(0.45f);
        parentDemo.Picture(x, -1.35f, "ui/stand", width);
    }

    protected override void LayoutDetails(SceneObject panel)
    {
        text_Description = panel.Body(-4.65f, 0.3f, "", 4, 6);
        // The description starts at the same left edge and between these lines, so the two would
        // overlap if both were shown. Hiding this group takes the experience bar along.
        parentStats = panel.Group(0, 0, "Stats");
        textDispDamage = parentStats.Number(-4.65f, 0.82f, "", 4, align: Align.Left);
        iconSkillRenderer = parentStats.Icon(-4.3f, 0.1f, "drone-skills/20001", 0.75f);
        textDispAbiInfo = parentStats.Body(-3.8f, 0.1f, "", 3.6f, 5);

        // Bar and caption share this group, so the animation moves them together.
        _textExpAnim = parentStats.Group(-2.59f, -0.75f, "Exp").Animate();
        expProgress = _textExpAnim.Object.Bar(0, 0, 4.12f, 0.55f, Palette.Gold);
        _textExpAnim.Object.Caption(2.15f, 0, "txt_exp", 3, 1.1f, Align.Left);

        btnTry = panel.Button(-4.1f, ButtonY, 1.2f, ButtonHeight, Look.Blue, "", OnPressedButtonTry, "menu/info");
        btnUnlock = panel.Button(-1.1f, ButtonY, 4.4f, ButtonHeight, Look.Blue, "txt_unlock", OnPressedButtonUnlock);
        focusUnlock = btnUnlock.Object.Dot(2.1f, 0.4f);
        btnUnlockNow = panel.Button(3.03f, ButtonY, 3.5f, ButtonHeight, Look.Blue, "txt_unlocknow", OnPressedButtonUnlockNow);
        // Spans 2.05 to 4.75 and so lies on the place of btnUnlockNow, 1.28 to 4.78; only one of
        // the two can be shown at a time.
        btnRemove = panel.Button(3.4f, ButtonY, 2.7f, ButtonHeight, Look.Blue, "txt_unuse", OnPressedButtonRemove);
    }
}
