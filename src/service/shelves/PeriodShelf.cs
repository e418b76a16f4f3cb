namespace Quorvane.Service;

/// <summary>The tournament's period. Setting one keeps the list; after deleting it, a new tournament begins.</summary>
sealed class PeriodShelf() : Shelf(Calendar.PeriodPath, hasMany: false)
{
    protected override async Task<string?> Read(Call call, string key) => (await call.Db.Period()).Period is { } period ? Shapes.Write(period) : null;
    protected override Task Write(Call call, string key, string? json) => call.Db.PutPeriod(Shapes.Check<Period>(json).InUtc());
    protected override Task Remove(Call call, string key) => call.Db.RemovePeriod();
}
