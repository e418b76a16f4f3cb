namespace Quorvane.Enemies;

/// <summary>One line of a layout: at what height, how, where, who.</summary>
public sealed record WaveRecord(Verb Verb, float Height)
{
    /// <summary>The line of the file it comes from; 0 for generated ones.</summary>
    public int Line { get; init; }

    /// <summary>The curve of a path.</summary>
    public BezierPath? Path { get; set; }

    /// <summary>The lines of a formation, one an enemy.</summary>
    public Vector2[][] Lines { get; set; } = [];
    public List<WavePoint> Points { get; init; } = [];

    /// <summary>Pool ids of the road object or of the pick-ups.</summary>
    public List<int> Objects { get; } = [];

    public List<EnemyKind> Enemies { get; init; } = [];

    /// <summary>For each enemy, whether it drops a super power-up.</summary>
    public List<bool> Carries { get; init; } = [];
    public float Every { get; set; } = 0.5f;
    public List<WavePoint> Warnings { get; init; } = [];

    public bool Releases => Verb < Verb.Boost;

    /// <summary>Whether it can be flipped from left to right: what stands on the ground at an angle can't.</summary>
    public bool CanMirror => Verb is not (Verb.Pin or Verb.Ground) || Points.TrueForAll(point => point.Angle == 0);

    public WaveRecord Mirrored() => this with
    {
        Path = Path?.Mirrored,
        Lines = Array.ConvertAll(Lines, line => Array.ConvertAll(line, Flip)),
        Points = Points.ConvertAll(point => new WavePoint(Flip(point.Place), Verb is Verb.Rocket0 or Verb.Rocket3 ? 180 - point.Angle : point.Angle)),
        Warnings = Warnings.ConvertAll(point => new WavePoint(Flip(point.Place), point.Angle)),
    };

    static Vector2 Flip(Vector2 place) => place with { X = -place.X };

    /// <summary>How much of the map goes by until the last enemy is out.</summary>
    public float Duration => Verb is Verb.Path or Verb.Way or Verb.Train or >= Verb.Rocket0 and <= Verb.Rocket3 ? 1.4f * Enemies.Count * Every : 0;
}
