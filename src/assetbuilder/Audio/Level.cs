namespace Quorvane.AssetBuilder.Audio;

/// <summary>Measures and sets loudness.</summary>
static class Level
{
    public const double Ceiling = -1;
    const double Window = 0.1;
    const double Ahead = 0.002, Recover = 0.12;

    public static double ToDecibels(double amplitude) => 20 * Math.Log10(Math.Max(amplitude, 1e-9));
    public static float ToAmplitude(double decibels) => (float)Math.Pow(10, decibels / 20);

    /// <summary>The strength of each side for a place from -1 to 1; the middle leaves both as they are.</summary>
    public static (float Left, float Right) Sides(double pan)
    {
        var (right, left) = Math.SinCos((pan + 1) * Math.PI / 4);
        return ((float)(left * Math.Sqrt(2)), (float)(right * Math.Sqrt(2)));
    }

    public static double Peak(Clip clip)
    {
        var peak = 0f;
        foreach (var sample in clip.Left)
            peak = Math.Max(peak, Math.Abs(sample));
        foreach (var sample in clip.Right)
            peak = Math.Max(peak, Math.Abs(sample));
        return ToDecibels(peak);
    }

    public static double Average(Clip clip) => ToDecibels(Math.Sqrt(Energy(clip, 0, clip.Length) / Math.Max(clip.Length, 1)));

    /// <summary>Of the loudest tenth of a second; shorter clips count as if silence followed.</summary>
    public static double Loudest(Clip clip)
    {
        var window = (int)(Window * Clip.Rate);
        var energy = Energy(clip, 0, Math.Min(window, clip.Length));
        var most = energy;
        for (var i = window; i < clip.Length; i++)
        {
            energy += Square(clip, i) - Square(clip, i - window);
            most = Math.Max(most, energy);
        }
        return ToDecibels(Math.Sqrt(most / window));
    }

    /// <summary>Brings the clip to a loudness as measured, with all peaks below the ceiling.</summary>
    public static void Set(Clip clip, double decibels, Func<Clip, double> measure, bool loops, double ceiling = Ceiling)
    {
        // Taming the peaks costs some loudness, which the next round gives back.
        for (var round = 0; round < 4; round++)
        {
            var off = decibels - measure(clip);
            if (Math.Abs(off) < 0.05 && Peak(clip) <= ceiling)
                return;
            Scale(clip, ToAmplitude(off));
            Limit(clip, loops, ceiling);
        }
    }

    static void Scale(Clip clip, float gain)
    {
        for (var i = 0; i < clip.Length; i++)
            clip.Left[i] *= gain;
        for (var i = 0; i < clip.Length && !clip.Mono; i++)
            clip.Right[i] *= gain;
    }

    /// <summary>Turns the clip down just before and for a moment after each peak that is too high.</summary>
    static void Limit(Clip clip, bool loops, double ceiling)
    {
        var top = ToAmplitude(ceiling);
        if (Peak(clip) <= ceiling)
            return;

        var gains = new float[clip.Length];
        for (var i = 0; i < gains.Length; i++)
            gains[i] = Math.Min(top / Math.Max(Math.Max(Math.Abs(clip.Left[i]), Math.Abs(clip.Right[i])), 1e-9f), 1);

        var rise = (float)(1 / (Recover * Clip.Rate));
        var fall = (float)(1 / (Ahead * Clip.Rate));
        var rounds = loops ? 2 : 1;
        for (var round = 0; round < rounds; round++)
        {
            var gain = round == 0 ? 1 : gains[^1];
            for (var i = 0; i < gains.Length; i++)
                gains[i] = gain = Math.Min(gains[i], gain + rise);
        }
        for (var round = 0; round < rounds; round++)
        {
            var gain = round == 0 ? 1 : gains[0];
            for (var i = gains.Length - 1; i >= 0; i--)
                gains[i] = gain = Math.Min(gains[i], gain + fall);
        }

        for (var i = 0; i < gains.Length; i++)
        {
            clip.Left[i] *= gains[i];
            if (!clip.Mono)
                clip.Right[i] *= gains[i];
        }
    }

    static double Energy(Clip clip, int from, int to)
    {
        var energy = 0.0;
        for (var i = from; i < to; i++)
            energy += Square(clip, i);
        return energy;
    }

    static double Square(Clip clip, int i) => ((double)clip.Left[i] * clip.Left[i] + (double)clip.Right[i] * clip.Right[i]) / 2;
}
