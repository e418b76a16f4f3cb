namespace Quorvane.Enemies;

/// <summary>Everything that one stretch of the map brings.</summary>
public sealed class WaveLayout(float length, float start, List<WaveRecord> records)
{
    /// <summary>Where the next layout begins.</summary>
    public float Length { get; } = length;

    /// <summary>Height of the marker that lets drone cards drop, in the last layout of a map.</summary>
    public float Start { get; } = start;
    public List<WaveRecord> Records { get; } = records;

    /// <summary>Pool ids of all enemies.</summary>
    public int[] EnemyIds { get; } = CollectIds(records);

    static int[] CollectIds(List<WaveRecord> records)
    {
        var ids = new List<int>();
        foreach (var record in records)
            foreach (var enemy in record.Enemies)
                ids.Add(enemy.Id);
        return [.. ids];
    }
}
