using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;

namespace Quorvane.Server;

/// <summary>
/// Closes a connection from which nothing comes.
/// SignalR does that only once a client has pinged, so one that never does could stay for ever.
/// </summary>
sealed class SilenceWatch(IDuplexPipe transport, Timer timer) : PipeReader, IDuplexPipe
{
    public PipeReader Input => this;
    public PipeWriter Output => transport.Output;

    public static ConnectionDelegate Around(ConnectionDelegate next) => async connection =>
    {
        var transport = connection.Transport;
        await using var timer = new Timer(_ => transport.Input.CancelPendingRead());
        connection.Transport = new SilenceWatch(transport, timer);
        await next(connection);
    };

    public override ValueTask<ReadResult> ReadAsync(CancellationToken cancel = default)
    {
        timer.Change(Addresses.Silence, Timeout.InfiniteTimeSpan);
        return transport.Input.ReadAsync(cancel);
    }

    public override bool TryRead(out ReadResult result) => transport.Input.TryRead(out result);
    public override void AdvanceTo(SequencePosition consumed) => transport.Input.AdvanceTo(consumed);
    public override void AdvanceTo(SequencePosition consumed, SequencePosition examined) => transport.Input.AdvanceTo(consumed, examined);
    public override void CancelPendingRead() => transport.Input.CancelPendingRead();
    public override void Complete(Exception? exception = null) => transport.Input.Complete(exception);
}
