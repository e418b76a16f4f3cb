namespace Quorvane.Core;

/// <summary>Shows a new player the next button: the ring round a small one or on the end of a wide one, the hand always within the picture.</summary>
public sealed class GuidingHand : Sub_Object
{
    const float Ring = 1.9f, Wide = 1.5f, HandX = 0.8f, HandY = -0.38f, PictureEdge = 4.2f;

    Sprite ring = null!, hand = null!;

    public override void OnCreate()
    {
        ring = Object.Picture(0, 0, "ui/focus", Ring);
        ring.Add<Pulse>();
        hand = Object.Picture(HandX, HandY, "ui/hand", 1.1f);
        hand.Add<Pulse>();
    }

    // Buttons slide in, so the place is found anew.
    public override void OnFrame()
    {
        var button = Object.Parent?.Get<Collider>()?.Bounds.Size ?? Vector2.Zero;
        var aside = button.X > Wide * button.Y ? button.X / 2 : 0;
        var side = Position.X + aside > PictureEdge ? -1 : 1;
        ring.LocalPosition = new Vector3(side * aside, 0, 0);
        hand.LocalPosition = new Vector3(side * (aside + HandX), HandY, 0);
        hand.FlipX = side < 0;
    }
}
