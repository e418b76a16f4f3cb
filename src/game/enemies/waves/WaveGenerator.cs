using System.Linq;

namespace Quorvane.Enemies;

/// <summary>
/// Makes up a layout from the beats of the library: one after the other without a gap, every third a great one, and under them
/// things on the ground. The same number always gives the same layout.
/// </summary>
public sealed class WaveGenerator
{
    const float FirstHeight = WaveRules.Lowest, Shortest = 42, Longest = 52, LeadIn = 15, GateShare = 0.6f;

    // Base hit points that may come within a minute, which is a window of that height.
    const float BasePoints = 500_000, PointsPerLevel = 6_000, Window = 84, FirstShare = 0.3f;
    const float UsualHaste = 2.2f;
    const int Memory = 7, Tries = 24, GreatEvery = 3, ChallengeLevel = 12, Rescue = 1;

    // From the last record of a beat to the next one; after a great beat comes a courier first.
    const float Step = 3.5f;

    // What stands on the ground must have gone by when the last flyer has.
    const float GroundStep = 10, GroundTime = 16;

    // Bullets that look different must stay few while they share the picture.
    const int MostShapes = 3;

    // Kinds that can stand in for each other in a beat, so that late layouts look different from early ones.
    // Those with seekers are not among them: a great group of them would leave no way out.
    static readonly string[][] families =
    [
        ["dart", "needle", "wasp", "swift", "ghost"],
        ["scout", "interceptor", "striker", "juggler", "ram"],
        ["gunship", "bomber", "trooper", "sprayer", "dragoon", "minelayer", "guard", "gunboat", "swirler", "bulwark", "knight", "aegis", "weaver"],
        ["corvette", "cruiser", "destroyer", "broadside", "frigate", "siege"],
        ["turret", "sentry", "launcher", "howitzer"],
        ["wreck", "rock", "buoy", "drum", "boulder"],
    ];

    readonly int number, challenge, level;
    readonly RandomStream chance;
    readonly List<WaveBeat> flying, ground;
    readonly Queue<WaveBeat> recent = new();
    readonly Queue<(float Height, float Points)> opposition = new();
    readonly HashSet<string> shapes = [];
    readonly List<WaveRecord> records = [];

    WaveGenerator(int number, int challenge, WaveLibrary library)
    {
        (this.number, this.challenge) = (number, challenge);
        level = challenge < 0 ? WaveLevels.Of(number) : ChallengeLevel;
        chance = new RandomStream((ulong)(number + 1) * 7919 + (ulong)(challenge + 1) * 104729);
        var hasMissions = challenge < 0 && WaveLevels.IsOfCampaign(number);
        var allowed = library.Beats.FindAll(beat => beat.From <= level && !(hasMissions && beat.HasMachines));
        (flying, ground) = (allowed.FindAll(beat => !beat.IsGround), allowed.FindAll(beat => beat.IsGround));
    }

    public static WaveLayout Make(int number, int challenge, WaveLibrary library) => new WaveGenerator(number, challenge, library).Make();

    WaveLayout Make()
    {
        var boss = challenge < 0 ? WaveLevels.BossOf(number) : null;
        var length = boss != null ? LeadIn : chance.Range(Shortest, Longest);
        FillSky(length);
        for (var height = FirstHeight; height < length - GroundTime && ground.Count > 0; height += GroundStep)
            records.AddRange(Place(Draw(ground), height));
        if (boss == null)
            AddExtras(length);
        var end = MathF.Ceiling(records.Max(EndOf));
        if (boss != null)
        {
            records.Add(new WaveRecord(Verb.Boss, end) { Points = [new(Vector2.Zero)], Enemies = [Cast.Find(boss)!], Carries = [false] });
            end += WaveRules.AfterBoss;
        }
        return new WaveLayout(end, end / 2, [.. records.OrderBy(record => record.Height)]);
    }

    void FillSky(float length)
    {
        // Even a library that could not be read leaves something to fly against.
        if (flying.Count == 0)
            records.Add(Alone("scout", FirstHeight));
        for (var (height, beats) = (FirstHeight, 1); flying.Count > 0 && height < length - Step; beats++)
        {
            var great = beats % GreatEvery == 0;
            var chosen = Choose(height, length, great);
            records.AddRange(chosen);
            opposition.Enqueue((height, chosen.Sum(PointsOf)));
            height = chosen.Max(record => record.Height) + Step;
            if (!great || height > length - Step)
                continue;
            records.Add(Alone("courier", height));
            height += Step / 2;
        }
    }

