namespace Quorvane.AssetBuilder.Audio;

/// <summary>One voice. Edges of saw and pulse are rounded over two samples, which keeps them free of the grit of stepped waves.</summary>
struct Oscillator(Wave wave, double duty, double phase, uint seed)
{
    double phase = phase;
    uint noise = seed * 2654435761 | 1;

    /// <param name="step">Cycles per sample.</param>
    public void Add(Span<float> to, double step)
    {
        switch (wave)
        {
            case Wave.Sine:
                for (var i = 0; i < to.Length; i++)
                    to[i] += MathF.Sin((float)Next(step) * MathF.Tau);
                break;
            case Wave.Triangle:
                for (var i = 0; i < to.Length; i++)
                    to[i] += 1 - 4 * Math.Abs((float)Wrap(Next(step) + 0.25) - 0.5f);
                break;
            case Wave.Saw:
                for (var i = 0; i < to.Length; i++)
                {
                    var at = Wrap(Next(step) + 0.5);
                    to[i] += (float)(2 * at - 1 - Edge(at, step));
                }
                break;
            case Wave.Pulse:
                for (var i = 0; i < to.Length; i++)
                {
                    var at = Next(step);
                    var level = (at < duty ? 2 - 2 * duty : -2 * duty) + Edge(at, step) - Edge(Wrap(at - duty + 1), step);
                    to[i] += (float)level;
                }
                break;
            case Wave.Crackle:
                // Single sparks, the rarer the stronger, so that all together stay as loud as noise.
                var strength = 1 / MathF.Sqrt((float)step);
                for (var i = 0; i < to.Length; i++)
                    if (Random() * 0.5f + 0.5f < step)
                        to[i] += Random() * strength;
                break;
            default:
                for (var i = 0; i < to.Length; i++)
                    to[i] += Random();
                break;
        }
    }

    float Random()
    {
        noise ^= noise << 13;
        noise ^= noise >> 17;
        noise ^= noise << 5;
        return (int)noise * (1f / int.MaxValue);
    }

    double Next(double step)
    {
        var at = phase;
        phase = Wrap(phase + step);
        return at;
    }

    static double Wrap(double value) => value >= 1 ? value - 1 : value;

    /// <summary>What a jump from -1 to 1 at phase 0 must be corrected by, close to it.</summary>
    static double Edge(double at, double step)
    {
        if (at < step)
        {
            at = at / step - 1;
            return -at * at;
        }
        if (at > 1 - step)
        {
            at = (at - 1) / step + 1;
            return at * at;
        }
        return 0;
    }
}
