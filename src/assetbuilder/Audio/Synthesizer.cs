namespace Quorvane.AssetBuilder.Audio;

/// <summary>Turns layers into samples. Works at twice the final rate, so that driven and bright sounds stay clean.</summary>
static class Synthesizer
{
    const int Rate = Clip.Rate * 2;
    const int Block = 32;

    /// <summary>The shortest rise and fall in seconds: anything faster clicks.</summary>
    const double LeastAttack = 0.001, LeastDecay = 0.003;

    /// <summary>Exponent of the decay; the last bit is bent down to silence.</summary>
    const double Fall = 4.5;

    /// <summary>Loops get this long to settle before they are recorded, and noise is cross-faded this long.</summary>
    const double LoopJoin = 0.1;

    /// <param name="note">Frequency for layers that follow a note.</param>
    /// <param name="held">Seconds the note is held.</param>
    /// <param name="width">How far detuned voices spread to both sides, 0 to 1; 0 gives a mono clip.</param>
    public static Clip Render(Layer layer, double note = 440, double held = 0, double width = 0, uint seed = 1)
    {
        var attack = (layer.Wave == Wave.Sine || layer.IsRandom) && layer.Voices == 1 ? layer.Attack : Math.Max(layer.Attack, LeastAttack);
        var decay = Math.Max(layer.Decay, LeastDecay);
        var hold = layer.HoldsNote ? Math.Max(held - attack, 0) : layer.Hold;
        var length = attack + hold + decay;
        var spread = layer.Voices > 1 ? width : 0;
        var (left, right) = Tone(layer, layer.Pitch.For(note), note, length, 0, (int)Math.Ceiling(length * Rate), spread, seed);

        if (left == right)
            return new(Finished(left));
        return new(Finished(left), Finished(right));

        float[] Finished(float[] side)
        {
            Shape(side, attack, hold, decay);
            Finish(layer, side);
            return HalfRate.From(side);
        }
    }

    /// <summary>A piece of endless sound: its end runs into its beginning.</summary>
    public static float[] RenderLoop(Layer layer, double seconds, uint seed = 1)
    {
        var length = (int)Math.Round(seconds * Clip.Rate);
        var join = (int)(LoopJoin * Clip.Rate);
        var noise = layer.IsRandom;
        var lead = noise ? join : length;
        var pitch = new Sweep(WholeCycles(layer.Pitch.From), WholeCycles(layer.Pitch.From));
        if (layer.Pulses > 0)
            layer = layer with { Pulses = WholeCycles(layer.Pulses) };
        if (layer.VibratoRate > 0)
            layer = layer with { VibratoRate = WholeCycles(layer.VibratoRate) };
        var (tone, _) = Tone(layer, pitch, 440, seconds, 1 / seconds, (lead + length + join) * 2, 0, seed);
        Finish(layer, tone);

        var all = HalfRate.From(tone).AsSpan(lead);
        var loop = all[..length].ToArray();
        if (noise)
            for (var i = 0; i < join; i++)
            {
                var (fadeOut, fadeIn) = MathF.SinCos((1 - (float)i / join) * MathF.PI / 2);
                loop[i] = loop[i] * fadeIn + all[length + i] * fadeOut;
            }
        return loop;

        double WholeCycles(double frequency) => Math.Max(Math.Round(frequency * seconds), 1) / seconds;
    }

