namespace Quorvane.Ship;

/// <summary>
/// A weapon that attacks at an even pace by itself. Skills don't silence it, and its main attack comes
/// each time it is started, whether or not a main cannon is unlocked.
/// </summary>
public abstract class PulseWeapon : Player_Attack
{
    /// <summary>Seconds between two attacks; half of it in super power.</summary>
    protected float timeNormalAttack = 1;

    float tCountNomalAttack;
    bool isNormalAttacking;

    protected override bool IsMelee => true;

    /// <summary>What a hit of the steady attack deals: super power brings more attacks instead of stronger ones.</summary>
    protected float PulseDamage => isSuper ? GetWingCannonDamage : GetWingCannonMaxPowerDamage;

    public override void OnFrame()
    {
        foreach (var _ in Time.Beats)
            OnBeat();
    }

    protected virtual void OnBeat()
    {
        if (isNormalAttacking)
        {
            if (tCountNomalAttack < timeNormalAttack)
                tCountNomalAttack += Time.Delta * (isSuper ? 2 : 1);
            else
            {
                tCountNomalAttack = 0;
                NormalAttack();
            }
        }
        if (isSuper)
            CheckResetSuperPowerUp();
    }

    public override void SetPlayerRank(int _rank)
    {
        rank = _rank;
        StartAttack(false);
    }

    public override void StartAttack(bool _isStart)
    {
        isNormalAttacking = true;
        MainCannonAttack();
    }

    public override void StopAttack() => isNormalAttacking = false;
    public override void ResumeAttack() { }
    public override void SkillOn(bool _touchAbility) { }
    public override void SkillOff(bool _touchAbility) { }

    public override void LevelUp()
    {
        if (Level < maxLv)
            Level++;
    }

    protected abstract void NormalAttack();
    protected abstract void MainCannonAttack();
}
