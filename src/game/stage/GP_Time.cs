namespace Quorvane.Stage;

/// <summary>
/// The speed of the game, and the only place that stops, slows and restarts its clock. Whoever stops it
/// gives a name and releases it by the same name, so that nobody undoes another's stop.
/// </summary>
public static class GP_Time
{
    /// <summary>The pace while the ship is left alone.</summary>
    public const float timeSlowed = 0.2f;

    /// <summary>The pace right after a pause or a continue, until the finger holds the ship.</summary>
    public const float Restart = 0.05f;

    /// <summary>The speed that the player chose; the clock may run slower for a while.</summary>
    public static float timeScale = 1;

    public static void Freeze(string by) => Time.Freeze(by);

    public static void Unfreeze(string by, float pace)
    {
        Time.Unfreeze(by);
        Time.SetPace(pace);
    }

    public static void SetPace(float pace) => Time.SetPace(pace);

    /// <summary>One step of a frame back to the chosen speed.</summary>
    public static void Recover() => Time.SetPace(Time.Pace + 0.1f * (timeScale - Time.Pace));

    [ProcessReset]
    static void ResetStatics() => timeScale = 1;
}
