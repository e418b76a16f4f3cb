namespace Quorvane.Engine;

/// <summary>Keeps what hangs below it together when things are sorted for drawing.</summary>
public sealed class SortGroup : Component
{
    static SortGroup[] all = new SortGroup[256];
    static long[] places = new long[256];
    static int count;

    int index = -1;

    public int Order { get; set; }

    /// <summary>Place among the active groups by the tree, from 1: it decides between groups of one order and depth.</summary>
    internal int Rank { get; private set; }

    internal static void RankAll()
    {
        var inOrder = true;
        for (var i = 0; i < count; i++)
        {
            var at = all[i].Object;
            places[i] = (long)at.Top.Number << 32 | (uint)at.TreeIndex;
            inOrder &= i == 0 || places[i] >= places[i - 1];
        }
        if (!inOrder) Array.Sort(places, all, 0, count);
        for (var i = 0; i < count; i++) all[i].Rank = (all[i].index = i) + 1;
    }

    internal override void ActivityChanged(bool active)
    {
        Object.ForgetScope();
        if (active)
        {
            if (count == all.Length)
            {
                Array.Resize(ref all, count * 2);
                Array.Resize(ref places, count * 2);
            }
            index = count;
            all[count++] = this;
        }
        else if (index >= 0)
        {
            var last = all[--count];
            all[index] = last;
            last.index = index;
            all[count] = null!;
            index = -1;
        }
    }

    [ProcessReset]
    static void ResetStatics()
    {
        Array.Clear(all);
        count = 0;
    }
}
