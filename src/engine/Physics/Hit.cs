namespace Quorvane.Engine;

/// <summary>Where a line met a collider.</summary>
public readonly record struct Hit(Collider Collider, Vector2 Point, float Distance);
