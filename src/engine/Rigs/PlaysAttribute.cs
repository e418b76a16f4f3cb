namespace Quorvane.Engine;

/// <summary>Declares a clip that code plays on the animator in this field, and the event or end it needs from it.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class PlaysAttribute(string clip, string? ends = null) : Attribute
{
    public string Clip { get; } = clip;
    public string? Ends { get; } = ends;
}
