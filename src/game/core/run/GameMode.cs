namespace Quorvane.Core;

/// <summary>What the next or current run is. The screens that prepare a run write it; nothing resets it between runs.</summary>
public static class GameMode
{
    public static PlayMode playMode;

    /// <summary>The boss and the wave of a boss fight, both counted from 0.</summary>
    public static int indexBoss, waveIndex;

    public static int indexChallange;

    /// <summary>
    /// The handicaps of the chosen challenge: no continue, drone skills never recharge, stronger enemies,
    /// falling lasers, EMP orbs.
    /// </summary>
    public static readonly bool[] listChallangeMissionActived = new bool[5];

    /// <summary>Whether it is flown on a stage, with its missions and lessons.</summary>
    public static bool IsCampaign => playMode == PlayMode.Normal;

    /// <summary>Whether the run goes on from an earlier wave of a boss fight, with what the ship had at its end.</summary>
    public static bool IsLaterBossWave => playMode == PlayMode.FightBoss && waveIndex > 0;

    public static bool IsActiveChallangeMissions(int indexMission) =>
        playMode == PlayMode.Challange && listChallangeMissionActived[indexMission];

    [ProcessReset]
    static void ResetStatics()
    {
        playMode = PlayMode.Normal;
        indexBoss = waveIndex = indexChallange = 0;
        Array.Clear(listChallangeMissionActived);
    }
}
