namespace Quorvane.Combat;

/// <summary>The rhythm of a gun in one difficulty mode.</summary>
public sealed class GunData(float timeShot = 0, float timeReload = 0.5f, float timeRounds = 2, int countMags = 6, int countShots = 0)
{
    /// <summary>Shots of a magazine; 0: one for each barrel.</summary>
    public int countShots = countShots;

    /// <summary>Seconds between two shots; 0: the whole magazine at once.</summary>
    public float timeShot = timeShot;

    /// <summary>Pause after each magazine, and after the last one of a round.</summary>
    public float timeReload = timeReload, timeRounds = timeRounds;

    /// <summary>Magazines of a round; 0: rounds are not counted.</summary>
    public int countMags = countMags;

    /// <summary>The record of the run's difficulty; harder modes fall back to the first one.</summary>
    public static GunData? Pick(GunData[] all, int mode) => all.Length == 0 ? null : all[mode > 0 && mode < all.Length ? mode : 0];
}
