using System.Globalization;

namespace Quorvane.Data;

/// <summary>One piece of equipment.</summary>
public sealed class Device(int id, int lv, int rank, int instanceId)
{
    const int FirstMade = 11, HighestRank = 4;

    /// <summary>Type x 1000 + 11 + the rank at which the piece was made.</summary>
    public int id = id;

    public int lv = lv;

    /// <summary>0 to 4 for C, B, A, S and SS. A fused piece keeps an old id, so only this one counts.</summary>
    public int rank = rank;

    /// <summary>Key of the piece in the inventory.</summary>
    public int instanceId = instanceId;

    /// <summary>1 armour, 2 power, 3 range, 4 rate, 5 repair.</summary>
    public int Type => id / 1000;

    public string GetDataString() => $"{id}:{lv}:{rank}:{instanceId}";

    public bool IsEqual(Device? other) => other != null && (id, lv, rank, instanceId) == (other.id, other.lv, other.rank, other.instanceId);

    /// <summary>Reads what <see cref="GetDataString"/> wrote and brings its numbers into range; null when the text is no device.</summary>
    public static Device? Parse(string text)
    {
        var parts = text.Split(':');
        var values = new int[4];
        if (parts.Length != values.Length)
            return null;
        for (var i = 0; i < values.Length; i++)
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out values[i]))
                return null;
        var (type, made) = Math.DivRem(values[0], 1000);
        if (type is < 1 or > 5 || values[3] < 0)
            return null;
        return new Device(type * 1000 + Math.Clamp(made, FirstMade, FirstMade + HighestRank),
            Math.Clamp(values[1], 0, Device_Saved_Data.GetDeviceLevelMax()), Math.Clamp(values[2], 0, HighestRank), values[3]);
    }
}
