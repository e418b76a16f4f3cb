namespace Quorvane.Enemies;

/// <summary>Flies straight on, the way its object's right side points.</summary>
public sealed class Meteor_Movement : Component
{
    const float Speed = 8;

    public override void OnFrame() => Position += (Maths.Right(Angle) * (Speed * Time.Delta)).WithZ();
}
