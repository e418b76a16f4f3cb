using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>When a tournament runs.</summary>
sealed record Period([property: JsonRequired] DateTime start, [property: JsonRequired] DateTime end) : IShape
{
    public bool IsSound() => Utc(start) <= Utc(end);

    /// <summary>A time without a zone is meant as UTC.</summary>
    public Period InUtc() => new(Utc(start), Utc(end));

    public bool Runs(DateTimeOffset now) => now.UtcDateTime >= start && !HasEnded(now);
    public bool HasEnded(DateTimeOffset now) => now.UtcDateTime > end;

    static DateTime Utc(DateTime time) => time.Kind == DateTimeKind.Local ? time.ToUniversalTime() : DateTime.SpecifyKind(time, DateTimeKind.Utc);
}
