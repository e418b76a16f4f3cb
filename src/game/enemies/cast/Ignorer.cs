namespace Quorvane.Enemies;

/// <summary>What can pass over an enemy. "~Drones" is everything but drones.</summary>
[Flags]
public enum Ignorer
{
    None = 0,
    /// <summary>The missions of a stage, which count kills.</summary>
    Missions = 1,
    /// <summary>Drones and saws that look for a target.</summary>
    Drones = 2,
    /// <summary>Shots that hang beside the ship before they aim.</summary>
    Shots = 4,
    Missiles = 8,
    Everyone = ~None,
}
