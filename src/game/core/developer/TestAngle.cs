namespace Quorvane.Core;

/// <summary>Logs every second how far its object has turned since it was switched on.</summary>
public sealed class TestAngle : Component
{
    float start;

    public float Turned => Math.Abs(Maths.Turn(start, Angle));

    public override void OnEnable()
    {
        start = Angle;
        Tell();
        Delay(nameof(Tell), 1, 1);
    }

    public override void OnDisable() => CancelDelayed();

    void Tell() => Log.Message($"{Turned}");
}
