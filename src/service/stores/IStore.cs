namespace Quorvane.Service;

/// <summary>A database. Work that throws leaves nothing behind.</summary>
public interface IStore : IDisposable
{
    /// <summary>Names a room that another process has changed. A hint only: some may never come.</summary>
    event Action<string>? RoomChangedElsewhere;

    internal Task<T> Read<T>(Func<Transaction, Task<T>> work);

    /// <summary>Ends when what the work wrote is durable.</summary>
    internal Task<T> Write<T>(Func<Transaction, Task<T>> work);
}
