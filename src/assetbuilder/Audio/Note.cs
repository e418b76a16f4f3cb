namespace Quorvane.AssetBuilder.Audio;

/// <summary>A note name turned into a frequency.</summary>
static class Note
{
    /// <summary>Semitones above C of the names A to G.</summary>
    static readonly int[] Tones = [9, 11, 0, 2, 4, 5, 7];

    /// <summary>Reads C#5 or Bb4; A4 is 440 Hz. Gives 0 for anything else.</summary>
    public static double Frequency(ReadOnlySpan<char> name)
    {
        if (name.Length < 2 || name[0] is < 'A' or > 'G' || name[^1] is < '0' or > '8')
            return 0;
        var tone = Tones[name[0] - 'A'];
        foreach (var sign in name[1..^1])
            switch (sign)
            {
                case '#': tone++; break;
                case 'b': tone--; break;
                default: return 0;
            }
        return 440 * Math.Pow(2, (tone - 9) / 12.0 + name[^1] - '4');
    }
}
