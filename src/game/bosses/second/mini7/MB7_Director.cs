using Quorvane.Combat;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The heavy gunship. Its side guns fire while the big one lobs single shells; then they fall silent, and the big gun
/// sweeps the field alone.
/// </summary>
public sealed class MB7_Director : HunterDirector
{
    const float RestTime = 1;

    public SceneObject[] allGunAttacks1 = [];

    /// <summary>The big one; it fires only when a clip says so, from its first child.</summary>
    public Gun_Attack centreGun = null!;

    public override void Appear(Action appeared)
    {
        animEvents.onAttackStartEvent = OnAttackStartEvent;
        base.Appear(appeared);
    }

    public void OnAttackStartEvent() => centreGun.ShootOnBarrel(centreGun.Object.Child(0));

    protected override void StartFight() => StartRoutine(BossAttack1());
    protected override void StopGuns() => Switch(allGunAttacks1, false);

    IEnumerable<Wait> BossAttack1()
    {
        yield return Wait.Seconds(RestTime);
        while (true)
        {
            Switch(allGunAttacks1, true);
            yield return animEvents.Play("Attack1");
            yield return animEvents.Play("Attack1");
            Switch(allGunAttacks1, false);
            yield return animEvents.Play("Attack2");
        }
    }
}
