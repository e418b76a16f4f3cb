namespace Quorvane.Enemies;

/// <summary>What a record of a layout does.</summary>
public enum Verb { Path, Way, Train, Air, Boss, Pin, Ground, Rocket0, Rocket1, Rocket2, Rocket3, Boost, Barrier, Drop }
