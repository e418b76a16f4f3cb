using System.Linq;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>
/// Makes up a layout from the beats of the library: groups that grow into a great one, then a breath with something to win,
/// and again. The same number always gives the same layout.
/// </summary>
public sealed class WaveGenerator
{
    const float FirstHeight = 4, AfterBoss = 70, BossLength = 15, GateShare = 0.6f;

    // Base hit points that may come within a minute, which is a window of that height.
    const float BasePoints = 250_000, PointsPerLevel = 10_000, Window = 84;
    const float UsualHaste = 1.7f, FirstShare = 0.3f;
    const float ShortestStage = 70, ShortestFight = 40;
    const int Memory = 7, Tries = 24, MostEnemies = 60, NewFor = 5, ChallengeLevel = 12, Rescue = 1;

    // Every third beat is a great one; the last of a layout too.
    const int GreatEvery = 3;
    const float Finale = 14;
    const float LeastStep = 2.5f, MostStep = 9, BreathAfter = 5;

    // Targets beyond those that missions count.
    const int MostSpare = 14;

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
    readonly List<WaveBeat> allowed, newest;
    readonly Queue<WaveBeat> recent = new();
    readonly Queue<(float Height, float Points)> opposition = new();
    readonly HashSet<string> shapes = [];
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
            _ when IsShort => chance.Range(44f, 58f),
            _ => chance.Range(72f, 80f),
        };
        var end = Fill(length);
        // In the last stage this one lies on top of 53, whose boss must come before spawning ends.
        if (number == 56)
            records.Add(new WaveRecord(Verb.Way, 58) { Lines = [[new(-2, 4), new(-2, -12)], [new(2, 4), new(2, -12)]], Enemies = [Cast.Find("scout")!, Cast.Find("scout")!], Carries = [false, false] });
        if (whole)
            AddExtras(length);
        // Nobody likes to fly on through an empty picture.
        if (boss == null)
            return Finish(number == 56 ? length : MathF.Max(IsShort ? ShortestFight : ShortestStage, records.Max(EndOf)));

        var height = number switch { 53 => 110, 193 or 194 => 75, _ => MathF.Min(BossLength, end) };
        records.Add(new WaveRecord(Verb.Boss, height) { Points = [new(Vector2.Zero)], Enemies = [Cast.Find(boss)!], Carries = [false] });
        return Finish(number == 53 ? MathF.Max(length, end) : height + AfterBoss);
    }

    bool IsShort => challenge < 0 && WaveLevels.IsShort(number);

    WaveLayout Finish(float length)
    {
        records.Sort((a, b) => a.Height.CompareTo(b.Height));
        return new WaveLayout(MathF.Ceiling(length), MathF.Ceiling(length) / 2, records);
    }

    /// <summary>Puts beat after beat until the length is used up; returns the height from which on nothing more comes.</summary>
    float Fill(float length)
    {
        var (height, end, beats) = (FirstHeight, 0f, 0);
        while (allowed.Count > 0 && height < length - 5 && Counted(records) < MostEnemies)
        {
            var great = beats % GreatEvery == GreatEvery - 1 || height > length - Finale;
            if ((Choose(height, length, great) ?? Choose(height, length, !great)) is not { } chosen)
            {
                height += LeastStep;
                continue;
            }
            beats++;
            records.AddRange(chosen);
            opposition.Enqueue((height, chosen.Sum(PointsOf)));
            end = MathF.Max(end, EndOf(chosen));
            // The enemies that a layout may have are spread over its whole length.
            var step = Math.Clamp(Counted(chosen) * length / MostEnemies, LeastStep, MostStep);
            var next = MathF.Max(height + step, chosen.Max(record => record.Height) + LeastStep);
            if (next - height > BreathAfter)
                end = MathF.Max(end, AddBreath(height + BreathAfter, great, length));
            height = next;
        }
        return end;
    }

    // A beat that was not seen lately, fits into what is left, and isn't too much together with those before.
    List<WaveRecord>? Choose(float height, float length, bool great)
    {
        while (opposition.Count > 0 && opposition.Peek().Height < height - Window)
            opposition.Dequeue();
        // Heavy machines at the start must leave something for the rest.
        var free = (BasePoints + PointsPerLevel * level) * MathF.Min(1, FirstShare + height / length) - opposition.Sum(beat => beat.Points);
        var left = MostEnemies - Counted(records);
        for (var i = 0; i < Tries; i++)
        {
            var beat = Draw();
            if (beat.IsGreat != great || recent.Contains(beat) && allowed.Count > Memory * 2)
                continue;
            var made = Place(beat, height);
            if (EndOf(made) > length || made.Sum(PointsOf) > free || Counted(made) > left || CountShapes(made) > MostShapes)
                continue;
            recent.Enqueue(beat);
            if (recent.Count > Memory)
                recent.Dequeue();
            return made;
        }
        return null;
    }

    /// <summary>Something to shoot at that doesn't shoot, and after a great beat a courier with gifts.</summary>
    float AddBreath(float height, bool gifts, float length)
    {
        if (height + LeastStep > length || level < Cast.Find("rock")!.From || records.Sum(record => record.Enemies.Count) - Counted(records) >= MostSpare)
            return 0;
        var debris = Known(families[^1]);
        var side = chance.Range(0, 2) * 2 - 1;
        var pins = new WaveRecord(Verb.Pin, height) { Points = [new(new(side * chance.Range(1.5f, 4f), 0)), new(new(-side * chance.Range(1.5f, 4f), chance.Range(0.5f, 2.5f)))] };
        foreach (var _ in pins.Points)
            pins.Enemies.Add(debris[chance.Range(0, debris.Length)]);
        pins.Carries.AddRange([false, false]);
        records.Add(pins);
        if (!gifts)
            return height;
        var x = chance.Range(-3f, 3f);
        var courier = new WaveRecord(Verb.Way, height) { Lines = [[new(x, 5.5f), new(x, 3.5f), new(x, -12)]], Enemies = [Cast.Find("courier")!], Carries = [false] };
        if (EndOf(courier) > length)
            return height;
        records.Add(courier);
        return EndOf(courier);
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

    static float EndOf(List<WaveRecord> beat) => beat.Max(EndOf);
    static float EndOf(WaveRecord record) => record.Height + record.Duration + 3;
    static int Counted(List<WaveRecord> beat) => beat.Sum(record => record.Enemies.Count(enemy => !Stage_Get_Datas.listIgroneEnemies.Contains(enemy.Id)));

    static float PointsOf(WaveRecord record) =>
        record.Enemies.Sum(enemy => enemy.IsWall || Stage_Get_Datas.listIgroneEnemies.Contains(enemy.Id) ? 0 : Enemy_Get_Datas.GetStartHealthPoint(enemy.Id));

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
