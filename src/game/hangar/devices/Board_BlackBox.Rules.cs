using System.Linq;
using Quorvane.Data;

namespace Quorvane.Hangar;

// What four devices become. No screen is needed for it.
public sealed partial class Board_BlackBox
{
    public const int Inputs = 4, maxRank = 5;

    /// <summary>How much weaker each rank weighs than the one before it.</summary>
    const float RankWeight = 1.5f;

    /// <summary>What each input, by its rank, gives to the ranks of the result.</summary>
    public static readonly float[][] AllRankCosts =
    [
        [40, 60, 0, 0, 0],
        [0, 75, 25, 0, 0],
        [0, 0, 92, 8, 0],
        [0, 0, 0, 99, 0.5f],
        [0, 0, 0, 20, 80],
    ];

    /// <summary>The chances of all ranks for the inputs' ranks; -1 is an empty slot.</summary>
    public static float[] GetFusionRankQuality(int[] datas)
    {
        var chances = new float[maxRank];
        foreach (var rank in datas)
            for (var i = 0; rank >= 0 && i < maxRank; i++)
                chances[i] += AllRankCosts[Math.Min(rank, maxRank - 1)][i];
        var (weight, sum) = (100000f, 0f);
        for (var i = 0; i < maxRank; i++, weight /= RankWeight)
            sum += chances[i] *= weight;
        for (var i = 0; i < maxRank && sum > 0; i++)
            chances[i] /= sum;
        return chances;
    }

    public static int GetItemRandomize(int[] listValues) => listValues[Chance.Range(0, listValues.Length)];

    /// <summary>Draws an index by weight. One without weight is never drawn, also at the very end of the scale.</summary>
    public static int GetIndexRandomize(float[] qualities)
    {
        var (drawn, running, last) = (Chance.Range(0, qualities.Sum()), 0f, 0);
        for (var i = 0; i < qualities.Length; i++)
        {
            if (qualities[i] <= 0)
                continue;
            last = i;
            running += qualities[i];
            if (drawn < running)
                return i;
        }
        return last;
    }

    /// <summary>Turns four free devices into a new one. Null, and nothing has changed, when they are not that.</summary>
    public static Device? Fuse(IReadOnlyList<Device?> inputs)
    {
        var used = inputs.OfType<Device>().Distinct().ToArray();
        if (used.Length != Inputs
            || used.Any(device => Device_Saved_Data.GetDevice(device.instanceId) != device || Device_Saved_Data.IsInUse(device.instanceId)))
            return null;
        var average = (int)MathF.Round(used.Sum(device => device.lv) / (float)Inputs);
        var level = Math.Clamp(Chance.Range(average, used.Max(device => device.lv) + 3), 0, Device_Saved_Data.GetDeviceLevelMax());
        var id = GetItemRandomize([.. used.Select(device => device.id)]);
        var rank = GetIndexRandomize(GetFusionRankQuality([.. used.Select(device => device.rank)]));
        foreach (var device in used)
        {
            Device_Get_Data.SetDeviceNew(device.instanceId, false);
            Device_Saved_Data.RemoveDevice(device);
        }
        var made = new Device(id, level, rank, Device_Saved_Data.GetNewInstanceId());
        Device_Saved_Data.AddDevice(made, false);
        Device_Saved_Data.Backup();
        return made;
    }
}
