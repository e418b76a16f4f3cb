namespace Quorvane.Service;

/// <summary>One request on its way through the rights and a shelf, with what was looked up for it.</summary>
sealed record Call(Session Session, Verb Verb, TreePath Path)
{
    public Account? Caller { get; } = Session.Caller;
    public string? Value { get; init; }
    public string? Property { get; init; }
    public int Count { get; init; }

    public DateTimeOffset Now { get; init; }
    public Transaction Db { get; init; } = null!;

    /// <summary>The room that the path is or lies in, locked if the call writes.</summary>
    public Room? Room { get; init; }
    public bool PeriodRuns { get; init; }

    public string CallerId => Caller?.id ?? "";
    public bool IsAdministrator => CallerId == Account.AdministratorId;
    public bool Writes => Verb is Verb.Set or Verb.Delete or Verb.Watch;
}
