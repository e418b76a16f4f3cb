namespace Quorvane.Core;

/// <summary>A place in the world and a duration in seconds, 0 where the event has none.</summary>
public sealed record Vec3AndFloat(Vector3 pos, float time);
