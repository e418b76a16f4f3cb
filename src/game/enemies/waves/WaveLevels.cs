using System.Linq;

namespace Quorvane.Enemies;

/// <summary>What a layout is for: how hard it may be, and which boss it brings.</summary>
static class WaveLevels
{
    const int FirstFight = 20, PerFight = 5, Otherwise = 45;

    // Bosses that stand in ordinary layouts; all others have layouts of their own.
    static readonly Dictionary<int, string> bosses = new()
    {
        [53] = "boss12",
        [66] = "mini10",
        [89] = "mini8",
        [193] = "boss10",
        [194] = "mini7",
        [9016] = "boss11",
    };

    /// <summary>The stage index whose enemies the layout may use.</summary>
    public static int Of(int number)
    {
        var stage = Array.FindIndex(Map_Get_Datas.Campaign, row => row.Contains(number));
        if (stage >= 0)
            return stage;
        var fight = Array.FindIndex(Map_Get_Datas.listMapFightBossDatas, waves => waves.Any(row => row.Contains(number)));
        return fight < 0 ? Otherwise : FirstFight + PerFight * fight;
    }

    /// <summary>Whether a stage of the campaign plays it.</summary>
    public static bool IsOfCampaign(int number) => Map_Get_Datas.Campaign.Any(row => row.Contains(number));

    /// <summary>The name of its boss, null for none.</summary>
    public static string? BossOf(int number) =>
        bosses.TryGetValue(number, out var name) ? name : number > 9000 ? "boss" + number % 1000 : number > 7000 ? "mini" + number % 1000 : null;
}
