namespace Quorvane.Engine;

/// <summary>Marks the static method that gives a class's statics their first values back. A new host calls them all.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ProcessResetAttribute : Attribute;
