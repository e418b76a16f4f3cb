namespace Quorvane.Core;

/// <summary>Shakes the picture a while after each activation.</summary>
public sealed class Vibrate : Component
{
    public float timeDelay, levelVibrate;
    public int timeVibrate = 10;

    public override void OnEnable()
    {
        CancelDelayed();
        Delay(nameof(Shake), timeDelay);
    }

    void Shake() => VibrateCamera.ActionVibrateStatic(timeVibrate, levelVibrate);
}
