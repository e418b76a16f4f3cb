using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>Waiting times that go on while the game is closed.</summary>
static class Waiting
{
    /// <summary>
    /// Seconds since the moment saved under the key, -1 if there is none. A moment that lies ahead, because the clock was set back,
    /// becomes now: the player waits once more, but never until the wrong date.
    /// </summary>
    public static double Since(string key)
    {
        if (!Store.Has(key))
            return -1;
        var passed = MyLibrary.GetTotalSecondsTravelTime(key);
        if (passed >= 0)
            return passed;
        MyLibrary.UpdateSystemTimeSaved(key);
        return 0;
    }

    /// <summary>As <see cref="Since"/>, but the first question starts the time.</summary>
    public static double SinceFirst(string key)
    {
        if (!Store.Has(key))
            MyLibrary.UpdateSystemTimeSaved(key);
        return Since(key);
    }
}
