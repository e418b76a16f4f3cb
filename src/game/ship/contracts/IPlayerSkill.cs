namespace Quorvane.Ship;

public interface IPlayerSkill
{
    void UsePlayerSkill();
    void UseDroneSkill(int _indexSlot);

    /// <summary>Opens the main cannons of both ships for this run.</summary>
    void UnlockSpecialCannon();
}
