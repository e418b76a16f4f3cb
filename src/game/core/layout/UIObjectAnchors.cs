namespace Quorvane.Core;

/// <summary>Keeps an object at its distance from an edge or corner, whatever the shape of the picture.</summary>
public sealed class UIObjectAnchors : Component
{
    public const float haftOfW = 5.4f, haftOfH = 9.6f;
    const float Narrowest = 10 / 23f, Widest = 0.75f;

    /// <summary>Without one the whole picture counts, however close the battle's camera is.</summary>
    public Camera? uiCamera;
    public Anchor anchor;
    public bool playOnStart = true;

    /// <summary>Whether extreme shapes count only up to the largest that screens are laid out for.</summary>
    public bool isFixedScreenMaxSize;

    Vector3 startPos;
    float zLocal;
    bool init;

    public override void OnCreate() => GetRootAnchor();

    public override void OnStart()
    {
        if (playOnStart)
            ObjectAnchor();
    }

    /// <summary>Remembers where the object lies in the frame, once.</summary>
    public void GetRootAnchor()
    {
        if (init)
            return;
        init = true;
        startPos = Position;
        zLocal = LocalPosition.Z;
    }

    public void ObjectAnchor()
    {
        GetRootAnchor();
        var (height, aspect) = (uiCamera?.Size ?? CameraScaler.Size, CameraScaler.Aspect);
        if (isFixedScreenMaxSize)
            (height, aspect) = (Math.Min(height, ObjectScaler.clampCamSize), Math.Clamp(aspect, Narrowest, Widest));
        var side = Side(anchor);
        var shift = side * (new Vector2(height * aspect, height) - new Vector2(haftOfW, haftOfH));
        if (anchor is Anchor.Left or Anchor.Right)
            Position = Position with { X = startPos.X + shift.X };
        else
        {
            Position = startPos + shift.WithZ();
            LocalPosition = LocalPosition with { Z = zLocal };
        }
    }

    static Vector2 Side(Anchor anchor) => anchor switch
    {
        Anchor.Bottom => new(0, -1),
        Anchor.BottomLeft => new(-1, -1),
        Anchor.BottomRight => new(1, -1),
        Anchor.Top => new(0, 1),
        Anchor.TopLeft => new(-1, 1),
        Anchor.TopRight => new(1, 1),
        Anchor.Left => new(-1, 0),
        Anchor.Right => new(1, 0),
        _ => Vector2.Zero,
    };
}
