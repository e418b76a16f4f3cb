namespace Quorvane.Core;

/// <summary>Shakes the picture some time after its object appears.</summary>
public sealed class Vibrate : Component
{
    public int timeVibrate;
    public float levelVibrate, timeDelay;

    public override void OnEnable()
    {
        CancelDelayed(nameof(Shake));
        Delay(nameof(Shake), timeDelay);
    }

    void Shake() => VibrateCamera.ActionVibrateStatic(timeVibrate, levelVibrate);
}
