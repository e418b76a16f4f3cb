namespace Quorvane.Enemies;

/// <summary>What comes after the end of a path: its start, the way back, or nothing.</summary>
public enum EndOfPathInstruction
{
    Loop = 0,
    Reverse = 1,
    Stop = 2,
}
