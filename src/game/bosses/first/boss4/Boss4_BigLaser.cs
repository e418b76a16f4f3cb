namespace Quorvane.Bosses.First;

/// <summary>The great laser of the fortress.</summary>
public sealed class Boss4_BigLaser : LaserBox
{
    public Boss4_BigLaser()
    {
        damage = 100;
        size = new Vector2(0.3f, 20);
    }
}
