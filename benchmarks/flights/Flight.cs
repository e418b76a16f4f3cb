using System.Linq;
using Quorvane.Combat;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Bench;

/// <summary>One run without a window, flown by the automatic player in a game that is started for it.</summary>
sealed class Flight
{
    public const int LongestRun = 108_000;

    public static readonly DateTime FirstDay = new(2025, 1, 1, 12, 0, 0);

    readonly List<Collider> near = [];

    public RunFigures Figures { get; }
    public float Seconds { get; }
    public bool IsWon => Figures.Outcome == "victory";

    /// <summary>Warnings and errors.</summary>
    public List<string> Problems { get; }

    /// <summary>Shares of the ship's health that were lost, by the name of what was nearest at each hit.</summary>
    public Dictionary<string, float> Hurts { get; } = [];

    /// <param name="prepare">Fills the empty store.</param>
    public Flight(RunOptions run, int seed, int frames = LongestRun, DateTime? clock = null, Action? prepare = null)
    {
        string? problem = null;
        var host = new Host(new HostOptions
        {
            Seed = (ulong)seed,
            IgnoreDevices = true,
            ClockStart = clock ?? FirstDay,
            Setup = () =>
            {
                Game.Setup();
                prepare?.Invoke();
                problem = Launch.Begin(run with { Pilot = true });
            },
        });
        if (problem != null)
            throw new ArgumentException(problem);
        Figures = RunFigures.Current;
        while (!Figures.Decided && Time.Frame < frames)
        {
            var before = Figures.Damage;
            host.Frame();
            if (Figures.Damage > before)
                Blame((Figures.Damage - before) / Player_Health.StartHealth);
        }
        Seconds = Time.Frame / 60f;
        Problems = [.. Log.Warnings, .. Log.Errors];
    }

    void Blame(float share)
    {
        var ship = GP_Datas.Instance.player.Position.XY();
        near.Clear();
        Physics.AllInCircle(ship, 1, Layer.Bullet | Layer.Enemy | Layer.Default, near);
        var thing = near.Where(Threats.Includes).MinBy(one => Vector2.Distance(one.Bounds.Centre, ship))?.Object;
        var name = thing != null ? (thing.GetInParents<Enemies.Enemy_Controller>()?.Object ?? thing).Name
            : BeamLine.Lit.Any(beam => beam.isEnemy) ? "beam" : "burst";
        Hurts[name] = Hurts.GetValueOrDefault(name) + share;
    }
}