    /// <param name="grid">Detuned voices and vibrato keep to multiples of this frequency; 0 lets them be.</param>
    static (float[] Left, float[] Right) Tone(Layer layer, Sweep pitch, double note, double length, double grid, int count, double width, uint seed)
    {
        var left = new float[count];
        var right = width > 0 ? new float[count] : left;
        Span<float> block = stackalloc float[Block];
        for (var voice = 0; voice < layer.Voices; voice++)
        {
            var place = layer.Voices > 1 ? 2.0 * voice / (layer.Voices - 1) - 1 : 0;
            var detune = Math.Pow(2, place * layer.Cents / 1200);
            var volume = (float)(1 / Math.Sqrt(layer.Voices));
            var (toRight, toLeft) = MathF.SinCos((float)(place * width + 1) * MathF.PI / 4);
            // The voices start close together: full in the fundamental, loose in the overtones.
            var oscillator = new Oscillator(layer.Wave, layer.Duty, voice * 0.618 % 1 * 0.25, seed * 31 + (uint)voice + 1);
            for (var i = 0; i < count; i += Block)
            {
                var span = block[..Math.Min(Block, count - i)];
                span.Clear();
                oscillator.Add(span, Step(i) / Rate);
                for (var k = 0; k < span.Length; k++)
                {
                    if (width > 0)
                    {
                        right[i + k] += span[k] * volume * toRight * 1.414f;
                        left[i + k] += span[k] * volume * toLeft * 1.414f;
                    }
                    else
                        left[i + k] += span[k] * volume;
                }
            }

            double Step(int sample)
            {
                var time = (double)sample / Rate;
                var frequency = pitch.At(time / length) * detune;
                if (grid > 0)
                    frequency = Math.Max(Math.Round(frequency / grid), 1) * grid;
                // Vibrato sets in once the note stands.
                if (layer.VibratoRate > 0)
                    frequency *= Math.Pow(2, layer.VibratoCents * Math.Min(time / 0.4, 1) * Math.Sin(Math.Tau * layer.VibratoRate * time) / 1200);
                return Math.Min(frequency, Rate * 0.4);
            }
        }

        foreach (var word in layer.Filters)
        {
            var cutoff = word.Cutoff.For(note);
            Run(new Filter(word.Kind, Rate), left);
            if (right != left)
                Run(new Filter(word.Kind, Rate), right);

            void Run(Filter filter, float[] samples)
            {
                for (var i = 0; i < count; i += Block)
                {
                    var at = grid > 0 ? cutoff.From : cutoff.At(Math.Min((double)i / Rate / length, 1));
                    filter.Set(at);
                    var span = samples.AsSpan(i, Math.Min(Block, count - i));
                    filter.Run(span);
                    if (layer.IsRandom && word.Kind != FilterKind.High)
                        Scale(span, NoiseGain(at));
                }
            }
        }
        return (left, right);
    }

    /// <summary>Noise keeps its loudness when a filter leaves only a narrow part of it.</summary>
    static float NoiseGain(double cutoff) => (float)Math.Pow(Rate / 2 / Math.Clamp(cutoff, 60, Rate / 2), 0.42);

    static void Scale(Span<float> samples, float gain)
    {
        foreach (ref var sample in samples)
            sample *= gain;
    }

    static void Shape(float[] samples, double attack, double hold, double decay)
    {
        // The curve starts at 1 and would end at the floor, so it is lowered by that much.
        var floor = Math.Exp(-Fall) / (1 - Math.Exp(-Fall));
        var rise = (int)(attack * Rate);
        var fall = (int)((attack + hold) * Rate);
        for (var i = 0; i < rise && i < samples.Length; i++)
            samples[i] *= (float)i / rise;

        var level = 1 + floor;
        var ratio = Math.Exp(-Fall / (decay * Rate));
        for (var i = fall; i < samples.Length; i++)
        {
            samples[i] *= (float)Math.Max(level - floor, 0);
            level *= ratio;
        }
    }

    static void Finish(Layer layer, float[] samples)
    {
        if (layer.Drive > 0)
        {
            var push = (float)layer.Drive;
            var top = 1 / MathF.Tanh(push);
            foreach (ref var sample in samples.AsSpan())
                sample = MathF.Tanh(sample * push) * top;
        }
        if (layer.Pulses > 0)
            for (var i = 0; i < samples.Length; i++)
                samples[i] *= 0.5f - 0.5f * MathF.Cos((float)(layer.Pulses * i / Rate % 1) * MathF.Tau);
        Scale(samples, Level.ToAmplitude(layer.Level));
    }
}
