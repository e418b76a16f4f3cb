namespace Quorvane.Pilot;

/// <summary>Something that the automatic player sees: a box with round corners, which also makes a ball or a ray, and how it moves.</summary>
/// <param name="Round">How far it reaches beyond its box.</param>
readonly record struct Thing(Vector2 Place, Vector2 Speed, float Round)
{
    /// <summary>Half of its box, before it is turned.</summary>
    public Vector2 Half { get; init; }
    public float Angle { get; init; }

    /// <summary>Degrees a second.</summary>
    public float Spin { get; init; }

    /// <summary>Speed that it gains in a second.</summary>
    public Vector2 Gain { get; init; }

    /// <summary>How bad a touch is; a bullet has 1.</summary>
    public float Harm { get; init; } = 1;

    public float Reach => Round + Math.Max(Half.X, Half.Y);

    public Thing After(float time) => this with { Place = Place + (Speed + Gain * time / 2) * time, Speed = Speed + Gain * time, Angle = Angle + Spin * time };

    /// <summary>From its outline; below 0 inside, the more so the deeper.</summary>
    public float DistanceTo(Vector2 point)
    {
        var way = point - Place;
        if (Half == Vector2.Zero)
            return way.Length() - Round;
        var right = Maths.Right(Angle);
        var beyond = Vector2.Abs(new Vector2(Vector2.Dot(way, right), right.X * way.Y - right.Y * way.X)) - Half;
        return Vector2.Max(beyond, Vector2.Zero).Length() + Math.Min(Math.Max(beyond.X, beyond.Y), 0) - Round;
    }
}
