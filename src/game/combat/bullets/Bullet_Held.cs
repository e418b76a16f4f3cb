namespace Quorvane.Combat;

/// <summary>A straight bullet that shows itself first: it waits at its place until it is set.</summary>
public sealed class Bullet_Held : Bullet_Linearly
{
    public override void OnEnable() => stop = true;
}
