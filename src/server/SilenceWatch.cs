using System.Buffers;
using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;

namespace Quorvane.Server;

/// <summary>
/// Closes a connection from which no whole message comes.
/// SignalR does that only once a client has pinged, so one that never does could stay for ever.
/// </summary>
sealed class SilenceWatch(IDuplexPipe transport, Timer timer) : PipeReader, IDuplexPipe
{
    ReadOnlySequence<byte> unread;
    bool hasSpoken = true;

    public PipeReader Input => this;
    public PipeWriter Output => transport.Output;

    public static ConnectionDelegate Around(ConnectionDelegate next) => async connection =>
    {
        var transport = connection.Transport;
        await using var timer = new Timer(_ => transport.Input.CancelPendingRead());
        connection.Transport = new SilenceWatch(transport, timer);
        await next(connection);
    };

    public override async ValueTask<ReadResult> ReadAsync(CancellationToken cancel = default)
    {
        if (hasSpoken)
            timer.Change(Addresses.Silence, Timeout.InfiniteTimeSpan);
        var result = await transport.Input.ReadAsync(cancel);
        unread = result.Buffer;
        return result;
    }

    public override bool TryRead(out ReadResult result)
    {
        var hasRead = transport.Input.TryRead(out result);
        unread = result.Buffer;
        return hasRead;
    }

    public override void AdvanceTo(SequencePosition consumed) => AdvanceTo(consumed, consumed);

    // The hub consumes whole messages only, and leaves the beginning of one where it is.
    public override void AdvanceTo(SequencePosition consumed, SequencePosition examined)
    {
        hasSpoken = !unread.Slice(unread.Start, consumed).IsEmpty;
        transport.Input.AdvanceTo(consumed, examined);
    }

    public override void CancelPendingRead() => transport.Input.CancelPendingRead();
    public override void Complete(Exception? exception = null) => transport.Input.Complete(exception);
}
