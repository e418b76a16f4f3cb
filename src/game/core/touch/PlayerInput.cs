using System.Runtime.CompilerServices;

namespace Quorvane.Core;

/// <summary>
/// Makes the first finger that lands beside the interface the ship finger and tells the game where it is,
/// together with a second finger that lands meanwhile.
/// </summary>
public sealed class PlayerInput : Component
{
    const int NoFinger = -1, SecondFinger = 2;

    /// <summary>In whose world the ship moves; and the one that sees the interface.</summary>
    public Camera? cameraPlayer, cameraUI;

    int fingerId = NoFinger;

    // A finger that has pressed a button never steers, even when it slides off. One bit for each.
    int onInterface;

    // Posted every frame, so the same objects carry the news each time.
    readonly IntAndFloat hold = new();
    readonly object place = Vector3.Zero;

    internal void Read(GesturesManager hub)
    {
        Watch(hub);
        if (fingerId == NoFinger || Find(fingerId) is not { } finger)
        {
            fingerId = NoFinger;
            LookForFinger(hub);
            PostHold(0, 0);
            return;
        }
        var distance = DistanceToSecond(hub, finger);
        if (finger.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            fingerId = NoFinger;
            PostPlace(EventID.OnTouchUp, finger);
            PostHold(0, 0);
            return;
        }
        PostPlace(EventID.OnTouchMove, finger);
        PostHold(distance < float.MaxValue ? SecondFinger : 0, distance);
    }

    static Touch? Find(int id)
    {
        foreach (var touch in Input.Touches)
            if (touch.Id == id)
                return touch;
        return null;
    }

    void Watch(GesturesManager hub)
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                onInterface = onInterface & ~(1 << touch.Id) | (hub.Under(touch.Position, out _) != null ? 1 << touch.Id : 0);
    }

    void LookForFinger(GesturesManager hub)
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled || (onInterface >> touch.Id & 1) != 0 || hub.Under(touch.Position, out _) != null)
                continue;
            fingerId = touch.Id;
            PostPlace(EventID.OnTouchDown, touch);
            return;
        }
    }

    float DistanceToSecond(GesturesManager hub, Touch finger)
    {
        var nearest = float.MaxValue;
        var camera = cameraUI ?? Camera.Main!;
        foreach (var touch in Input.Touches)
        {
            if (touch.Id == fingerId || touch.Phase != TouchPhase.Began)
                continue;
            // A right click comes where the pointer steers, and that may be over a faded button.
            if (touch.Position != finger.Position && MyPhysics2D.GetCol2D(camera, touch.Position, hub.uiLayer) != null)
                continue;
            nearest = Math.Min(nearest, Vector2.Distance(camera.ToWorld(finger.Position), camera.ToWorld(touch.Position)));
        }
        return nearest;
    }

    void PostPlace(EventID id, Touch touch)
    {
        Unsafe.Unbox<Vector3>(place) = (cameraPlayer ?? Camera.Main!).ToWorld(touch.Position).WithZ();
        this.PostEvent(id, place);
    }

    void PostHold(int fingers, float distance)
    {
        hold.intVal = fingers;
        hold.floatVal = distance;
        this.PostEvent(EventID.OnHold, hold);
    }
}
