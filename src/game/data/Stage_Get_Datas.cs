using System.Linq;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Data;

/// <summary>The three missions of a stage: shares of its enemies to shoot down, and what they pay.</summary>
public static class Stage_Get_Datas
{
    const int Supply = 38002;

    /// <summary>Coins of the first two missions on the first stage, and gems of the third by mode.</summary>
    static readonly int[] startBonusValues = [350, 600];
    static readonly int[] gems = [10, 20, 50];
    const int coinDelta = 6;
    static readonly float[] levelDelta = [1, 2, 3.6f];

    /// <summary>Enemies that never count for the missions.</summary>
    public static readonly HashSet<int> listIgroneEnemies = Cast.AllIgnoredBy(Ignorer.Missions);

    public static bool IsMissionCompleted(int stage, int mode, int mission) =>
        mission < Stage_Datas.GetStarStageMaster(stage, mode);

    /// <summary>The enemies that the kill shares of the missions refer to.</summary>
    public static int GetCountEnemies(int stage) => Count(stage, id => !listIgroneEnemies.Contains(id));

    public static int GetCountAllEnemies(int stage) => Count(stage, _ => true);

    /// <summary>Supply drops of the current challenge.</summary>
    public static int GetCountSupply() => Count(0, id => id == Supply);

    public static string GetStringInfo(int stage, int mode, int mission)
    {
        var share = Player_Get_Datas.GetKillPercentMissionComplete(Stage_Datas.ModeCurrent)[Math.Min(mission, 2)];
        return LanguageManager.GetText("txt_mission_" + mission, (int)(share * GetCountEnemies(stage)));
    }

    /// <summary>What a mission pays: coins for the first two, gems for the third; half as much again on every fifth stage.</summary>
    public static int GetBonus(int stage, int mode, int mission)
    {
        float value = gems[mode];
        if (mission < 2)
        {
            var start = startBonusValues[mission];
            value = levelDelta[mode] * (start + Math.Min(stage, 29) * start * coinDelta / 100);
        }
        return (int)((stage + 1) % 5 == 0 ? value * 1.5f : value);
    }

    static int Count(int stage, Func<int, bool> counts) =>
        Map_Get_Datas.GetListWaves(stage).Sum(wave => WaveLayouts.Get(wave, WaveLayouts.CurrentFolder).EnemyIds.Count(counts));
}
