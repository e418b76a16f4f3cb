using System.Linq;
using Quorvane.Combat;
using Quorvane.Enemies;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Bench;

/// <summary>One run without a window, flown by the automatic player in a game that is started for it.</summary>
sealed class Flight
{
    public const int LongestRun = 108_000, Stretch = 5;

    const float Reach = 1.1f;

    public static readonly DateTime FirstDay = new(2025, 1, 1, 12, 0, 0);

    readonly List<Collider> near = [];

    public RunFigures Figures { get; }
    public float Seconds { get; }
    public bool IsWon => Figures.Outcome == "victory";

    /// <summary>The share of the stage's enemies that were shot down, as missions count it.</summary>
    public float Killed { get; }

    /// <summary>Warnings and errors.</summary>
    public List<string> Problems { get; }

    /// <summary>Shares of the ship's health that were lost, by the name of what was nearest at each hit.</summary>
    public Dictionary<string, float> Hurts { get; } = [];

    /// <summary>The seconds of thin sky within each stretch of the play.</summary>
    public float[] Thin { get; } = new float[LongestRun / 60 / Stretch + 1];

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
            // What hits is gone afterwards.
            var (before, thin, nearest) = (Figures.Damage, Figures.ThinSeconds, FindNearest());
            host.Frame();
            Thin[Math.Min((int)Figures.PlaySeconds / Stretch, Thin.Length - 1)] += Figures.ThinSeconds - thin;
            if (Figures.Damage > before)
                Blame(nearest, (Figures.Damage - before) / Player_Health.StartHealth);
        }
        Seconds = Time.Frame / 60f;
        Killed = GP_Datas.killCount / (float)Math.Max(GP_Datas.Instance.countEnemies, 1);
        Problems = [.. Log.Warnings, .. Log.Errors];
    }

    Collider? FindNearest()
    {
        if (GP_States.gameState != GameState.Playing)
            return null;
        var ship = GP_Datas.Instance.player.Position.XY();
        near.Clear();
        Physics.AllInCircle(ship, Reach, Layer.Bullet | Layer.Enemy | Layer.Default, near);
        return near.Count == 0 ? null : near.Where(Threats.Includes).MinBy(one => Vector2.Distance(one.Bounds.Centre, ship));
    }

    void Blame(Collider? nearest, float share)
    {
        var name = Exists(nearest) ? (nearest!.GetInParents<Enemy_Controller>()?.Object ?? nearest.Object).Name
            : BeamLine.Lit.Any(beam => beam.isEnemy) ? "beam" : "other";
        Hurts[name] = Hurts.GetValueOrDefault(name) + share;
    }
}
