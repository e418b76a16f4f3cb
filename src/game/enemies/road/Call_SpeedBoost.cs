namespace Quorvane.Enemies;

/// <summary>As a barrier's, for the gate of the speed boost.</summary>
public sealed class Call_SpeedBoost : Call_Barrier;
