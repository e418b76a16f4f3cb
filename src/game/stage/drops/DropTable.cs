using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The pick-ups besides coins, and how often each drops compared with the others.</summary>
static class DropTable
{
    public const int Overdrive = 0, PowerUp = 1, SuperPower = 2, Health = 3, FirstDroid = 4, DroneCard = 7, LuckyStar = 8, Bomb = 9;

    /// <summary>The pool ids, in the order of the weights.</summary>
    public static readonly int[] listItems = [70003, 70004, 70005, 70006, 71001, 71002, 71003, 70008, 70009, 70010];

    static readonly int[] endless = [60, 1500, 60, 150, 25, 25, 25, 120, 20, 20];
    static readonly int[] early = [60, 1500, 60, 150, 20, 20, 20, 120, 20, 30];
    static readonly int[] late = [60, 1000, 40, 100, 12, 12, 12, 80, 20, 30];

    /// <summary>The weights of the running stage before anything is ruled out.</summary>
    public static ReadOnlySpan<int> Weights => RunKind.Current.IsEndless ? endless : Stage_Datas.StageCurrent <= 4 ? early : late;

    /// <summary>Draws an index by weight; -1 when nothing is left to draw.</summary>
    public static int Pick(ReadOnlySpan<int> weights)
    {
        var sum = 0;
        foreach (var weight in weights)
            sum += weight;
        if (sum == 0)
            return -1;
        var r = Chance.Range(0, sum);
        var index = 0;
        while ((r -= weights[index]) >= 0)
            index++;
        return index;
    }
}
