using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Pilot;

/// <summary>What the automatic player sees of a battle. It sees everything a quarter of a second late, as people do.</summary>
sealed class Sight
{
    public const int Delay = 15;
    const int Every = 3, Pictures = Delay / Every + 1;
    const float Fastest = 40, BeamReach = 0.5f, WidestHazard = 3;

    /// <summary>Something that moves, how fast, and how far from its middle it reaches.</summary>
    public readonly record struct Thing(Vector2 Place, Vector2 Speed, float Reach);

    sealed class Picture
    {
        public readonly List<Thing> Dangers = [], Targets = [], Loot = [], Supplies = [];
        public Vector2 Ship, Finger;
        public float Health;
    }

    static readonly Vector2 field = new(11.4f, 20);

    readonly Picture[] pictures = new Picture[Pictures];
    readonly List<Collider> found = [];
    readonly Dictionary<BeamLine, (Vector2 From, Vector2 To)> beams = [];
    Dictionary<Collider, Vector2> before = [], now = [];
    long frames;
    int taken;

    public Sight()
    {
        for (var i = 0; i < pictures.Length; i++)
            pictures[i] = new Picture();
    }

    public List<Thing> Dangers => Seen.Dangers;
    public List<Thing> Targets => Seen.Targets;
    public List<Thing> Loot => Seen.Loot;

    /// <summary>What opens for a ship that stays near.</summary>
    public List<Thing> Supplies => Seen.Supplies;
    public float Health => Seen.Health;

    /// <summary>Where the ship must be by now: where it was seen, and as far on as the finger has gone since.</summary>
    public Vector2 ShipNow(Vector2 finger) => Seen.Ship + finger - Seen.Finger;

    /// <summary>Whether it has looked at this battle for long enough to see anything.</summary>
    public bool IsOpen => taken >= Pictures;

    Picture Seen => pictures[taken % Pictures];

    /// <summary>Forgets the battle, which would otherwise stay in memory for as long as the pilot does.</summary>
    public void Close()
    {
        (taken, frames) = (0, 0);
        found.Clear();
        beams.Clear();
        before.Clear();
        now.Clear();
    }

    /// <summary>Takes a new picture, which is seen once it has become old enough.</summary>
    public void Look(SceneObject ship, Vector2 finger)
    {
        if (frames++ % Every != 0)
            return;
        var picture = pictures[taken++ % Pictures];
        picture.Dangers.Clear();
        picture.Targets.Clear();
        picture.Loot.Clear();
        picture.Supplies.Clear();
        (picture.Ship, picture.Finger) = (ship.Position.XY(), finger);
        picture.Health = ship.Get<IHealth>() is { } health ? health.GetCurrentHealth() / health.GetStartHealth() : 1;
        now.Clear();

        found.Clear();
        Physics.AllInBox(Vector2.Zero, field, 0, Layer.Bullet | Layer.Enemy | Layer.Item | Layer.Default, found);
        foreach (var one in found)
        {
            var thing = Measure(one);
            switch (one.Object.Layer)
            {
                case Layer.Item:
                    picture.Loot.Add(thing);
                    break;
                case Layer.Enemy:
                    picture.Targets.Add(thing);
                    picture.Dangers.Add(thing);
                    break;
                case Layer.Default:
                    // Blades, rings and whatever else waits for the ship alone. Of rays it sees the light.
                    if (one.Hears == Layer.Player && thing.Reach < WidestHazard)
                        picture.Dangers.Add(thing);
                    break;
                default:
                    if (one.Get<IBullet>()?.GetBulletForce() == BulletForceType.Enemy)
                        picture.Dangers.Add(thing);
                    break;
            }
        }
        foreach (var one in GP_Datas.Instance.listActiveEnemies)
            if (Exists(one) && one.Get<Supply_Controller>() is { } supply && MathF.Abs(one.Position.Y) < field.Y / 2)
                picture.Supplies.Add(new Thing(one.Position.XY(), Vector2.Zero, supply.radius));
        (before, now) = (now, before);
        foreach (var beam in BeamLine.Lit)
            if (beam.isEnemy)
                picture.Dangers.Add(Measure(beam, picture.Ship));
    }

    /// <summary>The place where a beam comes nearest to the ship, and how that place moves.</summary>
    Thing Measure(BeamLine beam, Vector2 ship)
    {
        var way = beam.To - beam.From;
        var share = Math.Clamp(Vector2.Dot(ship - beam.From, way) / Math.Max(way.LengthSquared(), 0.01f), 0, 1);
        var place = beam.From + way * share;
        var speed = beams.TryGetValue(beam, out var last) ? (place - Vector2.Lerp(last.From, last.To, share)) * (60f / Every) : Vector2.Zero;
        beams[beam] = (beam.From, beam.To);
        return new Thing(place, speed.LengthSquared() < Fastest * Fastest ? speed : Vector2.Zero, BeamReach);
    }

    Thing Measure(Collider one)
    {
        var bounds = one.Bounds;
        var place = bounds.Centre;
        var speed = before.TryGetValue(one, out var last) ? (place - last) * (60f / Every) : Vector2.Zero;
        now[one] = place;

        // A copy from the pool that was somewhere else a moment ago is another thing.
        return new Thing(place, speed.LengthSquared() < Fastest * Fastest ? speed : Vector2.Zero, Math.Max(bounds.Size.X, bounds.Size.Y) / 2);
    }
}
