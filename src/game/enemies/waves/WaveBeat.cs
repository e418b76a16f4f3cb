namespace Quorvane.Enemies;

/// <summary>A group of records that belong together, for generated layouts from a stage index on.</summary>
public sealed record WaveBeat(string Name, int From)
{
    /// <summary>Their heights count from the beat.</summary>
    public List<WaveRecord> Records { get; } = [];
}
