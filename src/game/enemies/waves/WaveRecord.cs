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
    public List<WavePoint> Points { get; } = [];

    /// <summary>Pool ids of the road object or of the pick-ups.</summary>
    public List<int> Objects { get; } = [];

    public List<EnemyKind> Enemies { get; init; } = [];

    /// <summary>For each enemy, whether it drops a super power-up.</summary>
    public List<bool> Carries { get; init; } = [];
    public float Every { get; set; } = 0.5f;
    public List<WavePoint> Warnings { get; } = [];

    public bool Releases => Verb < Verb.Boost;

    /// <summary>How much of the map goes by until the last enemy is out.</summary>
    public float Duration => Verb is Verb.Path or Verb.Way or Verb.Train or >= Verb.Rocket0 and <= Verb.Rocket3 ? 1.4f * Enemies.Count * Every : 0;
}
