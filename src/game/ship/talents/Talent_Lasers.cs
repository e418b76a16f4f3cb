using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>
/// Burns all in a long box while its clip keeps it on: like the beams, once in each beat of game time.
/// It sits below the pooled object.
/// </summary>
public sealed class Talent_Lasers : Component
{
    const int LeastColliders = 2;

    /// <summary>Width and length of the box.</summary>
    public Vector2 size = new(1, 20);

    /// <summary>Where the box begins; it runs along the upper side of this.</summary>
    public SceneObject plasmaPoint = null!;
    public Layer targetLayer = Layer.Enemy | Layer.Bullet;

    readonly Damager damager = new();
    readonly List<Collider> inside = [];
    bool laserActive;

    public void ActiveLaser() => laserActive = true;
    public void Off() => PoolingManager.PoolObject(Parent);

    public override void OnEnable()
    {
        damager.damage = Player_Get_Datas.GetTalentLaserDamage();
        laserActive = false;
    }

    public override void OnFrame()
    {
        if (!laserActive)
            return;
        foreach (var _ in Time.Beats)
            Burn();
    }

    void Burn()
    {
        var way = Maths.Up(plasmaPoint.Angle) * (plasmaPoint.WorldScale.Y > 0 ? 1 : -1);
        if (Physics.AllInBox(plasmaPoint.Position.XY() + way * size.Y / 2, size, plasmaPoint.Angle, targetLayer, inside) < LeastColliders)
            return;
        foreach (var collider in inside)
            Hits.Blast(collider.Object, damager);
    }
}
