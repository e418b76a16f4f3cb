namespace Quorvane.Combat;

/// <summary>Flies to the middle of the field and ends there.</summary>
public sealed class Bullet_EMP : Bullet_Object
{
    public override void OnFrame()
    {
        var middle = new Vector3(0, 0, Position.Z);
        Position = Maths.MoveTowards(Position, middle, bulletInfo.startSpeed * Time.Delta);
        if (!Maths.Same(Position, middle))
            return;
        TellEnd();
        PoolBullet();
    }
}
