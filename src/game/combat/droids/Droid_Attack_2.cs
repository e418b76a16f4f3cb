/*
 * Turns the collisions of flame particles into burning and direct damage, both dealt with one
 * damager that lives as long as the component. When that damager kills, OnKill sets fire to what
 * stands around the victim and, with a further upgrade, stuns it.
 */
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Combat;

/// <summary>The flame of droid 102: it sets targets on fire, and with upgrades a kill spreads to the neighbours.</summary>
public sealed class Droid_Attack_2 : Component
{
    const int Id = 102;
    const float BurnShare = 0.6f, BurnTime = 3, StunTime = 5, Reach = 3;

    static readonly List<Collider> near = [];

    public FlameParticles flameParticles = null!;
    public SceneObject? shieldObject;
    public Layer enemyLayer = Layer.Enemy;

    readonly Damager flame = new();
    float damage;

    public override void OnStart()
    {
        // This wiring belongs where it runs once: a second subscription would make each particle
        // hit count twice.
        flame.killEvent = OnKill;
        flameParticles.collisionCallback += OnParticleCollision;
    }

    public override void OnEnable()
    {
        // A copy is kept beside the damager, because OnKill scales the spreading fire from it.
        damage = flame.damage = Droid_Data_Balance.GetBaseDamage(Id);
        shieldObject?.SetActive(Board_Items.GetStatPoints(Id, 3) > 0);
    }

    void OnParticleCollision(SceneObject other)
    {
        if (!Exists(other) || other.Get<Obj_Collider>() is not { } target)
            return;
        // The fire keeps its packet for as long as it burns.
        target.GetIBurn()?.Burn(flame, BurnShare, BurnTime);
        Hits.Hurt(other, flame);
    }

    void OnKill(SceneObject killed)
    {
        var points = Board_Items.GetStatPoints(Id, 2);
        if (points < 1)
            return;
        var stuns = Board_Items.GetStatPoints(Id, 4) > 0;
        // One point spreads the flame's damage once, two points three times, three points five
        // times. This damager gets no kill event here, so its kills do not come back to OnKill.
        var spreading = new Damager(damage * (2 * points - 1));
        Physics.AllInCircle(killed.Position.XY(), Reach, enemyLayer, near);
        foreach (var collider in near)
        {
            if (collider.Get<Obj_Collider>() is not { } target)
                continue;
            target.GetIBurn()?.Burn(spreading, BurnShare, BurnTime);
            if (stuns)
                target.GetIStun()?.Stun(StunTime);
        }
    }
}
