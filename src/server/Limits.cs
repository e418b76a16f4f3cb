namespace Quorvane.Server;

/// <summary>How much one connection, and one address, may ask of a server process; 0 lifts a limit.</summary>
public sealed record Limits
{
    public static readonly Limits None =
        new() { CallsPerSecond = 0, ConnectionsPerAddress = 0, NewAccountsPerHour = 0, WrongKeysPerMinute = 0, UnknownCodesPerMinute = 0 };

    public int CallsPerSecond { get; init; } = 50;
    public int ConnectionsPerAddress { get; init; } = 200;
    public int NewAccountsPerHour { get; init; } = 100;
    public int WrongKeysPerMinute { get; init; } = 10;
    public int UnknownCodesPerMinute { get; init; } = 10;
}
