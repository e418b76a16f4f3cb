namespace Quorvane.Bosses;

/// <summary>How many entries a rig must give a list whose places mean something.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NeedsAttribute(int count) : Attribute
{
    public int Count { get; } = count;
}
