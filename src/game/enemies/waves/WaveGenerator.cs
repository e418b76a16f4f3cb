using System.Linq;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>Makes up a layout from the beats of the library. The same number always gives the same layout.</summary>
public static class WaveGenerator
{
    const float FirstHeight = 4, AfterBoss = 70, BossLength = 15;
    const float BasePoints = 250_000, PointsPerLevel = 10_000, Window = 84, UsualHaste = 1.7f;
    const int Memory = 7, Tries = 24, MostEnemies = 60;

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

    public static WaveLayout Make(int number, int challenge, WaveLibrary library)
    {
        var chance = new RandomStream((ulong)(number + 1) * 7919 + (ulong)(challenge + 1) * 104729);
        var boss = challenge < 0 ? WaveLevels.BossOf(number) : null;
        var level = challenge < 0 ? WaveLevels.Of(number) : 12;
        var records = new List<WaveRecord>();
        if (library.Beats.Count == 0)
            records.Add(new WaveRecord(Verb.Train, FirstHeight) { Points = { new(new(0, 4)), new(new(0, -12)) }, Enemies = [Cast.Find("scout")!], Carries = [false] });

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
        var end = Fill(records, length, level, challenge, library, chance);
        if (whole)
            AddExtras(records, length, number, challenge, chance);
        if (boss == null)
            return Finish(records, MathF.Max(length, end));

        var height = number switch { 53 => 110, 193 or 194 => 75, _ => Math.Min(BossLength, end) };
        records.Add(new WaveRecord(Verb.Boss, height) { Points = { new(Vector2.Zero) }, Enemies = [Cast.Find(boss)!], Carries = [false] });
        return Finish(records, number == 53 ? MathF.Max(length, end) : height + AfterBoss);
    }

    static WaveLayout Finish(List<WaveRecord> records, float length)
    {
        records.Sort((a, b) => a.Height.CompareTo(b.Height));
        return new WaveLayout(MathF.Ceiling(length), MathF.Ceiling(length) / 2, records);
    }

    // Returns the height from which on nothing more comes.
    static float Fill(List<WaveRecord> records, float length, int level, int challenge, WaveLibrary library, RandomStream chance)
    {
        var allowed = library.Beats.FindAll(beat => beat.From <= level);
        var recent = new Queue<WaveBeat>();
        var points = new Queue<(float Height, float Points)>();
        var (height, end, budget) = (FirstHeight, 0f, BasePoints + PointsPerLevel * level);
        while (allowed.Count > 0 && height < length - 8 && records.Sum(record => record.Enemies.Count) < MostEnemies)
        {
            // Enemies whose way down has begun long ago make room for new ones.
            while (points.Count > 0 && points.Peek().Height < height - Window)
                points.Dequeue();
            var free = budget - points.Sum(point => point.Points);
            List<WaveRecord>? chosen = null;
            WaveBeat beat = null!;
            for (var i = 0; i < Tries && chosen == null; i++)
            {
                // Of two the later one: what is new on a stage is seen more often.
                var (a, b) = (allowed[chance.Range(0, allowed.Count)], allowed[chance.Range(0, allowed.Count)]);
                beat = a.From >= b.From ? a : b;
                if (recent.Contains(beat) && allowed.Count > Memory * 2)
                    continue;
                var made = Place(beat, height, level, chance);
                var last = made.Max(record => record.Height + record.Duration) + 3;
                if (last <= length && made.Sum(PointsOf) <= free)
                    chosen = made;
            }
            if (chosen == null)
            {
                height += 3;
                continue;
            }
            records.AddRange(chosen);
            points.Enqueue((height, chosen.Sum(PointsOf)));
            recent.Enqueue(beat);
            if (recent.Count > Memory)
                recent.Dequeue();
            end = MathF.Max(end, chosen.Max(record => record.Height + record.Duration) + 3);
            height = chosen.Max(record => record.Height) + chance.Range(3f, 5.5f);
        }
        return end;
    }

    static List<WaveRecord> Place(WaveBeat beat, float height, int level, RandomStream chance)
    {
        // One swap a family, so that a group stays a group.
        var swaps = families.Select(family => Swap(family, level, chance)).ToArray();
        var flips = chance.Range(0, 2) == 1 && beat.Records.TrueForAll(record => record.CanMirror);
        return beat.Records.ConvertAll(record =>
        {
            var enemies = record.Enemies.ConvertAll(enemy => Replace(enemy, record, swaps));
            return (flips ? record.Mirrored() : record) with
            {
                Height = height + record.Height,
                Line = 0,
                Enemies = enemies,
                Every = record.Verb == Verb.Path ? MathF.Max(record.Every, enemies.Max(ShortestPause)) : record.Every,
            };
        });
    }

    // Those that follow each other must not fly into each other.
    static float ShortestPause(EnemyKind enemy) => (Assets.Find<Art>(enemy.Art)?.Size.Y ?? 1) * enemy.Scale / (enemy.Speed * UsualHaste);

    static EnemyKind? Swap(string[] family, int level, RandomStream chance)
    {
        var known = family.Select(name => Cast.Find(name)!).Where(kind => kind.From <= level).ToArray();
        var pick = chance.Range(0, known.Length * 2);
        return pick < known.Length ? known[pick] : null;
    }

    static EnemyKind Replace(EnemyKind enemy, WaveRecord record, EnemyKind?[] swaps)
    {
        var family = Array.FindIndex(families, names => names.Contains(enemy.Name));
        return family >= 0 && swaps[family] is { } other && (other.Mover & enemy.Mover) != 0 && record.Verb != Verb.Air ? other : enemy;
    }

    static float PointsOf(WaveRecord record) => record.Enemies.Sum(enemy => enemy.IsWall ? 0 : Enemy_Get_Datas.GetStartHealthPoint(enemy.Id));

    // One or two carriers of super power-ups, a boost in one layout of three, and the crates of the rescue.
    static void AddExtras(List<WaveRecord> records, float length, int number, int challenge, RandomStream chance)
    {
        var groups = records.FindAll(record => record.Enemies.Count > 0 && !record.Carries.Contains(true) && record.Verb is Verb.Way or Verb.Path);
        for (var i = chance.Range(1, 3); i > 0 && groups.Count > 0; i--)
        {
            var group = groups[chance.Range(0, groups.Count)];
            var carries = new List<bool>(group.Carries) { [^1] = true };
            records[records.IndexOf(group)] = group with { Carries = carries };
            groups.Remove(group);
        }
        if (number % 3 == 1 && challenge < 0)
            records.Add(new WaveRecord(Verb.Boost, length * 0.6f) { Points = { new(new(chance.Range(-2.5f, 2.5f), 0)) }, Objects = { 95001 } });
        if (challenge != 1)
            return;
        for (var height = 10f; height < length - 20; height += length / 2.6f)
        {
            var x = chance.Range(-3f, 3f);
            records.Add(new WaveRecord(Verb.Way, height) { Lines = [[new(x, 5), new(x, -12)]], Enemies = [Cast.Find("crate")!], Carries = [false] });
        }
    }
}
