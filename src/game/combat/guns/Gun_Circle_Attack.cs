namespace Quorvane.Combat;

/// <summary>Turns on by one step with each shot of a magazine, which makes a ring.</summary>
public sealed class Gun_Circle_Attack : Gun_Attack
{
    public float startAngle;

    /// <summary>Shots of a full turn.</summary>
    public int number = 10;

    float stepAngle;

    public override void OnCreate()
    {
        base.OnCreate();
        stepAngle = 360 / Math.Max(1, number);
    }

    public override void Shoot(SceneObject? _barrel)
    {
        if (_barrel != null)
            Launch(bltId, _barrel, startAngle + stepAngle * countOfBlts, Aim);
    }
}
