using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.First;

/// <summary>A flame thrower of the walker. A line tells where the flames will be, and stays as long as they burn.</summary>
public sealed class Boss3_Flamer : Component
{
    const float PulseRate = 4, Faint = 0.25f;

    public Particles flameParticle = null!;
    public FlameParticles flameParticles = null!;
    public WarningLine warning = null!;

    /// <summary>For each particle, before the run makes it stronger.</summary>
    public float damage = 100;

    readonly Damager damager = new();
    Voice? sfxFire;
    public bool isBurning;
    bool isAnnounced;

    public override void OnCreate()
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        flameParticles.collisionCallback = other => Hits.Hurt(other, damager);
    }

    public override void OnFrame() =>
        warning.strength = isAnnounced ? Faint + (1 - Faint) * MathF.Abs(MathF.Sin(Time.Now * PulseRate * MathF.PI)) : isBurning ? Faint : 0;

    public override void OnDisable()
    {
        isAnnounced = isBurning = false;
        sfxFire?.Stop();
    }

    /// <summary>Shows the way of the flames until they come.</summary>
    public void Announce() => isAnnounced = true;

    public void StartAttack()
    {
        isAnnounced = false;
        if (!ActiveInTree)
            return;
        isBurning = true;
        flameParticle.Play();
        sfxFire ??= AudioManager.GetAudioSource(AllClipName.Sfx_Flamethrower, true);
        sfxFire.Play();
    }

    public void StopAttack()
    {
        isAnnounced = isBurning = false;
        if (!ActiveInTree)
            return;
        flameParticle.Stop();
        sfxFire?.Stop();
    }
}
