/*
 * Filters samples in place with one or two stages in a row, chosen by kind. Set turns a cut-off in
 * Hz into gains and must come before the first Run; later calls may come between runs, since they
 * leave the states alone. The states live in this struct and carry over from one Run to the next,
 * so a copy of it goes on separately.
 */
namespace Quorvane.AssetBuilder.Audio;

/// <summary>A filter without ringing whose cut-off may move at any speed.</summary>
struct Filter(FilterKind kind, double rate)
{
    // A low-pass of two stages with these widths is flat up to its cut-off.
    const double FirstWidth = 1.848, SecondWidth = 0.765, HighWidth = 1.414, BandWidth = 1;

    Stage first, second;

    public void Set(double cutoff)
    {
        // The tangent grows without bound towards half the rate, so the cut-off stops at 45 % of
        // the rate: 19845 Hz at 44100.
        var bend = Math.Tan(Math.PI * Math.Clamp(cutoff, 10, rate * 0.45) / rate);
        first.Set(bend, kind switch { FilterKind.Low => FirstWidth, FilterKind.High => HighWidth, _ => BandWidth });
        if (kind != FilterKind.High)
            second.Set(bend, kind == FilterKind.Low ? SecondWidth : BandWidth);
    }

    public void Run(Span<float> samples)
    {
        switch (kind)
        {
            case FilterKind.Low:
                foreach (ref var sample in samples)
                {
                    first.Step(sample, out var low, out _);
                    second.Step(low, out low, out _);
                    sample = low;
                }
                break;
            case FilterKind.High:
                foreach (ref var sample in samples)
                {
                    first.Step(sample, out var low, out var band);
                    // Taking the low part and the weighted band part from the input leaves the
                    // high part, so one stage is enough here.
                    sample -= low + first.Width * band;
                }
                break;
            default:
                foreach (ref var sample in samples)
                {
                    first.Step(sample, out _, out var band);
                    second.Step(band, out _, out band);
                    sample = band;
                }
                break;
        }
    }

    /// <summary>Two integrators in a loop, solved by the trapezoidal rule.</summary>
    struct Stage
    {
        public float Width;
        float gain1, gain2, gain3, state1, state2;

        public void Set(double bend, double width)
        {
            Width = (float)width;
            gain1 = (float)(1 / (1 + bend * (bend + width)));
            gain2 = (float)bend * gain1;
            gain3 = (float)bend * gain2;
        }

        public void Step(float input, out float low, out float band)
        {
            var rest = input - state2;
            band = gain1 * state1 + gain2 * rest;
            low = state2 + gain2 * state1 + gain3 * rest;
            // Each state moves to twice the new value less the old state, which makes the output
            // the mean of the old and the new state.
            state1 = 2 * band - state1;
            state2 = 2 * low - state2;
        }
    }
}
