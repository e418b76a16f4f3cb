namespace Quorvane.Combat;

/// <summary>Grows faster until it has reached its top speed.</summary>
public class Bullet_SpeedUp : Bullet_Linearly
{
    public float maxSpeed = 30;

    /// <summary>Units per second, every second.</summary>
    public float delta = 2;

    public override void OnFrame()
    {
        base.OnFrame();
        if (actived && !stop)
            rootBltSpd = MathF.Min(maxSpeed, rootBltSpd + delta * Time.Delta);
    }
}
