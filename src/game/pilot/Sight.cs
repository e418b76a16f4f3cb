using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Pilot;

/// <summary>What the automatic player sees of a battle. It sees everything a quarter of a second late, as people do.</summary>
sealed class Sight
{
    public const int Delay = 15;
    const int Every = 3, Pictures = Delay / Every + 1;
    const int FlamesEvery = 10;

    /// <summary>Room for a full screen, so that no list grows in a battle.</summary>
    const int Crowd = 512;
    const float Rate = 60f / Every, Fastest = 40, MostGain = 30, BeamReach = 0.35f, LaneReach = 0.4f, LaneLength = 22, FlameReach = 0.7f;

    /// <summary>Flying into a machine, a blade or a ray is worse than into a bullet.</summary>
    const float Heavy = 3;

    sealed class Picture
    {
        public readonly List<Thing> Dangers = new(Crowd), Targets = new(Crowd), Loot = new(Crowd), Supplies = [];
        public Vector2 Ship, Finger;
        public float Health;
        public int Aimers;
    }

    static readonly Vector2 field = new(11.4f, 20);

    readonly Picture[] pictures = new Picture[Pictures];
    readonly List<Collider> found = new(Crowd);
    readonly List<FlameParticles> flames = [];
    Dictionary<Component, Thing> before = new(Crowd), now = new(Crowd);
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

    /// <summary>How many shots take aim at the ship. Their lines follow wherever it goes, so they are nothing to dodge.</summary>
    public int Aimers => Seen.Aimers;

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
        flames.Clear();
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

        SeeColliders(picture);
        SeeEnemies(picture);
        SeeLights(picture);
        (before, now) = (now, before);
    }

    void SeeColliders(Picture picture)
    {
        found.Clear();
        Physics.AllInBox(Vector2.Zero, field, 0, Layer.Bullet | Layer.Enemy | Layer.Item | Layer.Default, found);
        foreach (var one in found)
        {
            var (layer, tag) = (one.Object.Layer, one.Object.Tag);
            if (layer != Layer.Item && !Threats.Includes(one))
                continue;
            var thing = Follow(one, Outline(one), speedsUp: layer == Layer.Bullet);
            if (layer == Layer.Item)
                picture.Loot.Add(thing);
            else if (layer != Layer.Enemy)
                picture.Dangers.Add(thing with { Harm = layer == Layer.Bullet ? 1 : Heavy });
            else
            {
                if (tag != Tag.Shield)
                    picture.Targets.Add(thing);
                // Mines and jellies burst near the ship. Over guns on the ground, walls and hulls one can fly, though nobody likes to.
                picture.Dangers.Add(one.Get<ShipHunter>() is Mine or Jellyfish ? thing with { Half = default, Round = one.Get<ShipHunter>()!.radius * 0.7f }
                    : thing with { Harm = tag == Tag.Enemy ? Heavy : 0.5f });
            }
        }
    }

    /// <summary>Supplies, and the lanes that rockets mark before they dive.</summary>
    void SeeEnemies(Picture picture)
    {
        foreach (var one in GP_Datas.Instance.listActiveEnemies)
        {
            if (!Exists(one))
                continue;
            if (one.Get<Supply_Controller>() is { } supply && MathF.Abs(one.Position.Y) < field.Y / 2)
                picture.Supplies.Add(new Thing(one.Position.XY(), Vector2.Zero, supply.radius));
            else if (one.Get<Enemy_Rocket>() is { typeRocket: not TypeRocket.AttackAfterCheck, Mark: { } mark })
                picture.Dangers.Add(Ray(mark.Position.XY(), mark.Position.XY() - Maths.Up(mark.Angle) * LaneLength, LaneReach));
        }
    }

    /// <summary>Beams, the lines that warn of them, and flames.</summary>
    void SeeLights(Picture picture)
    {
        picture.Aimers = 0;
        foreach (var beam in BeamLine.Lit)
            if (beam.Object.Parent?.Get<LockOn>() != null)
                picture.Aimers++;
            else if (beam.isEnemy)
                picture.Dangers.Add(Follow(beam, Ray(beam.From, beam.To, Math.Max(BeamReach, beam.Width / 2)) with { Harm = Heavy }));
        if (taken % FlamesEvery == 1)
        {
            flames.Clear();
            Scenes.All(flames);
        }
        foreach (var flame in flames)
            if (Exists(flame) && flame.Get<Particles>() is { Hits: Layer.Player, IsPlaying: true } jet)
            {
                var nozzle = flame.Position.XY();
                picture.Dangers.Add(Follow(flame, Ray(nozzle, nozzle + Maths.Up(flame.Angle) * jet.Speed.Y * jet.Life.Y, FlameReach) with { Harm = Heavy }));
            }
    }

    static Thing Ray(Vector2 from, Vector2 to, float reach) =>
        new((from + to) / 2, Vector2.Zero, reach) { Half = new Vector2(Vector2.Distance(from, to) / 2, 0), Angle = Maths.AngleOf(to - from) };

    static Thing Outline(Collider one) => one is BoxCollider box
        ? new Thing(one.Bounds.Centre, Vector2.Zero, 0) { Half = Vector2.Abs(box.Size * one.Object.WorldScale) / 2, Angle = one.Angle }
        : new Thing(one.Bounds.Centre, Vector2.Zero, one.Bounds.Size.X / 2);

    /// <summary>Adds how it has moved since the last picture.</summary>
    Thing Follow(Component what, Thing thing, bool speedsUp = false)
    {
        // A copy from the pool that was somewhere else a moment ago is another thing, and so is a ray that grows.
        if (before.TryGetValue(what, out var last) && (thing.Place - last.Place) * Rate is var speed && speed.Length() < Fastest)
        {
            var gain = speedsUp && last.Speed != Vector2.Zero ? Math.Clamp((speed.Length() - last.Speed.Length()) * Rate, 0, MostGain) : 0;
            thing = thing with
            {
                Speed = Math.Abs(thing.Half.X - last.Half.X) < 1 ? speed : Vector2.Zero,
                Gain = gain > 1 ? Vector2.Normalize(speed) * gain : Vector2.Zero,
                Spin = Maths.Turn(last.Angle, thing.Angle) * Rate,
            };
        }
        return now[what] = thing;
    }
}
