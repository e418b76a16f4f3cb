using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>Waiting times that go on while the game is closed.</summary>
static class Waiting
{
    /// <summary>
    /// Seconds since the moment saved under the key, -1 if there is none. While the clock is set back before that moment no time has passed;
    /// the moment stays, so that setting the clock right again gains and loses nothing.
    /// </summary>
    public static double Since(string key)
    {
        if (!Store.Has(key))
            return -1;
        var passed = MyLibrary.GetTotalSecondsTravelTime(key);
        // A mark that can't be read would never run out.
        if (passed == -1)
            MyLibrary.UpdateSystemTimeSaved(key);
        return Math.Max(passed, 0);
    }

    /// <summary>Seconds until an offer is back that returns so long after it was taken; 0 when it waits.</summary>
    public static double Left(string key, double interval) => Since(key) is >= 0 and var passed ? Math.Max(interval - passed, 0) : 0;

    /// <summary>As <see cref="Since"/>, but the first question starts the time.</summary>
    public static double SinceFirst(string key)
    {
        if (!Store.Has(key))
            MyLibrary.UpdateSystemTimeSaved(key);
        return Since(key);
    }
}
