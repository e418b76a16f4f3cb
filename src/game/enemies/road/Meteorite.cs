/*
 * Moves a pooled rock along its angle while its picture spins, and returns it to the pool far
 * below; MeteoriteGenerator sets its values before switching it on.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>A rock of the scenery that drifts by.</summary>
public sealed class Meteorite : Sub_Object
{
    const float Gone = -20;

    float speedMove, speedRotate;

    public void SetMeteorInfo(float spdMove, float spdRotate, float color, float startAngle, Vector3 startPos)
    {
        (speedMove, speedRotate) = (spdMove, spdRotate);
        Object.Place(startPos, startAngle);
        Object.Child(0).Get<Sprite>()!.Color = new Color(color, color, color);
    }

    public override void OnFrame()
    {
        Position += (Maths.Right(Angle) * speedMove * Time.Delta).WithZ();
        // Only the picture turns, since the angle of the object itself is the direction of flight.
        Object.Child(0).LocalAngle += speedRotate * Time.Delta;
        if (Position.Y < Gone)
            PoolingManager.PoolObject(Object);
    }
}
