/*
 * Reports the records of a wave layout that break the rules, each as a line and a message. The
 * public Check walks the records in order, passes on what the private Check finds in a record by
 * itself, and adds what depends on the layout's length. The private one takes the fitting movers
 * from MoversOf and measures end points with IsOutside. Both are iterators: nothing is checked
 * until the result is enumerated, and no state is kept between calls.
 */
namespace Quorvane.Enemies;

/// <summary>What every layout must keep to, so that all that it releases also leaves, and the stage comes to its end.</summary>
public static class WaveRules
{
    /// <summary>A boss has made its entrance before the next layout of an endless run begins.</summary>
    public const float AfterBoss = 12;

    /// <summary>A record below this would be in the picture before the start.</summary>
    public const float Lowest = -3;

    /// <summary>
    /// SideEdge and TopEdge are measured from the centre, so the picture reaches from -5.9 to 5.9
    /// across and from -10.1 to 10.1 upwards.
    /// </summary>
    const float Margin = 3, BeyondEnd = 15, SideEdge = 5.9f, TopEdge = 10.1f;

    public static IEnumerable<(int Line, string What)> Check(WaveLayout layout)
    {
        var releases = false;
        foreach (var record in layout.Records)
        {
            releases |= record.Releases;
            foreach (var what in Check(record))
                yield return (record.Line, what);
            // A path at height 20 with 10 enemies, one every 0.5, lasts 1.4 * 10 * 0.5 = 7, so the
            // length must be at least 20 + 7 + 3 = 30.
            var end = record.Height + record.Duration + Margin;
            if (record.Verb is Verb.Pin or Verb.Ground)
            {
                foreach (var point in record.Points)
                    if (record.Height + point.Place.Y > layout.Length + BeyondEnd)
                        yield return (record.Line, $"stands more than {BeyondEnd} beyond the end");
            }
            else if (record.Verb == Verb.Boss)
            {
                if (record.Height + AfterBoss > layout.Length)
                    yield return (record.Line, $"the length must leave {AfterBoss} after a boss");
            }
            else if (end > layout.Length)
                yield return (record.Line, $"the length must be at least {end:0.#} for this record");
        }
        if (!releases)
            yield return (1, "nothing is released");
    }

    static IEnumerable<string> Check(WaveRecord record)
    {
        if (record.Height < Lowest)
            yield return $"the height must be at least {Lowest}";
        if (record.Releases && record.Enemies.Count == 0)
            yield return "no enemy is named";
        if (!record.Releases && record.Enemies.Count > 0)
            yield return "this record releases no enemies";
        if (record.Verb is Verb.Pin or Verb.Ground or Verb.Air && record.Enemies.Count > record.Points.Count)
            yield return $"there are {record.Points.Count} points for {record.Enemies.Count} enemies";
        if (record.Verb == Verb.Way && record.Enemies.Count > record.Lines.Length)
            yield return $"the formation has {record.Lines.Length} lines for {record.Enemies.Count} enemies";
        // Each line needs at least one point, since its last one is read.
        foreach (var line in record.Lines)
            if (!IsOutside(line[^1]))
                yield return "a line of the formation ends in the picture";
        if (record.Verb == Verb.Train && !IsOutside(record.Points[^1].Place))
            yield return "the line ends in the picture";

        EnemyKind? told = null;
        foreach (var enemy in record.Enemies)
        {
            // Skips neighbours of the same kind, so that a run gives one message. A, A, B, A is
            // still checked three times.
            if (enemy == told)
                continue;
            told = enemy;
            var moves = MoversOf(record.Verb);
            // One shared flag is enough. On a path, those that hover must end in the picture and
            // the others outside it, so it is wrong when "ends outside" and "hovers" are equal.
            if ((enemy.Mover & moves) == 0)
                yield return $"{enemy.Name} can't be released by \"{record.Verb.ToString().ToLowerInvariant()}\"";
            else if (record.Path != null && IsOutside(record.Path.End) == ((enemy.Mover & Mover.Hover) != 0))
                yield return IsOutside(record.Path.End)
                    ? $"{enemy.Name} needs a path that ends in the picture" : $"the path of {enemy.Name} ends in the picture";
        }
    }

    /// <summary>
    /// The default serves Rocket3, and also verbs that release nothing but name an enemy by
    /// mistake.
    /// </summary>
    static Mover MoversOf(Verb verb) => verb switch
    {
        Verb.Path => Mover.Path | Mover.Hover,
        Verb.Way or Verb.Train => Mover.Way,
        Verb.Air => Mover.Air,
        Verb.Boss => Mover.Boss,
        Verb.Pin or Verb.Ground => Mover.Pin,
        Verb.Rocket0 => Mover.Rocket0,
        Verb.Rocket1 => Mover.Rocket1,
        Verb.Rocket2 => Mover.Rocket2,
        _ => Mover.Rocket3,
    };

    static bool IsOutside(Vector2 place) => MathF.Abs(place.X) > SideEdge || MathF.Abs(place.Y) > TopEdge;
}
