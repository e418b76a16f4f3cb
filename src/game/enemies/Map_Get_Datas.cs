using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Which wave layouts make up each map: 0 to 194 are waves, 7001 up mini-bosses, 9001 up bosses.</summary>
public static class Map_Get_Datas
{
    /// <summary>One row a campaign stage; its layouts are stacked from the bottom up.</summary>
    public static readonly int[][] listMapDatas =
    [
        [0, 9001], [1], [2], [3], [4, 9002], [5], [6], [7], [8], [9, 7001],
        [10], [11], [12], [13], [14, 9006], [15], [16], [17], [18], [19, 9003],
        [20], [21], [22], [23], [24, 7003], [25], [26], [27], [28], [29, 7002],
        [30], [31], [32], [33], [34, 7009], [35], [36], [37], [38], [39, 9005],
        [40], [41], [42], [43], [44, 7004], [45], [46], [47], [48], [49, 9016],
        [193], [194], [12, 23], [1, 9002], [94, 15], [8, 92], [23, 19], [22, 12], [18, 7001], [38, 96],
        [92, 12], [1, 15], [8, 23], [52, 9006], [96, 38], [94, 19], [14, 21], [23, 18], [95, 9003], [50, 14],
        [24, 40], [21, 95], [38, 36], [18, 7003], [14, 50], [19, 15], [96, 21], [40, 94], [22, 7002], [20, 50],
        [95, 24], [36, 40], [21, 20], [50, 7009], [15, 96], [19, 24], [20, 95], [36, 40], [24, 9005], [70, 62],
        [68, 63], [89, 56], [58, 70], [61, 7004], [63, 66], [56, 89], [62, 58], [66, 61], [68, 9016], [53, 56],
    ];

    /// <summary>One row a boss fight, in it one map a fight wave.</summary>
    public static readonly int[][][] listMapFightBossDatas =
    [
        [[26, 1], [5, 15], [13, 19], [21, 7001], [94, 17], [23, 24], [103, 35], [9002]],
        [[104], [11, 92], [105, 106], [107, 7003], [22, 51], [6, 49], [108, 68], [9003]],
        [[95, 96], [110, 109], [52, 57], [81, 7002], [83, 86], [77, 70], [78, 85], [9004]],
        [[62, 56], [64, 84], [76, 82], [63, 7004], [79, 88], [80, 58], [90, 99], [9005]],
        [[111, 101], [65, 71], [73, 87], [75, 7005], [86, 102], [90, 72], [74, 60], [9007]],
        [[50, 30], [112, 84], [100, 88], [78, 7006], [90, 58], [80, 79], [82, 85], [9006]],
        [[37, 48], [81, 65], [47, 75], [71, 7005], [55, 72], [49, 74], [44, 67], [9008]],
        [[99, 108], [102, 100], [109, 111], [85, 7006], [30, 74], [83, 80], [73, 77], [9009]],
    ];

    /// <summary>One map a challenge, with layouts of the challenge's own folder.</summary>
    public static readonly int[][] listMapChallangeDatas = [[4, 5, 6], [4, 5, 6], [4, 5, 6], [4, 2, 6]];

    /// <summary>The last layout repeats for ever.</summary>
    public static readonly int[] listMapSurvivalDatas =
    [
        0, 9001, 2, 4, 9002, 6, 9, 7001, 12, 14, 9006, 16, 19, 9003, 21, 24, 7003, 26, 29, 7002,
        32, 34, 7009, 37, 39, 9005, 42, 44, 7004, 46, 49, 9016, 194, 94, 15, 23, 19, 38, 96, 8,
        23, 96, 38, 23, 18, 50, 14, 21, 95, 14, 50, 19, 15, 96, 21, 40, 94, 20, 50, 40,
        94,
    ];

    /// <summary>The last layout ends the run.</summary>
    public static readonly int[] listMapPVPDatas =
    [
        25, 9004, 113, 6, 95, 3, 7005, 92, 6, 93, 94, 9007, 96, 22, 23, 22, 14, 7006, 18, 17,
        21, 21, 23, 9008, 34, 51, 52, 50, 46, 7006, 40, 36, 46, 35, 39, 9009,
    ];

    /// <summary>The layouts of the map that the run plays; only campaign maps need the index.</summary>
    public static int[] GetListWaves(int mapIndex)
    {
        switch (GameMode.playMode)
        {
            case PlayMode.FightBoss:
                var fight = CurrentFight();
                return fight[Math.Clamp(GameMode.waveIndex, 0, fight.Length - 1)];
            case PlayMode.Challange:
                return listMapChallangeDatas[GameMode.indexChallange];
            default:
                return listMapDatas[Math.Clamp(mapIndex, 0, listMapDatas.Length - 1)];
        }
    }

    /// <summary>The number of fight waves of a boss fight, 0 in every other mode.</summary>
    public static int GetNumberWaves() => GameMode.playMode == PlayMode.FightBoss ? CurrentFight().Length : 0;

    static int[][] CurrentFight() =>
        listMapFightBossDatas[Math.Clamp(GameMode.indexBoss, 0, listMapFightBossDatas.Length - 1)];
}
