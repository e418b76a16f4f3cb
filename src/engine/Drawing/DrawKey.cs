using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

/// <summary>
/// Packs the drawing order into two numbers, of which smaller ones are drawn first: camera and group in the first;
/// sorting order, depth and place in the tree in the second.
/// </summary>
static class DrawKey
{
    const int DepthBits = 21, NumberBits = 24, IndexBits = 11;
    const int GroupDepthAt = NumberBits + IndexBits, GroupOrderAt = GroupDepthAt + DepthBits, GroupOrderBits = 5, CameraAt = GroupOrderAt + GroupOrderBits;
    const int OrderBits = 16, OrderAt = 64 - OrderBits, MemberDepthAt = OrderAt - DepthBits, CopyAt = MemberDepthAt - 1;
    const int LargestDepth = (1 << DepthBits) - 1;

    public static ulong Camera(int index) => (ulong)(uint)index << CameraAt;

    /// <summary>Groups of one order and depth follow each other by the tree, and never mix.</summary>
    public static ulong Group(SortGroup group)
    {
        var at = group.Object;
        return Signed(group.Order, GroupOrderBits) << GroupOrderAt | Depth(at.Position.Z) << GroupDepthAt
            | Part(at.Top.Number, NumberBits) << IndexBits | Most(at.TreeIndex, IndexBits);
    }

    /// <summary>What has no group is one of its own, below the groups of its depth; among such, the sorting order comes next.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static ulong Alone(float z) => Signed(0, GroupOrderBits) << GroupOrderAt | Depth(z) << GroupDepthAt;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static ulong PlaceAlone(int order, SceneObject at) =>
        Signed(order, OrderBits) << OrderAt | Part(at.Top.Number, NumberBits) << OrderAt - NumberBits | Most(at.TreeIndex, OrderAt - NumberBits);

    /// <summary>Pool copies that hang in a group follow its own parts.</summary>
    public static ulong PlaceInGroup(int order, SceneObject at, SceneObject group) =>
        Signed(order, OrderBits) << OrderAt | Depth(at.Position.Z) << MemberDepthAt
        | (at.Top == group.Top ? Most(at.TreeIndex, CopyAt) : 1UL << CopyAt | Part(at.Top.Number, CopyAt - 3) << 3 | Most(at.TreeIndex, 3));

    /// <summary>In thousandths from where the cameras stand, far things first.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static ulong Depth(float z) => (ulong)(uint)(LargestDepth - Math.Clamp((int)((z - View.Nearest) * 1000 + 0.5f), 0, LargestDepth));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static ulong Signed(int value, int bits)
    {
        var half = 1 << bits - 1;
        return (ulong)(uint)(Math.Clamp(value, -half, half - 1) + half);
    }

    static ulong Part(int value, int bits) => (ulong)(uint)value & (1UL << bits) - 1;
    static ulong Most(int value, int bits) => Math.Min((ulong)(uint)value, (1UL << bits) - 1);
}
