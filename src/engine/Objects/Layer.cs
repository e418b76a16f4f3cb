namespace Quorvane.Engine;

/// <summary>What an object is on; any union of them is a mask.</summary>
[Flags]
public enum Layer
{
    None = 0,
    Default = 1,
    UI = 2,
    Player = 4,
    Enemy = 8,
    Bullet = 16,
    Item = 32,
    All = 63,
}
