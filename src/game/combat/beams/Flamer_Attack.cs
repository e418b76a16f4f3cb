using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>A flame thrower with one or more nozzles.</summary>
public sealed class Flamer_Attack : Component
{
    public FlameParticles[] flameParticles = [];

    /// <summary>For each particle, before the stage makes it stronger.</summary>
    public float fireDamage = 50;

    readonly Damager damager = new();

    public override void OnCreate()
    {
        foreach (var nozzle in flameParticles)
            nozzle.collisionCallback += OnParticleCollision;
    }

    void OnParticleCollision(SceneObject other)
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(fireDamage);
        Hits.Hurt(other, damager);
    }
}
