using System.Linq;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>Makes up a layout from the beats of the library. The same number always gives the same layout.</summary>
public sealed class WaveGenerator
{
    const float FirstHeight = 4, AfterBoss = 70, BossLength = 15, GateShare = 0.6f;

    // Base hit points that may come within a minute, which is a window of that height.
    const float BasePoints = 250_000, PointsPerLevel = 10_000, Window = 84;
    const float UsualHaste = 1.7f;
    const int Memory = 7, Tries = 24, MostEnemies = 60, NewFor = 5, ChallengeLevel = 12, Rescue = 1;

    // Kinds that can stand in for each other in a beat, so that late layouts look different from early ones.
    static readonly string[][] families =
    [
        ["dart", "needle", "wasp", "swift", "ghost"],
        ["scout", "interceptor", "striker", "juggler", "ram", "hornet"],
        ["gunship", "bomber", "trooper", "sprayer", "dragoon", "minelayer", "guard", "gunboat", "swirler", "bulwark", "knight", "aegis", "weaver"],
        ["corvette", "cruiser", "destroyer", "broadside", "frigate", "siege"],
        ["turret", "sentry", "launcher", "battery", "howitzer"],
        ["wreck", "rock", "buoy", "drum", "boulder"],
    ];

    readonly int number, challenge, level;
    readonly RandomStream chance;
    readonly List<WaveBeat> allowed, newest;
    readonly Queue<WaveBeat> recent = new();
    readonly Queue<(float Height, float Points)> opposition = new();
    readonly List<WaveRecord> records = [];

    WaveGenerator(int number, int challenge, WaveLibrary library)
    {
        (this.number, this.challenge) = (number, challenge);
        level = challenge < 0 ? WaveLevels.Of(number) : ChallengeLevel;
        chance = new RandomStream((ulong)(number + 1) * 7919 + (ulong)(challenge + 1) * 104729);
        allowed = library.Beats.FindAll(beat => beat.From <= level);
        newest = allowed.FindAll(beat => beat.From > level - NewFor);
    }

    public static WaveLayout Make(int number, int challenge, WaveLibrary library) => new WaveGenerator(number, challenge, library).Make();

    WaveLayout Make()
    {
        var boss = challenge < 0 ? WaveLevels.BossOf(number) : null;
        if (allowed.Count == 0)
            records.Add(new WaveRecord(Verb.Train, FirstHeight) { Points = [new(new(0, 4)), new(new(0, -12))], Enemies = [Cast.Find("scout")!], Carries = [false] });

        // A boss stands behind a few beats, in three cases behind a whole stage.
        var whole = boss == null || number is 53 or 193 or 194;
        var length = number switch
        {
            53 => 55,
            56 => 70,
            193 or 194 => 72,
            _ when !whole => 9,
            _ when WaveLevels.IsShort(number) && challenge < 0 => chance.Range(44f, 58f),
            _ => chance.Range(72f, 90f),
        };
        var end = Fill(length);
        // In the last stage this one lies on top of 53, whose boss must come before spawning ends.
        if (number == 56)
            records.Add(new WaveRecord(Verb.Way, 58) { Lines = [[new(-2, 4), new(-2, -12)], [new(2, 4), new(2, -12)]], Enemies = [Cast.Find("scout")!, Cast.Find("scout")!], Carries = [false, false] });
        if (whole)
            AddExtras(length);
        if (boss == null)
            return Finish(MathF.Max(length, end));

        var height = number switch { 53 => 110, 193 or 194 => 75, _ => MathF.Min(BossLength, end) };
        records.Add(new WaveRecord(Verb.Boss, height) { Points = [new(Vector2.Zero)], Enemies = [Cast.Find(boss)!], Carries = [false] });
        return Finish(number == 53 ? MathF.Max(length, end) : height + AfterBoss);
    }

    WaveLayout Finish(float length)
    {
        records.Sort((a, b) => a.Height.CompareTo(b.Height));
        return new WaveLayout(MathF.Ceiling(length), MathF.Ceiling(length) / 2, records);
    }

    /// <summary>Puts beat after beat until the length is used up; returns the height from which on nothing more comes.</summary>
    float Fill(float length)
    {
        var (height, end) = (FirstHeight, 0f);
        while (allowed.Count > 0 && height < length - 8 && records.Sum(record => record.Enemies.Count) < MostEnemies)
        {
            if (Choose(height, length) is not { } chosen)
            {
                height += 3;
                continue;
            }
            records.AddRange(chosen);
            opposition.Enqueue((height, chosen.Sum(PointsOf)));
            end = MathF.Max(end, EndOf(chosen));
            height = chosen.Max(record => record.Height) + chance.Range(3f, 5.5f);
        }
        return end;
    }

    // A beat that was not seen lately, fits into what is left, and isn't too much together with those before.
    List<WaveRecord>? Choose(float height, float length)
    {
        while (opposition.Count > 0 && opposition.Peek().Height < height - Window)
            opposition.Dequeue();
        var free = BasePoints + PointsPerLevel * level - opposition.Sum(beat => beat.Points);
        for (var i = 0; i < Tries; i++)
        {
            var beat = Draw();
            if (recent.Contains(beat) && allowed.Count > Memory * 2)
                continue;
            var made = Place(beat, height);
            if (EndOf(made) > length || made.Sum(PointsOf) > free)
                continue;
            recent.Enqueue(beat);
            if (recent.Count > Memory)
                recent.Dequeue();
            return made;
        }
        return null;
    }

    // A layout opens with something that was not there long ago; after that, of two beats the later one comes.
    WaveBeat Draw()
    {
        if (records.Count == 0 && newest.Count > 0)
            return newest[chance.Range(0, newest.Count)];
        var (a, b) = (allowed[chance.Range(0, allowed.Count)], allowed[chance.Range(0, allowed.Count)]);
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
        var known = family.Select(name => Cast.Find(name)!).Where(kind => kind.From <= level).ToArray();
        var pick = chance.Range(0, known.Length * 2);
        return pick < known.Length ? known[pick] : null;
    }

    static EnemyKind Replace(EnemyKind enemy, EnemyKind?[] swaps)
    {
        var family = Array.FindIndex(families, names => names.Contains(enemy.Name));
        return family >= 0 && swaps[family] is { } other && (other.Mover & enemy.Mover) != 0 ? other : enemy;
    }

    // Those that follow each other must not fly into each other.
    static float ShortestPause(EnemyKind enemy) => (Assets.Find<Art>(enemy.Art)?.Size.Y ?? 1) * enemy.Scale / (enemy.Speed * UsualHaste);

    static float EndOf(List<WaveRecord> beat) => beat.Max(record => record.Height + record.Duration) + 3;
    static float PointsOf(WaveRecord record) => record.Enemies.Sum(enemy => enemy.IsWall ? 0 : Enemy_Get_Datas.GetStartHealthPoint(enemy.Id));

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
        for (var height = 10f; height < length - 20; height += length / 2.6f)
        {
            var x = chance.Range(-3f, 3f);
            records.Add(new WaveRecord(Verb.Way, height) { Lines = [[new(x, 5), new(x, -12)]], Enemies = [Cast.Find("crate")!], Carries = [false] });
        }
    }
}
