using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>A ring that grows evenly and tells when it has reached its size.</summary>
public sealed class Circle_Scaler : Circle_Ring
{
    public Action<SceneObject>? endedEvent;

    public override void OnLate()
    {
        if (scaleValue == endScale)
        {
            endedEvent?.Invoke(Object);
            PoolingManager.PoolObject(Object);
            return;
        }
        scaleValue = Maths.MoveTowards(scaleValue, endScale, speedScale * Time.Delta);
        SetScale();
    }
}
