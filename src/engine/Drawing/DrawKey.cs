namespace Quorvane.Engine;

/// <summary>
/// Packs the drawing order into two numbers: camera, group and sorting order in the first, depth and place in the tree
/// in the second. Smaller ones are drawn first.
/// </summary>
static class DrawKey
{
    const int OrderBits = 16, RankBits = 12, DepthBits = 21, GroupOrderBits = 8, IndexBits = 17, NumberBits = 26;
    const int RankAt = OrderBits, GroupDepthAt = RankAt + RankBits, GroupOrderAt = GroupDepthAt + DepthBits, CameraAt = GroupOrderAt + GroupOrderBits;
    const int LargestDepth = (1 << DepthBits) - 1;

    /// <summary>Ranks of groups start at 1: what has no group lies below groups of the same depth.</summary>
    public static ulong Group(int order, ulong depth, int rank) =>
        Signed(order, GroupOrderBits) << GroupOrderAt | depth << GroupDepthAt | (ulong)(uint)Math.Min(rank, (1 << RankBits) - 1) << RankAt;

    public static ulong Camera(int index) => (ulong)(uint)index << CameraAt;

    public static ulong Order(int order) => Signed(order, OrderBits);

    /// <summary>In thousandths from where the cameras stand, far things first.</summary>
    public static ulong Depth(float z) => (ulong)(uint)(LargestDepth - Math.Clamp((int)((z - View.Nearest) * 1000 + 0.5f), 0, LargestDepth));

    public static ulong Place(ulong depth) => depth << NumberBits + IndexBits;

    public static ulong Tree(int number, int index) =>
        ((ulong)(uint)number & (1 << NumberBits) - 1) << IndexBits | (ulong)(uint)Math.Min(index, (1 << IndexBits) - 1);

    static ulong Signed(int value, int bits)
    {
        var half = 1 << bits - 1;
        return (ulong)(uint)(Math.Clamp(value, -half, half - 1) + half);
    }
}
