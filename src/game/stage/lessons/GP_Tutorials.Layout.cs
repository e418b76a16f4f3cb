using Quorvane.Core;

namespace Quorvane.Stage;

public sealed partial class GP_Tutorials
{
    const float Depth = -50, TextY = 5.6f, DragWidth = 2, DragTime = 2.4f;

    Camera battleView = null!, interfaceView = null!;

    SceneObject tutobjControl = null!, tutobjChangePlane = null!, tutobjChangePlane2 = null!, tutobjUseDroneSkill = null!, tutSettings2 = null!;

    /// <summary>Darkens the interface around a soft hole, which lies over the lit button.</summary>
    SceneObject coverObject = null!;
    SceneObject? litButton;

    /// <summary>The hand of the lesson about a skill, and that of the hint about the speed, which may come meanwhile.</summary>
    SceneObject? efxFocusButton, efxFocusPause;

    public static GP_Tutorials Make(BattleParts battle)
    {
        var lessons = new SceneObject("Lessons") { Layer = Layer.UI, Position = new Vector3(0, 0, Depth) }.Part<GP_Tutorials>(0, 0);
        lessons.Add<SortGroup>().Order = 1;
        (lessons.player, lessons.display) = (battle.Ship, battle.Stage.Get<GP_Display>()!);
        (lessons.battleView, lessons.interfaceView) = (battle.MainCamera, battle.InterfaceCamera);
        return lessons;
    }

    protected override void Layout()
    {
        coverObject = Object.Group(0, 0, "Cover");
        coverObject.Picture(0, 0, "ui/hole").Color = Palette.Veil;
        tutobjControl = Hint("txt_tut_control", true);
        tutobjChangePlane = Hint("txt_tut_change", true);
        tutobjChangePlane2 = Hint("txt_tut_change2", true);
        tutobjUseDroneSkill = Hint("txt_tut_drone", false);
        tutSettings2 = Hint("txt_tut_speed", false);
        tutSettings2.Button(0, TextY - 2.1f, 3.4f, 1, Look.Blue, "txt_ok", OnPressedButtonQuitTutSettings);
        HideAll();
    }

    bool AnythingShown => tutobjControl.ActiveSelf || tutobjChangePlane.ActiveSelf || tutobjChangePlane2.ActiveSelf
        || tutobjUseDroneSkill.ActiveSelf || tutSettings2.ActiveSelf || coverObject.ActiveSelf || Exists(efxFocusButton);

    void HideAll()
    {
        tutobjControl.SetActive(false);
        tutobjChangePlane.SetActive(false);
        tutobjChangePlane2.SetActive(false);
        tutobjUseDroneSkill.SetActive(false);
        tutSettings2.SetActive(false);
        Unfocus(ref efxFocusButton);
        Unfocus(ref efxFocusPause);
        DarkenAround(null);
    }

    /// <summary>One sentence in the upper third; the pointer, its first child, lies over the ship.</summary>
    SceneObject Hint(string text, bool pointsAtShip)
    {
        var hint = Object.Group(0, 0, text);
        var pointer = hint.Group(0, 0, "Pointer");
        if (pointsAtShip)
        {
            pointer.Picture(0, 0, "ui/focus", 2.4f).Add<Pulse>();
            pointer.Picture(0.6f, -0.9f, "ui/hand", 1.2f);
        }
        var panel = hint.Edge(Anchor.Top).Panel(0, TextY, 9.4f, 1.9f);
        panel.Text(0, 0, text, TextStyles.Body, 4.6f, 8.6f);
        return hint;
    }

    void ShowHint(SceneObject hint)
    {
        hint.Child(0).SetActive(true);
        hint.SetActive(true);
    }

    /// <summary>Who holds nothing, after a pause for one, can't let go: the hint asks for the ship to be held first.</summary>
    static void AskToLetGo(SceneObject hint, bool isHeld) => hint.GetInChildren<Label>()!.SetText(isHeld ? hint.Name : "txt_idle");

    /// <summary>What was asked is done; now a touch is all it takes to go on.</summary>
    static void ShowGoOn(SceneObject hint)
    {
        hint.Child(0).SetActive(false);
        hint.GetInChildren<Label>()!.SetText("txt_tut_goon");
    }

    // The interface has its own camera, which neither zooms nor shakes.
    void PlacePointers()
    {
        var ship = interfaceView.ToWorld(battleView.ToScreen(player.Position));
        if (tutobjControl.ActiveSelf)
            tutobjControl.Child(0).Position = (ship + new Vector2(DragWidth * MathF.Sin(Time.Real * MathF.Tau / DragTime), 0)).WithZ(Position.Z);
        if (tutobjChangePlane.ActiveSelf)
            tutobjChangePlane.Child(0).Position = ship.WithZ(Position.Z);
        if (tutobjChangePlane2.ActiveSelf)
            tutobjChangePlane2.Child(0).Position = ship.WithZ(Position.Z);
        if (litButton != null)
            coverObject.Position = litButton.Position.XY().WithZ(Position.Z);
    }

    /// <summary>Puts a hand on a button. The lesson keeps it, and takes it away again.</summary>
    static SceneObject? Focus(SceneObject? button)
    {
        if (!Exists(button) || PoolingManager.GetObject(UiTemplates.PointingHand) is not { } hand)
            return null;
        hand.SetParent(button, false);
        hand.LocalPosition = Vector3.Zero;
        (hand.Get<SortGroup>() ?? hand.Add<SortGroup>()).Order = 2;
        hand.SetActive(true);
        return hand;
    }

    static void Unfocus(ref SceneObject? hand)
    {
        PoolingManager.PoolObject(hand);
        hand = null;
    }

    /// <summary>For lessons during which the battle stands still anyway; null ends the dark.</summary>
    void DarkenAround(SceneObject? button)
    {
        litButton = button;
        coverObject.SetActive(button != null);
    }
}
