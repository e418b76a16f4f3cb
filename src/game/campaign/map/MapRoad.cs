namespace Quorvane.Campaign;

/// <summary>
/// The way through the campaign: a wave from left to right that is one zone as wide as the picture, with the stages at equal distances
/// and the gates between the zones.
/// </summary>
static class MapRoad
{
    /// <summary>Width of a zone, and how far the road swings up and down.</summary>
    public const float ZoneWidth = 10.8f, Swing = 4.75f, Middle = 0.25f;

    const float WavesPerZone = 1.5f;
    const int StopsPerZone = ZoneGates.ZoneSize + 1, Samples = 600;

    /// <summary>How far along a zone its stops lie, as a share of its width; the gate is the last.</summary>
    static readonly float[] stops = Measure();

    /// <summary>Place of a stop, counted over all zones with their gates; a broken number lies between two stops.</summary>
    public static Vector2 At(float stop)
    {
        var zone = (int)MathF.Floor((stop + 1) / StopsPerZone);
        var within = stop + 1 - zone * StopsPerZone;
        var index = Math.Min((int)within, StopsPerZone - 1);
        var share = Maths.Lerp(stops[index], stops[index + 1], within - index);
        return new Vector2((zone + share) * ZoneWidth, Height(share) * (zone % 2 == 0 ? 1 : -1) + Middle);
    }

    public static float StopOf(int stage) => stage + stage / ZoneGates.ZoneSize;
    public static Vector2 Stage(int stage) => At(StopOf(stage));
    public static Vector2 Gate(int gate) => new(ZoneWidth * (gate + 1), Middle);

    // A sine of a sine has wide turns, where the stages don't crowd.
    static float Height(float share) => -MathF.Sin(MathF.Sin(share * WavesPerZone * MathF.Tau) * MathF.PI / 2) * Swing;

    static float[] Measure()
    {
        var lengths = new float[Samples + 1];
        for (var i = 1; i <= Samples; i++)
        {
            var (from, to) = ((i - 1) / (float)Samples, i / (float)Samples);
            lengths[i] = lengths[i - 1] + new Vector2(ZoneWidth / Samples, Height(to) - Height(from)).Length();
        }
        var found = new float[StopsPerZone + 1];
        for (var (stop, i) = (1, 0); stop <= StopsPerZone; stop++)
        {
            while (i < Samples && lengths[i] < lengths[Samples] * stop / StopsPerZone)
                i++;
            found[stop] = i / (float)Samples;
        }
        return found;
    }
}
