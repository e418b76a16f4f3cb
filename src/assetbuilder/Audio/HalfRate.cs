namespace Quorvane.AssetBuilder.Audio;

/// <summary>Brings samples to half their rate without folding high tones down into hearing.</summary>
static class HalfRate
{
    static readonly float[] Band = MakeBand(23);

    public static float[] From(float[] samples)
    {
        var margin = 2 * Band.Length;
        var padded = new float[samples.Length + 2 * margin];
        samples.CopyTo(padded, margin);
        var half = new float[(samples.Length + 1) / 2];
        for (var i = 0; i < half.Length; i++)
        {
            var middle = margin + 2 * i;
            var sum = padded[middle] * 0.5f;
            for (var tap = 0; tap < Band.Length; tap++)
                sum += Band[tap] * (padded[middle - 2 * tap - 1] + padded[middle + 2 * tap + 1]);
            half[i] = sum;
        }
        return half;
    }

    /// <summary>Every second tap of a half-band low-pass is 0; these are the others, from the middle outwards.</summary>
    static float[] MakeBand(int taps)
    {
        var band = new float[taps];
        for (var i = 0; i < taps; i++)
        {
            var at = 2 * i + 1;
            var window = 0.42 + 0.5 * Math.Cos(Math.PI * at / (2 * taps + 1)) + 0.08 * Math.Cos(2 * Math.PI * at / (2 * taps + 1));
            band[i] = (float)(Math.Sin(Math.PI * at / 2) / (Math.PI * at) * window);
        }
        return band;
    }
}
