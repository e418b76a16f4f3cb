using System.IO;
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Data;
using Quorvane.Pilot;

namespace Quorvane.Bench;

/// <summary>
/// A career from the first lesson to the last boss: each stage is flown until it is won, a few runs a day, with gifts and purchases between them.
/// After a defeat, where the lab waits for stars, it fetches some from an old stage in the hard mode.
/// "seed=N" flies another career; "write" makes it the one that the prepared profiles come from.
/// </summary>
sealed class CareerScene(int seed)
{
    const int RunsADay = 5, MostTries = 20, GiveUp = 25, Hard = 1;

    /// <summary>Beginnings of saved keys that belong to one day or season, or to the machine.</summary>
    static readonly string[] passing =
        ["Quest_", "Daily", "Challange", "BATTLEPASS", "TOTAL_KILLS", "IsSeason", "IsDeviceNew", "IsCollectGiftLogIn", "Language"];

    Dictionary<string, string> profile = [];
    int runs, detours;

    public static bool Measure(Wishes wishes)
    {
        var career = new CareerScene(wishes.Number("seed", 1));
        var arrivals = new List<Dictionary<string, string>>();
        var worst = 0;
        for (var stage = 0; stage <= Stage_Datas.MAX_STAGE_INDEX; stage++)
        {
            arrivals.Add(career.profile.Where(entry => Lasts(entry.Key, entry.Value)).ToDictionary());
            var tries = career.Win(stage);
            worst = Math.Max(worst, tries);
            Console.WriteLine($"stage{stage}Tries: {(tries > GiveUp ? "never" : tries)}    then lab {Tech_Datas.GetTechLabLevel()}, "
                + $"health {Player_Get_Datas.GetStartHp():0}, wing damage {Player_Get_Datas.GetWingCannonDamage(0):0}");
        }
        Console.WriteLine($"careerRuns: {career.runs}");
        Console.WriteLine($"careerDetours: {career.detours}");
        Console.WriteLine($"careerMostTries: {worst}");
        if (wishes.Has("write"))
            File.WriteAllText(Path.Combine("assets", CareerRecord.File), CareerRecord.Write(arrivals));
        return worst <= MostTries;
    }

    /// <summary>The tries that a stage takes.</summary>
    int Win(int stage)
    {
        for (var tries = 1; tries <= GiveUp; tries++)
        {
            if (Fly(stage, 0))
                return tries;
            if (Hangarkeeper.NeedsStars && detours < stage)
                Fly(detours++, Hard);
        }
        // A wall must not hide what lies behind it.
        Stage_Datas.SetStarStageMaster(stage, 0, 1);
        Stage_Datas.StageTarget = Math.Min(stage + 1, ZoneGates.StageOf(Stage_Datas.ZoneUnlocked));
        GoHome();
        return GiveUp + 1;
    }

    bool Fly(int stage, int mode)
    {
        var clock = Flight.FirstDay.AddDays(runs / RunsADay).AddMinutes(runs % RunsADay * 5);
        var flight = new Flight(new RunOptions { Stage = stage, Mode = mode }, seed * 10_000 + runs++, clock: clock, prepare: Restore);
        GoHome();
        return flight.IsWon;
    }

    void GoHome()
    {
        if (Stage_Datas.StageTarget >= Presets.FirstFreeStage)
        {
            Presets.SkipLessons();
            Hangarkeeper.Visit();
        }
        profile = CareerRecord.Take();
    }

    void Restore()
    {
        foreach (var (key, value) in profile)
            CareerRecord.Put(key, value);
    }

    // Moments are saved as texts of one long number. Those of the career would lie in the future of whoever starts from it.
    static bool Lasts(string key, string value) =>
        !passing.Any(start => key.StartsWith(start, StringComparison.Ordinal)) && !(value.StartsWith('"') && long.TryParse(value.Trim('"'), out _));
}
