namespace Quorvane.Combat;

/// <summary>Waits where it was put until something touches it.</summary>
public sealed class Bullet_Static : Bullet_Contact
{
    public override void OnEnable() => collided = false;
}
