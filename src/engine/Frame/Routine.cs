namespace Quorvane.Engine;

/// <summary>A handle on a running routine; harmless once it has ended.</summary>
public readonly struct Routine
{
    readonly RoutineRecord? record;
    readonly int life;

    internal Routine(RoutineRecord record)
    {
        this.record = record;
        life = record.Life;
    }

    public bool Running => record != null && record.Life == life && record.Steps != null;

    public void Stop()
    {
        if (Running)
            Routines.Stop(record!);
    }
}
