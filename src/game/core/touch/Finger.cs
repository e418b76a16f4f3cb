namespace Quorvane.Core;

/// <summary>A press from its beginning to its end. It is followed through the camera that saw it begin.</summary>
readonly record struct Finger(Collider fingerObject, Camera cameraLookAt, TouchType router)
{
    // A button that is switched off, or belongs to the other router, is pressed silently.
    IButton? Button =>
        Exists(fingerObject) && fingerObject.Get<IButton>() is { } button && button is not Component { Enabled: false } && button.GetTouchType() == router
            ? button : null;

    public void Down(Vector2 screenPoint) => Button?.OnButtonDown(World(screenPoint));
    public void Hold(Vector2 screenPoint, Layer mask) => Button?.OnButton(Under(screenPoint, mask), World(screenPoint));
    public void Up(Vector2 screenPoint, Layer mask) => Button?.OnButtonUp(Under(screenPoint, mask), World(screenPoint));

    /// <summary>Ends a press that was torn away, as if the finger had slid off before.</summary>
    public void Cancel(Vector2 screenPoint)
    {
        Button?.OnButton(null, World(screenPoint));
        Button?.OnButtonUp(null, World(screenPoint));
    }

    Vector3 World(Vector2 screenPoint) => cameraLookAt.ToWorld(screenPoint).WithZ();
    SceneObject? Under(Vector2 screenPoint, Layer mask) => MyPhysics2D.GetCol2D(cameraLookAt, screenPoint, mask);
}
