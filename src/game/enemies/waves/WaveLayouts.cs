using System.Linq;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>All layouts by number: from their files, or made up when there is no sound one.</summary>
public static class WaveLayouts
{
    /// <summary>Stands for the common layouts instead of those of a challenge.</summary>
    public const int Common = -1;

    static readonly Dictionary<(int Number, int Challenge), WaveLayout> all = [];
    static WaveLibrary? library;

    public static WaveLibrary Library => library ??= ReadLibrary();

    /// <summary>The layouts of the folder that the current run plays.</summary>
    public static int CurrentFolder => GameMode.playMode == PlayMode.Challange ? GameMode.indexChallange : Common;

    public static WaveLayout Get(int number, int challenge = Common)
    {
        if (!all.TryGetValue((number, challenge), out var layout))
            all[(number, challenge)] = layout = Read(number, challenge) ?? WaveGenerator.Make(number, challenge, Library);
        return layout;
    }

    /// <summary>
    /// The layouts of a map from the bottom up. A map ends with its boss: one that a lower layout holds waits behind the last, with its company.
    /// </summary>
    public static WaveLayout[] Stack(int[] numbers, int challenge = Common)
    {
        var stack = Array.ConvertAll(numbers, number => Get(number, challenge));
        for (var i = 0; i < stack.Length - 1; i++)
        {
            if (stack[i].Records.Find(record => record.Verb == Verb.Boss) is not { } boss)
                continue;
            var (last, finale) = (stack[^1], stack[i].Records.FindAll(record => record.Height >= boss.Height));
            var moved = finale.ConvertAll(record => record with { Height = record.Height - boss.Height + last.Length });
            stack[^1] = new WaveLayout(last.Length + stack[i].Length - boss.Height, last.Start, [.. last.Records, .. moved]);
            stack[i] = new WaveLayout(boss.Height, stack[i].Start, [.. stack[i].Records.Except(finale)]);
        }
        return stack;
    }

    /// <summary>The numbers that any mode can ask for, with the challenge they belong to.</summary>
    public static IEnumerable<(int Number, int Challenge)> Known()
    {
        var common = Map_Get_Datas.Campaign.SelectMany(row => row)
            .Concat(Map_Get_Datas.listMapFightBossDatas.SelectMany(fight => fight).SelectMany(row => row))
            .Concat(Map_Get_Datas.listMapSurvivalDatas).Concat(Map_Get_Datas.listMapPVPDatas);
        return common.Distinct().Order().Select(number => (number, Common))
            .Concat(Map_Get_Datas.listMapChallangeDatas.SelectMany((_, challenge) => Map_Get_Datas.OfChallenge(challenge)
                .Select(number => (number, challenge))));
    }

    static WaveLayout? Read(int number, int challenge)
    {
        var file = challenge == Common ? $"waves/{number:0000}.wave" : $"waves/challenge{challenge}/{number:0000}.wave";
        if (Assets.Text(file) is not { } text)
            return null;
        var reader = new WaveReader(file, Library);
        var layout = reader.ReadLayout(text);
        foreach (var error in reader.Errors)
            Log.Warning(error);
        return layout;
    }

    static WaveLibrary ReadLibrary()
    {
        const string File = "waves/library.wave";
        var read = new WaveLibrary();
        var reader = new WaveReader(File, read);
        reader.ReadLibrary(Assets.Text(File) ?? "");
        foreach (var error in reader.Errors)
            Log.Error(error);
        return read;
    }

    [ProcessReset]
    static void ResetStatics()
    {
        all.Clear();
        library = null;
    }
}
