namespace Quorvane.Engine;

/// <summary>One moving value: where it stands at which time.</summary>
sealed class Curve
{
    public required string Node, Channel;
    public float[] Times = [], Values = [];
    public bool[] Soft = [];

    /// <summary>Pictures instead of numbers; they jump.</summary>
    public string?[]? Arts;
    public bool Jumps;

    /// <summary>The last key at or before a time.</summary>
    public int KeyAt(float time)
    {
        var key = 0;
        while (key + 1 < Times.Length && Times[key + 1] <= time + 0.00001f)
            key++;
        return key;
    }

    public float At(float time)
    {
        var key = KeyAt(time);
        if (Jumps || key + 1 >= Times.Length || time <= Times[key])
            return Values[key];
        var t = (time - Times[key]) / (Times[key + 1] - Times[key]);
        if (Soft[key + 1])
            t = t * t * (3 - 2 * t);
        return Values[key] + (Values[key + 1] - Values[key]) * t;
    }
}
