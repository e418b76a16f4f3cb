using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>A jet of plasma: every particle that touches something hurts it.</summary>
public sealed class Plasma_Gun : Component
{
    public Particles flameParticle = null!;
    public FlameParticles flameParticles = null!;

    /// <summary>For each particle, before the stage makes it stronger.</summary>
    public float damage = 100;

    readonly Damager damager = new();
    Voice? sfxFire;
    bool attached;

    public override void OnCreate() => damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
    public override void OnStart() => StartAttack();

    public override void OnDisable()
    {
        flameParticle.Stop();
        sfxFire?.Stop();
    }

    public void StartAttack()
    {
        if (!attached)
            flameParticles.collisionCallback += OnParticleCollision;
        attached = true;
        if (!ActiveInTree)
            return;
        flameParticle.Play();
        sfxFire ??= AudioManager.GetAudioSource(AllClipName.Sfx_BossLaser1, true);
        sfxFire.Play();
    }

    public void StopAttack()
    {
        if (!ActiveInTree)
            return;
        flameParticle.Stop();
        sfxFire?.Stop();
    }

    void OnParticleCollision(SceneObject other) => Hits.Hurt(other, damager);
}
