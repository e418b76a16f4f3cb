using Quorvane.Data;

namespace Quorvane.Hangar;

// The VIP levels that open the talent stats of the tech lab, which are known without the tab.
public sealed partial class Tech_Talent
{
    /// <summary>The first talent among the stats.</summary>
    public const int startIndex = TechStat.Bomb;

    /// <summary>The need of each talent. A half only sorts it behind the whole.</summary>
    static readonly float[] VipToUnlocks = [3, 0, 0.5f, 1, 5, 6];

    public static bool IsUnlocked(int stat) =>
        stat < startIndex || stat < startIndex + VipToUnlocks.Length && GameDatas.PlayerVipLevel >= (int)GetVipUnlock(stat);

    /// <summary>The VIP level that a stat needs: 0 for basic stats, -2 for what is no stat.</summary>
    public static float GetVipUnlock(int stat) =>
        stat < startIndex ? 0 : stat < startIndex + VipToUnlocks.Length ? VipToUnlocks[stat - startIndex] : -2;

    /// <summary>Sorts the entries from l to r by their need; equal ones come in any order.</summary>
    public static void QuickSort(List<TalentSort> list, int l, int r) =>
        list.Sort(l, Math.Max(0, r - l + 1), Comparer<TalentSort>.Create((a, b) => a.indexVip.CompareTo(b.indexVip)));
}
