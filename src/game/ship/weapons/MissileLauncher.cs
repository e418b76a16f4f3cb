using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Sends missiles after targets on the screen. Whatever one of them strikes, it bursts round the target it was sent to.</summary>
public sealed class MissileLauncher
{
    const int MostInFlight = 96;
    const float BurstRange = 2, Life = 999, SearchRange = 30, FirstAngle = 135;
    const int Fan = 90;
    const float ShownFan = 120, ShownSpeed = 5, ShownLife = 1.5f;

    /// <summary>Remembers whom a missile was sent to; used again in turn.</summary>
    sealed class Flight
    {
        public SceneObject? target;
        public required Action<SceneObject, Vector3> onHit;
    }

    readonly Player_Attack weapon;
    readonly Func<float> damage;
    readonly Damager damager = new();
    readonly Flight[] flights = new Flight[MostInFlight];
    readonly List<Collider> struck = [], seen = [];
    int next;

    public MissileLauncher(Player_Attack weapon, Func<float> damage)
    {
        (this.weapon, this.damage) = (weapon, damage);
        for (var i = 0; i < flights.Length; i++)
        {
            Flight flight = null!;
            flights[i] = flight = new Flight { onHit = (_, _) => Burst(flight.target) };
        }
    }

    /// <summary>Fills the list with all on the screen that can be hurt, the nearest to the weapon first.</summary>
    public void FindTargets(List<Collider> into) => Find(weapon.Position.XY(), SearchRange, into);

    public void Launch(int id, Vector3 from, SceneObject? target, float angle, float speed)
    {
        var flight = flights[next];
        next = (next + 1) % flights.Length;
        flight.target = target;
        Shots.Launch(id, from, angle, null, BulletForceType.Ally, target, weapon.targetLayer, speed, weapon.demo ? ShownLife : Life, flight.onHit, null, true);
    }

    /// <summary>A fan that leaves backwards and is shared out over the targets.</summary>
    public void LaunchFan(int id, int count, float speed, bool oneEach = false)
    {
        if (weapon.demo)
        {
            ShowFan(id, count);
            return;
        }
        FindTargets(seen);
        if (seen.Count == 0)
            return;
        if (oneEach)
            count = Math.Min(count, seen.Count);
        for (var i = 0; i < count; i++)
            Launch(id, weapon.Position, seen[i % seen.Count].Object, FirstAngle + Fan * i / count, speed);
    }

    // A preview has no targets and little room: its fan opens ahead, slowly enough to be counted.
    void ShowFan(int id, int count)
    {
        for (var i = 0; i < count; i++)
            Launch(id, weapon.Position + new Vector3(0, 0, 0.1f), null, ShownFan * ((i + 0.5f) / count - 0.5f), ShownSpeed);
    }

    void Burst(SceneObject? target)
    {
        if (!Exists(target))
            return;
        Find(target!.Position.XY(), BurstRange, struck);
        damager.damage = damage();
        foreach (var collider in struck)
            Hits.Hurt(collider.Object, damager);
    }

    void Find(Vector2 centre, float range, List<Collider> into)
    {
        into.Clear();
        Physics.AllInCircle(centre, range, weapon.targetLayer, into);
        var count = 0;
        for (var i = 0; i < into.Count; i++)
        {
            var collider = into[i];
            if (!Field.Holds(collider.Position) || collider.Get<Obj_Collider>()?.GetIDamageable() is not { } target || !Exists(target))
                continue;
            var distance = Vector2.DistanceSquared(centre, collider.Position.XY());
            var at = count++;
            for (; at > 0 && Vector2.DistanceSquared(centre, into[at - 1].Position.XY()) > distance; at--)
                into[at] = into[at - 1];
            into[at] = collider;
        }
        into.RemoveRange(count, into.Count - count);
    }
}
