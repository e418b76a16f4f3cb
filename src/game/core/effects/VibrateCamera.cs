namespace Quorvane.Core;

/// <summary>Shakes the picture for a number of steps. A weaker request never ends a longer shake.</summary>
public sealed class VibrateCamera : Component
{
    const float StepLength = 0.01f;

    static VibrateCamera? instan;

    /// <summary>What a request without numbers means.</summary>
    public int tVibrate = 10;
    public float levelVibrate = 0.03f;

    /// <summary>What is shaken: a holder of the camera that nobody else moves.</summary>
    public SceneObject? transCameraVibrate;

    Vector3 posCamera;
    int timeVibrateOld;
    Routine corVibrate;

    public static void ActionVibrateStatic() => ActionVibrateStatic(Exists(instan) ? instan!.tVibrate : 0);

    /// <param name="tiVibrate">Steps; int.MaxValue goes on until it is stopped.</param>
    /// <param name="levelVibrate">Units to each side; 0 is the usual strength.</param>
    public static void ActionVibrateStatic(int tiVibrate, float levelVibrate = 0)
    {
        if (Exists(instan))
            instan!.ActionVibrate(tiVibrate, levelVibrate);
    }

    public static void StopVibrateStatic()
    {
        if (Exists(instan))
            instan!.StopVibrate();
    }

    public static bool IsVibrating() => Exists(instan) && instan!.corVibrate.Running;

    public override void OnCreate()
    {
        if (!Exists(instan))
            instan = this;
        transCameraVibrate ??= Object;
        posCamera = transCameraVibrate.LocalPosition;
    }

    void ActionVibrate(int steps, float level)
    {
        if (timeVibrateOld >= steps)
            return;
        StopVibrate();
        timeVibrateOld = steps;
        corVibrate = StartRoutine(Shake(level > 0 ? level : levelVibrate));
    }

    void StopVibrate()
    {
        corVibrate.Stop();
        timeVibrateOld = 0;
        transCameraVibrate!.LocalPosition = posCamera;
    }

    IEnumerable<Wait> Shake(float level)
    {
        while (timeVibrateOld > 0)
        {
            // Behind a pause or a lesson the picture stands still, and shakes on afterwards.
            if (Time.Scale == 0)
            {
                transCameraVibrate!.LocalPosition = posCamera;
                yield return Wait.Frame;
                continue;
            }
            timeVibrateOld--;
            transCameraVibrate!.LocalPosition = posCamera + new Vector3(Chance.Range(-level, level), Chance.Range(-level, level), 0);
            yield return Wait.RealSeconds(StepLength);
        }
        transCameraVibrate!.LocalPosition = posCamera;
    }

    [ProcessReset]
    static void ResetStatics() => instan = null;
}
