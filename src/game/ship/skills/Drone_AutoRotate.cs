namespace Quorvane.Ship;

/// <summary>Swings the laser of a squad drone from side to side, once it has come out.</summary>
public sealed class Drone_AutoRotate : Component
{
    const float LongestStart = 0.5f;

    public SceneObject parentRotate = null!;

    /// <summary>Degrees a second; how far to each side; and seconds at each end.</summary>
    public float speed = 18, targetAngle = -20, delay = 0.1f;

    float rotation, leftAngle;
    bool isLeft, appear;

    public override void OnEnable() => appear = false;

    /// <param name="direction">-1 or 1: the side it begins with.</param>
    public void SetRotate(float direction)
    {
        StopRoutines();
        parentRotate.LocalAngle = rotation = 0;
        leftAngle = targetAngle * direction;
        StartRoutine(Swing());
    }

    /// <summary>Its clip says that it has come out.</summary>
    public void OnLaser() => appear = true;

    IEnumerable<Wait> Swing()
    {
        while (!appear)
            yield return Wait.Frame;
        yield return Wait.Seconds(Chance.Range(0f, LongestStart));
        while (true)
        {
            parentRotate.LocalAngle = rotation = Maths.MoveTowardsAngle(rotation, leftAngle, speed * Time.Delta);
            if (rotation == leftAngle)
            {
                leftAngle = isLeft ? -targetAngle : targetAngle;
                isLeft = !isLeft;
                yield return Wait.Seconds(delay);
            }
            yield return Wait.Frame;
        }
    }
}
