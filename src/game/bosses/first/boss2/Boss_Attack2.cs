/*
 * Tells the base class which extra objects belong to a turn: a pair for turns 0 and 1, rotateGun3
 * for any other.
 */
namespace Quorvane.Bosses.First;

/// <summary>The attack half of the battleship.</summary>
public sealed class Boss_Attack2 : TurnAttack
{
    public SceneObject hidenGun1 = null!, rotateGun1 = null!, hidenGun2 = null!, rotateGun2 = null!, rotateGun3 = null!;

    protected override SceneObject?[] ExtrasOf(int turn) => turn switch { 0 => [hidenGun1, rotateGun1], 1 => [hidenGun2, rotateGun2], _ => [rotateGun3] };
}
