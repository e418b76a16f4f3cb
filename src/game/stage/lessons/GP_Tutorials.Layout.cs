using Quorvane.Core;

namespace Quorvane.Stage;

public sealed partial class GP_Tutorials
{
    const float TextY = 5.6f, DragWidth = 2, DragTime = 2.4f;

    public Camera battleView = null!, interfaceView = null!;

    SceneObject tutobjControl = null!, tutobjChangePlane = null!, tutobjChangePlane2 = null!, tutobjUseDroneSkill = null!, tutSettings2 = null!;

    /// <summary>Darkens the interface around a soft hole.</summary>
    SceneObject coverObject = null!;
    SceneObject? efxFocusButton;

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
        Unfocus();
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
        PlacePointers();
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
    }

    /// <summary>Marks a button, and darkens all around it if the battle stands still anyway.</summary>
    void Focus(SceneObject? button, bool darken)
    {
        if (!Exists(button) || PoolingManager.GetObject(UiTemplates.PointingHand) is not { } ring)
            return;
        efxFocusButton = ring;
        ring.SetParent(button, false);
        ring.LocalPosition = Vector3.Zero;
        (ring.Get<SortGroup>() ?? ring.Add<SortGroup>()).Order = 2;
        ring.SetActive(true);
        coverObject.Position = button!.Position.XY().WithZ(Position.Z);
        coverObject.SetActive(darken);
    }

    void Unfocus()
    {
        coverObject.SetActive(false);
        PoolingManager.PoolObject(efxFocusButton);
        efxFocusButton = null;
    }
}
