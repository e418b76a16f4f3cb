namespace Quorvane.Combat;

/// <summary>One ray, or one that bounces between the sides of the field.</summary>
public enum BeamType { Single, Reflex }
