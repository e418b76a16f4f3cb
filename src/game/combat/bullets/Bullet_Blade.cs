namespace Quorvane.Combat;

/// <summary>Leaves to the side and swings round until it flies ahead.</summary>
public sealed class Bullet_Blade : Bullet_Linearly
{
    const float TurnSpeed = 2400;

    public Bullet_Blade() => rotate = true;

    public override void OnFrame()
    {
        base.OnFrame();
        Angle = Maths.MoveTowardsAngle(Angle, 0, TurnSpeed * Time.Delta);
        Head(Angle);
    }
}
