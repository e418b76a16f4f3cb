/*
 * Runs the ship's overdrive and switches its shields. AttackSkill heals, breaks off a running
 * skill and starts SkillAttack, which raises the shield, rests the weapon and shows the beam for a
 * time, then takes all three back. The beam is built once in OnCreate, and its impact callback
 * deals the damage. The two droid shields end by a delayed call, the one-hit shield by
 * DestroyShieldOneHit; this one and shield 101 can release a shockwave as they end. StopSkill and
 * OnDie clean up by hand what a broken routine or a cancelled call no longer ends.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Ship;

/// <summary>The overdrive, the skills that drones lend the ship, and its four shields.</summary>
public sealed partial class Player_Ability : Component
{
    const string BeamPath = "Prefabs/PlayerSkills/PlasmaBeamLv";
    const int Shockwave = 90024, BeamLevels = 7;
    const float BrokenShieldDamage = 64000, DroidShieldDamage = 16000;

    /// <summary>Hold the overdrive beam; and what drone skills show in a preview.</summary>
    public SceneObject parentPlayerSkills = null!, parentDronesSkills = null!;
    public SceneObject shieldObject = null!, shieldDroidObject101 = null!, shieldDroidObject103 = null!, shieldOneHit = null!;
    public Action<bool>? shieldActived, shieldDroidActived101, shieldDroidActived103;

    /// <summary>Shows skills in the hangar instead of fighting.</summary>
    public bool demo;
    public Layer targetLayer = Layer.Enemy;

    /// <summary>
    /// One object serves all beam hits, so its damage is written just before each of them.
    /// </summary>
    readonly Damager damager = new();
    SceneObject? playerAbilityObject;
    Player_Ingame? playerIngameScript;
    Routine skillRoutine;

    public override void OnCreate()
    {
        playerIngameScript = Get<Player_Ingame>();
        MakeBeam();
    }

    /// <summary>Starts the overdrive.</summary>
    public void AttackSkill()
    {
        if (IsLocked)
            return;
        Heal(Player_Get_Datas.GainHpPercentWhenUseOverDrive());
        // Must come before the new start: skillRoutine holds a single handle, and a routine
        // overwritten while it runs could no longer be stopped.
        StopSkill();
        skillRoutine = StartRoutine(SkillAttack());
    }

    public void ActiveShield(bool active)
    {
        shieldObject.SetActive(active);
        shieldActived?.Invoke(active);
    }

    /// <summary>Shows the shield item, if the run has one.</summary>
    public void CheckItemShield() => shieldOneHit.SetActive(Player_Ingame.HasOneHitShield);

    public void DestroyShieldOneHit()
    {
        Player_Ingame.BreakShieldOneHit();
        shieldOneHit.SetActive(false);
        ReleaseShockwave(BrokenShieldDamage);
    }

    public void ActiveShieldDroid101(float duration)
    {
        // A pending end is dropped first, so the newest duration counts and times do not add up: a
        // shield of 5 seconds, started again after 3, ends at 8.
        CancelDelayed(nameof(OffShieldDroid101));
        shieldDroidActived101?.Invoke(true);
        shieldDroidObject101.SetActive(true);
        Delay(nameof(OffShieldDroid101), duration);
    }

    public void OffShieldDroid101()
    {
        shieldDroidActived101?.Invoke(false);
        shieldDroidObject101.SetActive(false);
        // Without a point the shield just ends; 1 point gives a wave of 16000, 2 give 48000, 3
        // give 80000.
        var points = Board_Items.GetStatPoints(101, 4);
        if (points >= 1)
            ReleaseShockwave(((points - 1) * 2 + 1) * DroidShieldDamage);
    }

    public void ActiveShieldDroid103(float duration)
    {
        CancelDelayed(nameof(OffShieldDroid103));
        shieldDroidActived103?.Invoke(true);
        shieldDroidObject103.SetActive(true);
        Delay(nameof(OffShieldDroid103), duration);
    }

    public void OffShieldDroid103()
    {
        shieldDroidActived103?.Invoke(false);
        shieldDroidObject103.SetActive(false);
    }

    /// <summary>Nothing of a skill or a shield goes on without its ship.</summary>
    public void OnDie()
    {
        StopSkill();
        // The shields are then hidden directly, because the way through OffShieldDroid101 could
        // send a shockwave from a dead ship.
        CancelDelayed();
        shieldDroidObject101.SetActive(false);
        shieldDroidObject103.SetActive(false);
        shieldOneHit.SetActive(false);
    }

    /// <summary>
    /// The lock counts only in battle: with demo set, or without a Player_Ingame, the answer is
    /// false.
    /// </summary>
    bool IsLocked => !demo && playerIngameScript is { IsLockAll: true };

    IEnumerable<Wait> SkillAttack()
    {
        ActiveShield(true);
        SilenceWeapon(true);
        playerAbilityObject?.SetActive(true);
        yield return Wait.Seconds(Player_Get_Datas.GetSecretWeaponDuration());
        // A routine stopped during the wait does not get here, so StopSkill has to repeat these
        // steps; a new step here needs its counterpart there.
        playerAbilityObject?.SetActive(false);
        SilenceWeapon(false);
        ActiveShield(false);
    }

    /// <summary>Some skills take the place of the weapon while they run.</summary>
    void SilenceWeapon(bool silent)
    {
        if (playerIngameScript == null)
            return;
        playerIngameScript.skillActived = silent;
        if (silent)
            playerIngameScript.currentPlayer?.SkillOn(false);
        else
            playerIngameScript.currentPlayer?.SkillOff(false);
    }

    /// <summary>Breaks the running skill off; there is never more than one.</summary>
    void StopSkill()
    {
        if (!skillRoutine.Running)
            return;
        skillRoutine.Stop();
        playerAbilityObject?.SetActive(false);
        HideDome();
        HideSquad();
        // Only a skill that silenced the weapon gives it back.
        if (playerIngameScript is { skillActived: true })
            SilenceWeapon(false);
        ActiveShield(false);
    }

    /// <summary>
    /// The share is a fraction of the starting health, not a percentage: 0.1 of 5000 gives 500.
    /// Without a parent that has health nothing happens.
    /// </summary>
    void Heal(float share)
    {
        if (Parent?.Get<IHealth>() is { } health)
            health.GainHealth(share * health.GetStartHealth());
    }

    void ReleaseShockwave(float damage)
    {
        if (PoolingManager.GetObject(Shockwave, Position - new Vector3(0, 0, 0.5f)) is not { } wave)
            return;
        // The damage goes in before the wave is switched on, so it is in place from the first
        // moment.
        if (wave.Get<Energy_Shockwave>() is { } energy)
            energy.damageClear = damage;
        wave.SetActive(true);
    }

    // The beam grows with every twentieth point that the lab has put into it.
    void MakeBeam()
    {
        // Up to 9 points give level 1, 10 give level 2, 30 level 3, and from 110 on it stays at 7.
        // The level ends the template's path, so a higher BeamLevels needs further templates.
        var level = Math.Min((Player_Saved_Datas.GetTechStatPoints(TechStat.SecretWeapon) + 10) / 20 + 1, BeamLevels);
        playerAbilityObject = Templates.Make(BeamPath + level, parentPlayerSkills, false);
        if (playerAbilityObject == null)
            return;
        playerAbilityObject.LocalPosition = Vector3.Zero;
        var beams = new List<Beam>();
        playerAbilityObject.GetAll(beams, true);
        foreach (var beam in beams)
            beam.impactCallback += OnPlasmaBeamImpact;
    }

    void OnPlasmaBeamImpact(SceneObject target)
    {
        // Read at each hit, while the level of the beam stays as OnCreate found it.
        damager.damage = Player_Get_Datas.GetSecretWeaponDamage();
        Hits.Hurt(target, damager);
    }
}
