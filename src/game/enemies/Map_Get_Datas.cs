using System.Linq;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>Which wave layouts make up each map: 0 to 194 are waves, 7001 up mini-bosses, 9001 up bosses.</summary>
public static class Map_Get_Datas
{
    /// <summary>Every day plays this row of a challenge.</summary>
    const int ChallengeRow = 1;

    /// <summary>A stage index that developer builds may play instead of the chosen one.</summary>
    public const int mapCurrentPlayTest = 0;

    /// <summary>One row a stage index; its layouts are stacked from the bottom up. The campaign ends with row 99.</summary>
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
        [80, 73], [67, 58], [70, 102], [73, 7013], [65, 61], [102, 62], [84, 100], [66, 68], [89, 7014], [77, 80],
        [100, 72], [83, 53], [75, 65], [90, 7015], [74, 84], [82, 83], [67, 71], [53, 75], [80, 9017], [83, 74],
        [72, 67], [84, 65], [100, 102], [82, 9016], [77, 90], [75, 71], [74, 82], [90, 77], [71, 7016],
        [48, 57, 68], [55, 61, 63], [89, 66, 59], [57, 68, 61], [66, 64, 7004], [61, 69, 70], [63, 59, 56], [64, 70, 69],
        [87, 56, 63], [66, 69, 9007], [70, 64, 57], [62, 67, 58], [53, 71, 72], [85, 73, 65], [71, 67, 7005], [65, 73, 62],
        [67, 53, 72], [73, 71, 58], [53, 67, 65], [72, 62, 9013], [89, 102, 85], [76, 80, 81], [84, 99, 79], [87, 100, 78],
        [86, 101, 7006], [77, 89, 102], [78, 79, 80], [81, 76, 99], [85, 84, 89], [100, 88, 9008], [79, 87, 86], [76, 77, 102],
        [101, 83, 75], [90, 84, 30], [99, 82, 7006], [75, 74, 30], [82, 78, 100], [83, 88, 101], [30, 74, 82], [75, 90, 9009],
        [139, 120, 124], [117, 126, 128], [119, 129, 132], [120, 139, 121], [124, 130, 7009], [126, 132, 117], [129, 119, 118], [128, 124, 122],
        [127, 117, 126], [132, 118, 9011], [121, 133, 123], [120, 127, 60], [129, 128, 125], [130, 123, 119], [133, 121, 7011], [60, 127, 125],
        [122, 130, 128], [123, 120, 133], [125, 129, 60], [126, 122, 9012],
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

    /// <summary>The maps of each challenge, with layouts of the challenge's own folder.</summary>
    public static readonly int[][][] listMapChallangeDatas =
    [
        [[1, 2, 3], [4, 5, 6], [7, 8, 9], [10, 1, 5], [2, 4, 6], [3, 7, 9], [5, 10, 8], [6, 2, 1], [8, 4, 3], [9, 7, 10]],
        [[1, 2, 3], [4, 5, 6], [7, 8, 9], [10, 1, 5], [2, 4, 6], [3, 7, 9], [5, 10, 8], [6, 2, 1], [8, 4, 3], [9, 7, 10]],
        [[1, 9, 3], [4, 5, 6], [7, 8, 2], [9, 1, 5], [2, 4, 6], [3, 7, 9], [6, 2, 1], [5, 7, 8], [8, 4, 3]],
        [[1, 5, 3], [4, 2, 6], [7, 12, 9], [10, 1, 12], [2, 4, 11], [3, 7, 9], [5, 10, 8], [6, 2, 11], [8, 4, 3], [9, 7, 10], [11, 5, 6], [12, 8, 1]],
    ];

    /// <summary>What the versus run is put together from.</summary>
    public static readonly int[][] listMapPVPDatasArray =
    [
        [25, 9004], [1, 15], [113, 6], [2, 96], [95, 3, 7005], [12, 94], [92, 6], [5, 15],
        [11, 13], [93, 94, 9007], [8, 12, 14], [11, 10, 24], [96, 22, 23], [10, 8, 18], [22, 14, 7006], [23, 10, 20],
        [18, 17, 21], [13, 94, 24], [19, 18, 20], [21, 23, 9008], [36, 50, 38], [34, 51, 52], [38, 40, 50], [52, 36, 34],
        [50, 46, 7006], [39, 34, 45], [40, 36, 46], [45, 35, 39], [46, 40, 51], [35, 39, 9009], [46, 40, 51],
    ];

    /// <summary>A row of each challenge, drawn anew every day. No map is chosen by it.</summary>
    public static readonly int[] mapChallangeIndexs = new int[listMapChallangeDatas.Length];

    // Rows, counted from 1.
    static readonly int[] survivalRows =
        [1, 3, 5, 7, 10, 13, 15, 17, 20, 22, 25, 27, 30, 33, 35, 38, 40, 43, 45, 47, 50, 52, 55, 57, 60, 63, 65, 68, 70, 72, 75, 76, 77, 78, 80, 78];
    static readonly int[] versusRows = [1, 3, 5, 7, 10, 13, 15, 17, 20, 22, 25, 27, 30];

    /// <summary>The last layout repeats for ever.</summary>
    public static int[] listMapSurvivalDatas => [.. survivalRows.SelectMany(row => listMapDatas[row - 1])];

    /// <summary>The last layout ends the run.</summary>
    public static int[] listMapPVPDatas => [.. versusRows.SelectMany(row => listMapPVPDatasArray[row - 1])];

    /// <summary>The rows that the campaign plays.</summary>
    public static int[][] Campaign => listMapDatas[..(Stage_Datas.MAX_STAGE_INDEX + 1)];

    /// <summary>The layouts that a challenge plays.</summary>
    public static int[] OfChallenge(int challenge) => listMapChallangeDatas[challenge][ChallengeRow];

    public static void DailyReset()
    {
        for (var i = 0; i < mapChallangeIndexs.Length; i++)
            mapChallangeIndexs[i] = Chance.Range(0, listMapChallangeDatas[i].Length);
    }

    /// <summary>The layouts of the map that the run plays; only campaign maps need the index.</summary>
    public static int[] GetListWaves(int mapIndex)
    {
        switch (GameMode.playMode)
        {
            case PlayMode.FightBoss:
                var fight = CurrentFight();
                return fight[Math.Clamp(GameMode.waveIndex, 0, fight.Length - 1)];
            case PlayMode.Challange:
                return OfChallenge(GameMode.indexChallange);
            default:
                return listMapDatas[Math.Clamp(mapIndex, 0, listMapDatas.Length - 1)];
        }
    }

    /// <summary>The number of fight waves of a boss fight, 0 in every other mode.</summary>
    public static int GetNumberWaves() => GameMode.playMode == PlayMode.FightBoss ? CurrentFight().Length : 0;

    static int[][] CurrentFight() =>
        listMapFightBossDatas[Math.Clamp(GameMode.indexBoss, 0, listMapFightBossDatas.Length - 1)];

    [ProcessReset]
    static void ResetStatics() => Array.Clear(mapChallangeIndexs);
}
