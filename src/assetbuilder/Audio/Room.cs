namespace Quorvane.AssetBuilder.Audio;

/// <summary>The echo of a room: eight delays that feed each other, and short ones before them that blur the first reflections.</summary>
sealed class Room
{
    const int Lines = 8;
    const double Bright = 5200, Thin = 180;

    // No two lengths share a factor, so that reflections never fall together.
    static readonly int[] Lengths = [1259, 1499, 1789, 2027, 2311, 2593, 2887, 3181];
    static readonly int[] BlurLengths = [113, 199, 317, 449];

    readonly float[][] delays = new float[Lines][];
    readonly float[] feed = new float[Lines], damped = new float[Lines];
    readonly Blur[] blurLeft, blurRight;
    readonly float dampen, thin, loudness;
    readonly int[] at = new int[Lines];
    float lowLeft, lowRight;

    public Room(double seconds)
    {
        var kept = 0.0;
        for (var i = 0; i < Lines; i++)
        {
            delays[i] = new float[Lengths[i]];
            feed[i] = (float)Math.Pow(10, -3 * Lengths[i] / (seconds * Clip.Rate));
            kept += feed[i] * feed[i] / Lines;
        }
        // A long echo piles up; this brings it back to the loudness of what goes in.
        loudness = (float)(0.56 * Math.Sqrt((1 - kept) / kept));
        blurLeft = Array.ConvertAll(BlurLengths, length => new Blur(length));
        blurRight = Array.ConvertAll(BlurLengths, length => new Blur(length + 23));
        dampen = (float)(1 - Math.Exp(-Math.Tau * Bright / Clip.Rate));
        thin = (float)(1 - Math.Exp(-Math.Tau * Thin / Clip.Rate));
    }

    /// <summary>Replaces the samples by what comes back from the room.</summary>
    public void Run(Span<float> left, Span<float> right)
    {
        Span<float> heard = stackalloc float[Lines];
        for (var i = 0; i < left.Length; i++)
        {
            // The whisper of a constant keeps the arithmetic away from numbers too small to be fast.
            lowLeft += thin * (left[i] - lowLeft) + 1e-18f;
            lowRight += thin * (right[i] - lowRight) + 1e-18f;
            var inLeft = left[i] - lowLeft;
            var inRight = right[i] - lowRight;
            foreach (var blur in blurLeft)
                inLeft = blur.Step(inLeft);
            foreach (var blur in blurRight)
                inRight = blur.Step(inRight);

            for (var line = 0; line < Lines; line++)
            {
                damped[line] += dampen * (delays[line][at[line]] - damped[line]);
                heard[line] = damped[line] * feed[line];
            }
            left[i] = (heard[0] + heard[2] - heard[4] - heard[6]) * loudness;
            right[i] = (heard[1] + heard[3] - heard[5] - heard[7]) * loudness;

            Mix(heard);
            for (var line = 0; line < Lines; line++)
            {
                delays[line][at[line]] = heard[line] + ((line & 1) == 0 ? inLeft : inRight);
                if (++at[line] == delays[line].Length)
                    at[line] = 0;
            }
        }
    }

    /// <summary>Spreads each line over all of them without adding or taking energy.</summary>
    static void Mix(Span<float> lines)
    {
        for (var half = 1; half < Lines; half *= 2)
            for (var i = 0; i < Lines; i++)
                if ((i & half) == 0)
                    (lines[i], lines[i + half]) = (lines[i] + lines[i + half], lines[i] - lines[i + half]);
        foreach (ref var line in lines)
            line *= 0.35355339f;
    }

    /// <summary>Passes every frequency on at the same strength, but smears it in time.</summary>
    sealed class Blur(int length)
    {
        const float Strength = 0.6f;
        readonly float[] delay = new float[length];
        int at;

        public float Step(float input)
        {
            var old = delay[at];
            var fresh = input - Strength * old;
            delay[at] = fresh;
            if (++at == delay.Length)
                at = 0;
            return old + Strength * fresh;
        }
    }
}
