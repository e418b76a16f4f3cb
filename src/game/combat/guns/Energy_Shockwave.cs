using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>A growing circle that clears enemy bullets and hurts each target once.</summary>
public sealed class Energy_Shockwave : Component
{
    const int ShakeTime = 20;
    const float ShakeLevel = 0.3f, GrowTime = 0.5f;

    static readonly List<Collider> inside = [];

    /// <summary>How far the wave gets.</summary>
    public float border = 11;

    public Layer clearMaskTarget = Layer.Enemy | Layer.Bullet;

    /// <summary>For each target, whatever the stage. Whoever shows the wave sets it before.</summary>
    public float damageClear = 64000;

    readonly HashSet<Collider> listMegabombScanned = new(128);
    readonly Damager damager = new();
    float born;

    public override void OnEnable()
    {
        listMegabombScanned.Clear();
        born = Time.Now;
        VibrateCamera.ActionVibrateStatic(ShakeTime, ShakeLevel);
    }

    public override void OnPhysics()
    {
        var radius = border * MathF.Min(1, (Time.Now - born) / GrowTime);
        Physics.AllInCircle(Position.XY(), radius, clearMaskTarget, inside);
        damager.damage = damageClear;
        foreach (var collider in inside)
            if (collider.Object != Object && listMegabombScanned.Add(collider))
                Hits.Blast(collider.Object, damager);
    }
}
