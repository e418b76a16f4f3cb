namespace Quorvane.Ship;

public interface IPlayer
{
    /// <summary>Nothing hurts the ship any more.</summary>
    void SetVictory();

    /// <summary>Weapons and drones fall silent; the ship flies out.</summary>
    void SetMoveVictory();
}
