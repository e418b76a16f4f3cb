using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>A ring that bursts out and grows ever slower.</summary>
public sealed class Circle_ScaleOut : Circle_Ring
{
    const float Fast = 15, Slow = 10, FastLoss = 0.6f, SlowLoss = 0.2f;

    /// <summary>Change of the scale per second by now.</summary>
    float speed;

    public override void OnEnable()
    {
        base.OnEnable();
        speed = speedScale;
    }

    public override void OnLate()
    {
        if (scaleValue == endScale)
        {
            PoolingManager.PoolObject(Object);
            return;
        }
        scaleValue = Maths.MoveTowards(scaleValue, endScale, speed * Time.Delta);
        // The loss counts by frames, and a paused game has none.
        if (Time.Scale > 0)
            speed -= speed > Fast ? FastLoss : speed > Slow ? SlowLoss : 0;
        SetScale();
    }
}
