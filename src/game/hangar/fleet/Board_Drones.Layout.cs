using Quorvane.Core;
using Quorvane.Ship;

namespace Quorvane.Hangar;

public sealed partial class Board_Drones
{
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
        parentDemo.Picture(0, 1.1f, "ui/cone", 5).Color = Color.White.WithAlpha(0.6f);
        parentDemo.Picture(0, -1.35f, "ui/stand", 4.4f);
        parentPlayerDemo = parentDemo.Group(0, -0.2f, "Player");
        parentPlayerDemo.LocalPosition = new Vector3(0, -0.2f, -1);
        Templates.Make("Prefabs/PreviewPlayers/Player_10001", parentPlayerDemo);
        parentDroneDemo = parentDemo.Group(-2.9f, 0.2f, "Drone");
        parentDroneDemo.Scale = new Vector2(2);
        Rigs.Build("hover", parentDroneDemo);
    }

    protected override void LayoutDetails(SceneObject panel)
    {
        text_Description = panel.Body(-4.65f, 0.35f, "", 4, 6);
        parentStats = panel.Group(0, 0, "Stats");
        textDispDamage = parentStats.Number(-4.65f, 0.95f, "", 4, align: Align.Left);
        iconSkillRenderer = parentStats.Icon(-4.3f, 0.2f, "drone-skills/20001", 0.75f);
        textDispAbiInfo = parentStats.Body(-3.8f, 0.2f, "", 3.6f, 5);

        _textExpAnim = parentStats.Group(-2.59f, -0.7f, "Exp").Animate();
        expProgress = _textExpAnim.Object.Bar(0, 0, 4.12f, 0.55f, Palette.Gold);
        _textExpAnim.Object.Caption(2.45f, 0, "EXP", 3);

        btnTry = panel.Button(-3.95f, ButtonY, 1.5f, ButtonHeight, Look.Blue, "", OnPressedButtonTry, "menu/info");
        btnUnlock = panel.Button(-0.5f, ButtonY, 4.9f, ButtonHeight, Look.Blue, "txt_unlock", OnPressedButtonUnlock);
        focusUnlock = btnUnlock.Object.Dot(2.35f, 0.4f);
        btnUnlockNow = panel.Button(3.5f, ButtonY, 2.6f, ButtonHeight, Look.Gold, "txt_unlocknow", OnPressedButtonUnlockNow);
        btnRemove = panel.Button(3.4f, ButtonY, 2.7f, ButtonHeight, Look.Blue, "txt_unuse", OnPressedButtonRemove);
    }
}
