namespace Quorvane.Engine;

/// <summary>Sorts starts and passes of a component: lower first, 0 without this attribute.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
