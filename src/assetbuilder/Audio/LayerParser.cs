/*
 * Builds a Layer from one line by taking its words strictly from left to right. Parse reads the
 * fixed head (start, wave, frequency, envelope), then calls ParseOption until the line is used up.
 * Each step works on a copy made with `with`, so the caller must keep what is returned. The music
 * flag decides which words are allowed, and unreadable ones end in an error made by the
 * LineReader.
 */
namespace Quorvane.AssetBuilder.Audio;

/// <summary>
/// Reads a layer: <c>[@start] wave [frequency] attack/hold/decay</c> and then, as needed,
/// <c>lp|hp|bp cut-off</c>, <c>x3~9</c> (voices~cents), <c>drv 2</c>, <c>vib 5~12</c> (Hz~cents), <c>am 11</c> (pulses a second),
/// <c>rep 15/800/-0.5</c> (times/ms/dB each), <c>pan -30</c> (percent) and a level such as <c>-8dB</c>;
/// in instruments also <c>echo 3</c> (steps), <c>duck 5</c> (dB under each kick) and <c>room -12dB</c>.
/// </summary>
static class LayerParser
{
    public static Layer Parse(LineReader line, bool music)
    {
        var start = 0.0;
        if (line.Peek.StartsWith('@'))
            start = line.ToNumber(line.Word("start")[1..], "start") / 1000;

        var (wave, duty) = ParseWave(line);
        var layer = new Layer { Start = start, Wave = wave, Duty = duty };
        // For noise the next word is already the envelope; crackle does take a frequency.
        if (wave != Wave.Noise)
            layer = layer with { Pitch = line.Sweep("frequency") };

        layer = ParseEnvelope(line, layer, music);
        while (!line.AtEnd)
            layer = ParseOption(line, layer, music);
        return layer;
    }

    /// <summary>
    /// The duty matters to a pulse alone: sq25 gives 0.25. Widths of 0 and 100 miss the pattern and
    /// end as an unknown wave.
    /// </summary>
    static (Wave, double Duty) ParseWave(LineReader line)
    {
        var word = line.Word("wave");
        return word switch
        {
            "sin" => (Wave.Sine, 0.5),
            "tri" => (Wave.Triangle, 0.5),
            "saw" => (Wave.Saw, 0.5),
            "noise" => (Wave.Noise, 0.5),
            "crackle" => (Wave.Crackle, 0.5),
            _ when word.StartsWith("sq") && line.ToNumber(word[2..], "pulse width") is > 0 and < 100 and var percent => (Wave.Pulse, percent / 100),
            _ => throw line.Error($"'{word}' is no wave"),
        };
    }

    static Layer ParseEnvelope(LineReader line, Layer layer, bool music)
    {
        var word = line.Word("envelope");
        var parts = word.Split('/');
        if (parts.Length != 3)
            throw line.Error($"'{word}' is no envelope, which is attack/hold/decay");

        // A dash leaves the hold to the length of the note, so 0 is stored along with the flag.
        var holdsNote = parts[1] == "-";
        if (holdsNote && !music)
            throw line.Error("only instruments hold a note");
        layer = layer with
        {
            Attack = line.ToNumber(parts[0], "attack") / 1000,
            Hold = holdsNote ? 0 : line.ToNumber(parts[1], "hold") / 1000,
            Decay = line.ToNumber(parts[2], "decay") / 1000,
            HoldsNote = holdsNote,
        };
        // 5/100/200 adds up to 0.305 seconds. A sum of 0 passes only with a held note. The parts
        // are tested for being negative one by one, as a long decay could hide a negative attack
        // in the sum.
        var length = layer.Attack + layer.Hold + layer.Decay;
        return layer.Attack < 0 || layer.Hold < 0 || layer.Decay < 0 || length > 60 || (length == 0 && !holdsNote)
            ? throw line.Error($"'{word}' is no length of time")
            : layer;
    }

    /// <summary>
    /// An option given twice replaces its earlier value, except for filters, which line up in the
    /// order read. A word whose `when` fails, such as echo in a sound effect, drops to the default
    /// case and is refused there.
    /// </summary>
    static Layer ParseOption(LineReader line, Layer layer, bool music)
    {
        var word = line.Word("word");
        switch (word)
        {
            case "lp" or "hp" or "bp":
                var kind = word switch { "lp" => FilterKind.Low, "hp" => FilterKind.High, _ => FilterKind.Band };
                return layer with { Filters = [.. layer.Filters, new(kind, line.Sweep("cut-off"))] };
            case "drv":
                return layer with { Drive = line.Number("drive") };
            case "vib":
                var vibrato = line.Numbers('~', 2, 2, "vibrato");
                return layer with { VibratoRate = vibrato[0], VibratoCents = vibrato[1] };
            case "am":
                return layer with { Pulses = line.Number("rate") };
            case "rep" when !music:
                var repeat = line.Numbers('/', 2, 3, "repetition");
                return layer with { Repeats = (int)repeat[0], RepeatAfter = repeat[1] / 1000, RepeatLevel = repeat.Length > 2 ? repeat[2] : 0 };
            case "echo" when music:
                return layer with { Echo = line.Whole("number of steps") };
            case "pan":
                // -30 becomes -0.3; places beyond 100 percent are pulled back to the edge, not
                // refused.
                return layer with { Pan = Math.Clamp(line.Number("place") / 100, -1, 1) };
            case "duck" when music:
                return layer with { Duck = line.Number("level") };
            case "room" when music:
                return layer with { Room = line.Decibels(line.Word("level")) };
            // In x3~9 the cut is at 2, which gives 3 voices and 9 cents; without the sign the
            // cents are 0. Fractions are dropped, so x2.5 gives 2 voices.
            case ['x', >= '0' and <= '9', ..]:
                var cut = word.IndexOf('~');
                var voices = line.ToNumber(cut < 0 ? word[1..] : word[1..cut], "number of voices");
                return voices is >= 1 and <= 16
                    ? layer with { Voices = (int)voices, Cents = cut < 0 ? 0 : line.ToNumber(word[(cut + 1)..], "detuning") }
                    : throw line.Error($"'{word}' is no number of voices from 1 to 16");
            default:
                return word.EndsWith("dB") ? layer with { Level = line.Decibels(word) } : throw line.Error($"'{word}' means nothing here");
        }
    }
}
