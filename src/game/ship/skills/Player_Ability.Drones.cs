namespace Quorvane.Ship;

public sealed partial class Player_Ability
{
    public void AttackDroneSkill(int indexSlot) { }
}
