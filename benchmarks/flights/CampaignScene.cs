using System.Diagnostics;
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Data;

namespace Quorvane.Bench;

/// <summary>
/// Flies every stage and mode several times and holds the figures against what the game aims for; a line that misses a mark ends with it.
/// "own", "everything" and "modes" choose among the trials, "stages=10-19,25" among the stages; "runs=N" and "seed=N" (the first)
/// among the flights; "jobs=N" shares the work out to so many processes; "when" shows where in a run the sky is thin.
/// </summary>
static class CampaignScene
{
    const int FirstToHurt = 20, EndlessFrames = 15 * 60 * 60;

    /// <param name="Wins">The share of the runs that must be won.</param>
    /// <param name="Hurts">Whether most runs must cost the ship something.</param>
    sealed record Trial(string Kind, string Name, RunOptions Run, float Wins, float Quiet = float.MaxValue, float Thin = 1, bool Hurts = false)
    {
        public int Frames { get; init; } = Flight.LongestRun;

        /// <summary>Long ones are flown less often.</summary>
        public int MostRuns { get; init; } = int.MaxValue;
    }

    public static bool Measure(Wishes wishes)
    {
        var jobs = wishes.Number("jobs", 1);
        if (jobs > 1 && wishes.Text("job") == null)
            return ShareOut(wishes, jobs);
        var all = Trials(wishes).ToList();
        var chosen = all.Exists(trial => wishes.Has(trial.Kind)) ? all.FindAll(trial => wishes.Has(trial.Kind)) : all;
        return chosen.Where((_, index) => index % jobs == wishes.Number("job", 0)).Count(trial => !Fly(trial, wishes)) == 0;
    }

    static IEnumerable<Trial> Trials(Wishes wishes)
    {
        var stages = wishes.Numbers("stages", Stage_Datas.MAX_STAGE_INDEX + 1).ToList();
        foreach (var stage in stages)
            yield return new("own", $"stage{stage}", new() { Stage = stage, Preset = $"stage{stage}" }, 0.4f, 4, 0.2f, stage >= FirstToHurt);
        var strongest = new RunOptions { Preset = "everything" };
        foreach (var stage in stages)
            yield return new("everything", $"everything{stage}", strongest with { Stage = stage }, 0.7f);
        foreach (var boss in wishes.Numbers("bosses", Board_SelectBoss.Bosses))
            yield return new("modes", $"bossFight{boss}", strongest with { Boss = boss }, 0.3f, 6);
        for (var challenge = 0; challenge < Board_Challange.NumberChallanges; challenge++)
            yield return new("modes", $"challenge{challenge}", strongest with { Challenge = challenge }, 0, 6);
        yield return new("modes", "survival", strongest with { Survival = true }, 0, 6) { Frames = EndlessFrames, MostRuns = 3 };
        yield return new("modes", "versus", strongest with { Versus = 2 }, 0, 6) { MostRuns = 3 };
    }

    static bool Fly(Trial trial, Wishes wishes)
    {
        var seeds = Enumerable.Range(wishes.Number("seed", 1), Math.Min(wishes.Number("runs", 10), trial.MostRuns));
        var flights = seeds.Select(seed => new Flight(trial.Run, seed, trial.Frames)).ToList();
        var (won, hurt) = (flights.Count(one => one.IsWon), flights.Count(one => one.Figures.DamageTaken > 0));
        var (quiet, thin) = (flights.Max(one => one.Figures.QuietSeconds), flights.Max(one => one.Figures.ThinShare));
        var hurts = flights.SelectMany(one => one.Hurts).GroupBy(one => one.Key, one => one.Value / flights.Count)
            .Select(kind => (Name: kind.Key, Share: kind.Sum())).OrderByDescending(kind => kind.Share).ToList();
        (string Mark, bool IsMissed)[] marks =
        [
            ("wins", won < trial.Wins * flights.Count - 0.001f), ("quiet", quiet > trial.Quiet), ("thin", thin > trial.Thin),
            ("hurt", trial.Hurts && hurt * 2 <= flights.Count),
            .. flights.SelectMany(one => one.Problems).Take(1).Select(problem => (problem, true)),
        ];
        var missed = marks.Where(one => one.IsMissed).Select(one => one.Mark).ToList();
        Console.WriteLine($"{trial.Name + ":",-14}won {won,2}/{flights.Count}  hurt {hurt,2}  quiet {quiet,4:0.0}  thin {thin:0.00}  "
            + $"{flights.Average(one => one.Seconds),3:0} s  killed {flights.Average(one => one.Killed),4:0%}  lost {hurts.Sum(kind => kind.Share),4:0%}"
            + $" ({string.Join(", ", hurts.Take(3).Select(kind => $"{kind.Name} {kind.Share:0%}"))})"
            + (wishes.Has("when") ? Timeline(flights) : "")
            + (missed.Count > 0 ? "  MISSES " + string.Join(", ", missed) : ""));
        return missed.Count == 0;
    }

    /// <summary>For every few seconds of play one digit: the tenths of them with a thin sky.</summary>
    static string Timeline(List<Flight> flights) => "  " + string.Concat(
        Enumerable.Range(0, (int)flights.Max(one => one.Figures.PlaySeconds) / Flight.Stretch + 1)
            .Select(stretch => Math.Min(9, (int)MathF.Round(10 * flights.Average(one => one.Thin[stretch]) / Flight.Stretch))));

    // The game is one to a process. Each job takes every so-manieth trial, so their lines in turn are in order.
    static bool ShareOut(Wishes wishes, int jobs)
    {
        var workers = Enumerable.Range(0, jobs).Select(job => Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, [typeof(CampaignScene).Assembly.Location, "campaign", .. wishes.Words, $"job={job}"])
            {
                RedirectStandardOutput = true,
            })!).ToList();
        for (var turn = 0; workers[turn % jobs].StandardOutput.ReadLine() is { } line; turn++)
            Console.WriteLine(line);
        workers.ForEach(worker => worker.WaitForExit());
        return workers.TrueForAll(worker => worker.ExitCode == 0);
    }
}
