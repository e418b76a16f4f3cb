/*
 * Carries a touch that begins on the interface from press to release as a Finger, kept under the
 * touch's id between the frames in which GesturesManager calls Read.
 */
namespace Quorvane.Core;

/// <summary>Lets several fingers hold buttons at once.</summary>
public sealed class MultipleTouchInput : Component
{
    readonly Dictionary<int, Finger> fingerLookups = [];

    internal void Read(GesturesManager hub)
    {
        foreach (var touch in Input.Touches)
        {
            if (!fingerLookups.TryGetValue(touch.Id, out var finger))
            {
                // A touch that began beside the interface stays ignored, even if it slides onto a
                // button.
                if (touch.Phase != TouchPhase.Began || hub.Under(touch.Position, out var camera) is not { } under)
                    continue;
                if (IsHeld(under))
                    return;
                finger = fingerLookups[touch.Id] = new Finger(under, camera!, TouchType.Multiple);
                finger.Down(touch.Position);
            }
            else if (touch.Phase is TouchPhase.Moved or TouchPhase.Still)
                finger.Hold(touch.Position, hub.uiLayer);
            else
            {
                // Forgotten first, so a click handler that throws can't leave the collider held.
                fingerLookups.Remove(touch.Id);
                if (touch.Phase == TouchPhase.Ended)
                    finger.Up(touch.Position, hub.uiLayer);
                else
                    finger.Cancel(touch.Position);
            }
        }
    }

    /// <summary>
    /// Keeps a second finger from pressing a collider before the first lets go.
    /// </summary>
    bool IsHeld(Collider collider)
    {
        foreach (var finger in fingerLookups.Values)
            if (finger.fingerObject == collider)
                return true;
        return false;
    }
}
