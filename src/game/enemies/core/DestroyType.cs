namespace Quorvane.Enemies;

/// <summary>Why an enemy ends: shot down, rammed, or gone by itself.</summary>
public enum DestroyType
{
    WhenDie = 0,
    WhenHit = 1,
    WhenDone = 2,
}
