using System.Globalization;

namespace Quorvane.Data;

/// <summary>One piece of equipment.</summary>
public sealed class Device(int id, int lv, int rank, int instanceId)
{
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

    /// <summary>Reads what <see cref="GetDataString"/> wrote; null when the text is no device.</summary>
    public static Device? Parse(string text)
    {
        var parts = text.Split(':');
        var values = new int[4];
        if (parts.Length != values.Length)
            return null;
        for (var i = 0; i < values.Length; i++)
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out values[i]))
                return null;
        var device = new Device(values[0], values[1], values[2], values[3]);
        return device.Type is >= 1 and <= 5 ? device : null;
    }
}
