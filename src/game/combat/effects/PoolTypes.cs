namespace Quorvane.Combat;

/// <summary>When an effect goes back to the pool: after its time, or once it has fallen out of the picture.</summary>
public enum PoolTypes { Time, Border }
