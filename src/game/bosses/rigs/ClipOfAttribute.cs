namespace Quorvane.Bosses;

/// <summary>The text in this field is the name of a clip, which the animator in another field must have.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ClipOfAttribute(string animator) : Attribute
{
    public string Animator { get; } = animator;
}
