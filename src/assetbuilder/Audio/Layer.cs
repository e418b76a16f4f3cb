namespace Quorvane.AssetBuilder.Audio;

enum Wave { Sine, Triangle, Saw, Pulse, Noise, Crackle }

enum FilterKind { Low, High, Band }

readonly record struct FilterWord(FilterKind Kind, Sweep Cutoff);

/// <summary>One voice of a sound or of an instrument, as a line of text describes it. Times are in seconds, levels in dB.</summary>
sealed record Layer
{
    public double Start { get; init; }
    public Wave Wave { get; init; }
    public double Duty { get; init; } = 0.5;

    /// <summary>Never sounds the same twice.</summary>
    public bool IsRandom => Wave is Wave.Noise or Wave.Crackle;

    public Sweep Pitch { get; init; } = new(440, 440);

    public double Attack { get; init; }
    public double Hold { get; init; }
    public double Decay { get; init; }

    /// <summary>The layer sounds as long as the note is held; <see cref="Hold"/> does not count.</summary>
    public bool HoldsNote { get; init; }

    public List<FilterWord> Filters { get; init; } = [];
    public int Voices { get; init; } = 1;
    public double Cents { get; init; }
    public double Drive { get; init; }
    public double Level { get; init; }

    public double VibratoRate { get; init; }
    public double VibratoCents { get; init; }

    /// <summary>Times a second the layer swells and fades completely; 0 leaves it steady.</summary>
    public double Pulses { get; init; }

    public int Repeats { get; init; } = 1;
    public double RepeatAfter { get; init; }
    public double RepeatLevel { get; init; }

    /// <summary>From -1, left, to 1.</summary>
    public double Pan { get; init; }

    // Only music knows these.
    public int Echo { get; init; }
    public double Duck { get; init; }
    public double Room { get; init; } = double.NegativeInfinity;

    public Layer Shifted(double factor) => factor == 1 ? this : this with
    {
        Pitch = Pitch.Times(factor),
        Filters = Filters.ConvertAll(filter => filter with { Cutoff = filter.Cutoff.Times(factor) }),
    };
}
