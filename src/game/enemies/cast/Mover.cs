namespace Quorvane.Enemies;

/// <summary>By which records of a layout an enemy can be released.</summary>
[Flags]
public enum Mover
{
    None = 0,
    /// <summary>From point to point.</summary>
    Way = 1,
    /// <summary>Along a curve.</summary>
    Path = 2,
    /// <summary>Along a curve that ends in the picture, where it hovers.</summary>
    Hover = 4,
    /// <summary>Standing on the map.</summary>
    Pin = 8,
    /// <summary>By itself.</summary>
    Air = 16,
    Rocket0 = 32,
    Rocket1 = 64,
    Rocket2 = 128,
    Rocket3 = 256,
    Boss = 512,
}
