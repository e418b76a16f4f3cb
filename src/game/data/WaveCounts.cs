using Quorvane.Core;

namespace Quorvane.Data;

/// <summary>The enemies that wave layouts release, for missions and supplies to be counted before a stage is built.</summary>
public static class WaveCounts
{
    /// <summary>Reads the pool ids of all enemies a layout lists. Challenges have layouts of their own; -1 asks for the common ones.</summary>
    public static Func<int, int, IReadOnlyList<int>>? Reader;

    /// <summary>The enemies of one layout, from the folder that the current run plays.</summary>
    public static IReadOnlyList<int> Enemies(int wave)
    {
        if (Reader is not null)
            return Reader(wave, GameMode.playMode == PlayMode.Challange ? GameMode.indexChallange : -1);
        Log.Warning("No reader of wave layouts: missions count no enemies.");
        return [];
    }

    [ProcessReset]
    static void ResetStatics() => Reader = null;
}
