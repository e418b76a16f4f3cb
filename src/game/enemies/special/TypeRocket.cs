namespace Quorvane.Enemies;

/// <summary>
/// How a rocket attacks: it flies in and aims; it dives along its lane after a mark; the mark follows the ship first; or the lane is slanted.
/// </summary>
public enum TypeRocket
{
    MoveInThenCheckPlayer = 0,
    AttackAfterEffect = 1,
    AttackAfterCheck = 2,
    AttackAfterEffectHasAngle = 3,
}
