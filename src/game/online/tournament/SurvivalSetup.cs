namespace Quorvane.Online;

/// <summary>The period of a tournament, in UTC.</summary>
public sealed class SurvivalSetup
{
    public required DateTime start { get; init => field = InUtc(value); }
    public required DateTime end { get; init => field = InUtc(value); }

    // The JSON reader gives a time with an offset as local time, and one without any as it stands.
    static DateTime InUtc(DateTime time) => time.Kind == DateTimeKind.Local ? time.ToUniversalTime() : DateTime.SpecifyKind(time, DateTimeKind.Utc);
}
