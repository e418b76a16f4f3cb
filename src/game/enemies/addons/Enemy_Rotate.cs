using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Lets a part start to turn after a while, faster and faster.</summary>
public sealed class Enemy_Rotate : Component
{
    const float Growth = 8;

    public float delay = 2, speed = 80, startAngle;
    public Rotate rotateScript = null!;

    float begin;

    public override void OnEnable()
    {
        Angle = startAngle;
        begin = Time.Now + delay;
    }

    public override void OnLate()
    {
        if (rotateScript.speedRotate != speed && Time.Reached(begin))
            rotateScript.speedRotate = Maths.MoveTowards(rotateScript.speedRotate, speed, Growth * Time.Delta);
    }
}
