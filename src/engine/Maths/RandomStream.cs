namespace Quorvane.Engine;

/// <summary>Our own generator (xoshiro256**), so that a seed means the same in every version of the platform.</summary>
public sealed class RandomStream
{
    ulong a, b, c, d;

    public RandomStream(ulong seed) => Seed(seed);

    public void Seed(ulong seed)
    {
        a = Mix(ref seed);
        b = Mix(ref seed);
        c = Mix(ref seed);
        d = Mix(ref seed);
    }

    public ulong Next()
    {
        var result = BitOperations.RotateLeft(b * 5, 7) * 9;
        var t = b << 17;
        c ^= a;
        d ^= b;
        b ^= c;
        a ^= d;
        c ^= t;
        d = BitOperations.RotateLeft(d, 45);
        return result;
    }

    /// <summary>A whole number below the upper end; an empty range gives its first value.</summary>
    public int Range(int from, int below) => below <= from ? from : from + (int)((Next() >> 32) * (ulong)((long)below - from) >> 32);

    /// <summary>A number up to and including the upper end.</summary>
    public float Range(float from, float to) => from + (to - from) * ((Next() >> 40) / 16777215f);

    public ulong State => a ^ BitOperations.RotateLeft(b, 16) ^ BitOperations.RotateLeft(c, 32) ^ BitOperations.RotateLeft(d, 48);

    static ulong Mix(ref ulong seed)
    {
        var z = seed += 0x9E3779B97F4A7C15;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }
}
