namespace Quorvane.Engine;

/// <summary>A load with progress for loading covers. The time is fixed: a run must not depend on the disk.</summary>
public sealed class LoadOperation
{
    const int Frames = 30;

    readonly Action? whenDone;
    readonly long started = Time.Frame;

    internal LoadOperation(Action? whenDone) => this.whenDone = whenDone;

    public float Progress => Done ? 1 : Math.Min(0.9f, 0.9f * (Time.Frame - started) / Frames);

    /// <summary>While set, the operation waits at 0.9.</summary>
    public bool Hold;
    public bool Done { get; private set; }

    internal bool Advance()
    {
        if (Done || Hold || Time.Frame - started < Frames)
            return Done;
        Done = true;
        whenDone?.Invoke();
        return true;
    }
}
