namespace Quorvane.Engine;

/// <summary>Sorts starts and passes of a component: lower first, 0 without this attribute.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Marks the static method that gives a class's statics their first values back. A new host calls them all.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ProcessResetAttribute : Attribute;