    // A beat that was not seen lately and isn't too much together with those before; else the lightest of those that were tried.
    List<WaveRecord> Choose(float height, float length, bool great)
    {
        while (opposition.Count > 0 && opposition.Peek().Height < height - Window)
            opposition.Dequeue();
        // Heavy machines at the start must leave something for the rest.
        var free = (BasePoints + PointsPerLevel * level) * MathF.Min(1, FirstShare + height / length) - opposition.Sum(beat => beat.Points);
        var tried = new List<List<WaveRecord>>();
        for (var i = 0; i < Tries; i++)
        {
            var beat = Draw(flying);
            var made = Place(beat, height);
            tried.Add(made);
            if (beat.IsGreat != great || recent.Contains(beat) || made.Sum(PointsOf) > free || CountShapes(made) > MostShapes)
                continue;
            recent.Enqueue(beat);
            if (recent.Count > Memory)
                recent.Dequeue();
            return made;
        }
        return tried.MinBy(made => made.Sum(PointsOf))!;
    }

    WaveRecord Alone(string name, float height)
    {
        var x = chance.Range(-3f, 3f);
        return new WaveRecord(Verb.Way, height) { Lines = [[new(x, 5.5f), new(x, 3.5f), new(x, -12)]], Enemies = [Cast.Find(name)!], Carries = [false] };
    }

    /// <summary>How many kinds of bullets come from these enemies.</summary>
    int CountShapes(List<WaveRecord> beat)
    {
        shapes.Clear();
        foreach (var record in beat)
            foreach (var enemy in record.Enemies)
                foreach (var gun in enemy.Guns)
                    shapes.Add(gun.Preset is "single" or "twin" or "fan3" or "fan5" or "spray" or "opener" ? "pellet" : gun.Preset);
        return shapes.Count;
    }

    // Of two beats the later one comes.
    WaveBeat Draw(List<WaveBeat> beats)
    {
        var (a, b) = (beats[chance.Range(0, beats.Count)], beats[chance.Range(0, beats.Count)]);
        return a.From >= b.From ? a : b;
    }

    List<WaveRecord> Place(WaveBeat beat, float height)
    {
        // One swap a family, so that a group stays a group.
        var swaps = families.Select(Swap).ToArray();
        var flips = chance.Range(0, 2) == 1 && beat.Records.TrueForAll(record => record.CanMirror);
        return beat.Records.ConvertAll(record =>
        {
            var enemies = record.Enemies.ConvertAll(enemy => Replace(enemy, swaps));
            return (flips ? record.Mirrored() : record) with
            {
                Height = height + record.Height,
                Line = 0,
                Enemies = enemies,
                Every = record.Verb == Verb.Path ? MathF.Max(record.Every, enemies.Max(ShortestPause)) : record.Every,
            };
        });
    }

    EnemyKind? Swap(string[] family)
    {
        var known = Known(family);
        if (known.Length == 0 || chance.Range(0, 3) == 0)
            return null;
        // The later ones stand at the end of their family.
        return known[Math.Max(chance.Range(0, known.Length), chance.Range(0, known.Length))];
    }

    EnemyKind[] Known(string[] family) => [.. family.Select(name => Cast.Find(name)!).Where(kind => kind.From <= level)];

    static EnemyKind Replace(EnemyKind enemy, EnemyKind?[] swaps)
    {
        var family = Array.FindIndex(families, names => names.Contains(enemy.Name));
        return family >= 0 && swaps[family] is { } other && (other.Mover & enemy.Mover) != 0 ? other : enemy;
    }

    // Those that follow each other must not fly into each other.
    static float ShortestPause(EnemyKind enemy) => (Assets.Find<Art>(enemy.Art)?.Size.Y ?? 1) * enemy.Scale / (enemy.Speed * UsualHaste);

    static float EndOf(WaveRecord record) => record.Height + record.Duration + 3;

    static float PointsOf(WaveRecord record) =>
        record.Enemies.Sum(enemy => enemy.IsWall || (enemy.IgnoredBy & Ignorer.Missions) != 0 ? 0 : enemy.Health);

    // One or two carriers of super power-ups, some help, a speed boost in one layout of three, and the crates of the rescue.
    void AddExtras(float length)
    {
        var groups = records.FindAll(record => record.Enemies.Count > 0 && record.Verb is Verb.Way or Verb.Path);
        for (var i = chance.Range(1, 3); i > 0 && groups.Count > 0; i--)
        {
            var group = groups[chance.Range(0, groups.Count)];
            records[records.IndexOf(group)] = group with { Carries = new List<bool>(group.Carries) { [^1] = true } };
            groups.Remove(group);
        }
        foreach (var share in new[] { 0.35f, 0.8f })
            records.Add(new WaveRecord(Verb.Drop, length * share) { Points = [new(new(chance.Range(-3f, 3f), 0))], Objects = { 70004, 70006 } });
        if (number % 3 == 1 && challenge < 0)
            records.Add(new WaveRecord(Verb.Boost, length * GateShare) { Points = [new(new(chance.Range(-2.5f, 2.5f), 0))], Objects = { 95001 } });
        if (challenge != Rescue)
            return;
        for (var height = 10f; height < length - GroundTime; height += length / 2.6f)
            records.Add(Alone("crate", height));
    }
}
