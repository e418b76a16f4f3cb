namespace Quorvane.Enemies;

public interface IMove
{
    /// <summary>Flies in by three units in that direction, then waits for its next order.</summary>
    void SetMoveLinearly(Vector3 position, float angle);
}
