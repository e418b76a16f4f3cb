namespace Quorvane.Core;

/// <summary>Turns its object all the time, or to an angle when asked.</summary>
public sealed class Rotate : Component
{
    const float TurnSpeed = 200;

    /// <summary>Degrees per second.</summary>
    public float speedRotate;
    public bool isAuto = true;

    public void SetSpeed(float mul) => speedRotate *= mul;

    /// <summary>Ends the turning and goes to an angle by the shorter way.</summary>
    public void SetToAngle(float angle, Action? callback = null)
    {
        isAuto = false;
        StartRoutine(TurnTo(angle, callback));
    }

    public override void OnEnable() => isAuto = true;

    public override void OnFrame()
    {
        if (isAuto)
            LocalAngle = (LocalAngle + speedRotate * Time.Delta) % 360;
    }

    IEnumerable<Wait> TurnTo(float angle, Action? callback)
    {
        while (LocalAngle != angle)
        {
            LocalAngle = Maths.MoveTowardsAngle(LocalAngle, angle, TurnSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }
}
