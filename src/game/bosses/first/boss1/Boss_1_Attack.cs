namespace Quorvane.Bosses.First;

/// <summary>The attack half of the older raider.</summary>
public sealed class Boss_1_Attack : TurnAttack
{
    public SceneObject? hidenGun1, hidenGun2, hidenGun3;

    protected override SceneObject?[] ExtrasOf(int turn) => [turn switch { 0 => hidenGun1, 1 => hidenGun2, _ => hidenGun3 }];
}
