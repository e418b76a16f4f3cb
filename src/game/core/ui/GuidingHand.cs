namespace Quorvane.Core;

/// <summary>Shows a new player the next button: a ring round a small one, a frame round a wide one, and a hand that stays within the picture.</summary>
public sealed class GuidingHand : Sub_Object
{
    const float Ring = 1.9f, Wide = 1.5f, FrameMargin = 0.3f, HandSize = 1.1f;
    const float RingHandX = 0.8f, RingHandY = -0.38f, PictureEdge = 4.2f;

    /// <summary>Where the finger lies, seen from the lower right corner of a wide button. The hand hangs below its words.</summary>
    const float CornerHandX = -0.45f, CornerHandY = 0.15f;

    Sprite ring = null!, frame = null!, hand = null!;

    public override void OnCreate()
    {
        ring = Object.Picture(0, 0, "ui/focus", Ring);
        ring.Add<Pulse>();
        frame = Object.Sliced(0, 0, Ring, Ring, "ui/select");
        hand = Object.Picture(RingHandX, RingHandY, "ui/hand", HandSize);
        hand.Add<Pulse>();
    }

    // Buttons slide in, so the place is found anew.
    public override void OnFrame()
    {
        var button = Object.Parent?.Get<Collider>()?.Bounds.Size ?? Vector2.Zero;
        var isWide = button.X > Wide * button.Y;
        ring.SetActive(!isWide);
        frame.SetActive(isWide);
        if (isWide)
            PointAtCorner(button);
        else
            PointAtRing();
    }

    void PointAtRing()
    {
        var side = Position.X > PictureEdge ? -1 : 1;
        hand.LocalPosition = new Vector3(side * RingHandX, RingHandY, 0);
        hand.FlipX = side < 0;
    }

    void PointAtCorner(Vector2 button)
    {
        frame.Size = button + new Vector2(FrameMargin);
        frame.Color = Color.White.WithAlpha(0.7f + 0.3f * MathF.Sin(Time.Real * MathF.Tau));
        var lowest = HandSize - CameraScaler.Size - Position.Y;
        hand.LocalPosition = new Vector3(button.X / 2 + CornerHandX, Math.Max(CornerHandY - button.Y / 2, lowest), 0);
        hand.FlipX = false;
    }
}
