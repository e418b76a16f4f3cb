namespace Quorvane.Service;

/// <summary>
/// Lets one tournament follow the other. An ended one stays until a day after it was first read as ended,
/// so that its winners can claim their prizes even on a computer that was switched off for weeks.
/// </summary>
static class Calendar
{
    public const string Folder = "Rank/Survival", PeriodPath = Folder + "/Setup";

    static readonly TimeSpan length = TimeSpan.FromDays(7), afterEnd = TimeSpan.FromDays(1);

    // A client's idea of our clock is good to a second or so, and it should find a new period running.
    static readonly TimeSpan headStart = TimeSpan.FromSeconds(3);

    enum Due { Nothing, NoteTheEnd, ForgetTheEnd, NewPeriod, EarlierPeriod }

    /// <summary>Comes before every call on the tournament.</summary>
    /// <param name="hasOperator">Without one, a period that is still to come was made by a clock that was wrong, and begins now.</param>
    public static async Task Keep(IStore store, DateTimeOffset now, bool isRead, bool hasOperator)
    {
        if (await store.Read(WhatIsDue) == Due.Nothing)
            return;
        await store.Write(async db =>
        {
            await db.Lock(SharedLock.Calendar);
            var due = await WhatIsDue(db);
            if (due is Due.NoteTheEnd or Due.ForgetTheEnd)
                await db.NotePeriodEnd(due == Due.NoteTheEnd ? now : null);
            if (due == Due.NewPeriod)
                await db.RemoveEntries();
            if (due is Due.NewPeriod or Due.EarlierPeriod)
            {
                var start = DateTimeOffset.FromUnixTimeSeconds((now - headStart).ToUnixTimeSeconds()).UtcDateTime;
                await db.PutPeriod(new Period(start, start + length));
            }
            return due;
        });

        async Task<Due> WhatIsDue(Transaction db)
        {
            var (period, readAsEnded) = await db.Period();
            if (period == null || now - readAsEnded >= afterEnd)
                return Due.NewPeriod;
            if (!hasOperator && now.UtcDateTime < period.start)
                return Due.EarlierPeriod;
            if (isRead && !(readAsEnded <= now) && period.HasEnded(now))
                return Due.NoteTheEnd;
            return readAsEnded > now ? Due.ForgetTheEnd : Due.Nothing;
        }
    }
}
