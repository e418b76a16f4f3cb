using System.Linq;

namespace Quorvane.Enemies;

/// <summary>A group of records that belong together, for generated layouts from a stage index on.</summary>
public sealed record WaveBeat(string Name, int From)
{
    const int Crowd = 9;

    /// <summary>Their heights count from the beat.</summary>
    public List<WaveRecord> Records { get; } = [];

    /// <summary>A moment that a layout is built around: so many at once.</summary>
    public bool IsGreat => Records.Sum(record => record.Enemies.Count) >= Crowd;

    /// <summary>Only things on the ground: it lies under the other beats.</summary>
    public bool IsGround => Records.TrueForAll(record => record.Verb is Verb.Pin or Verb.Ground);

    /// <summary>Whether it holds a machine of the road, which missions would count though no shot breaks it.</summary>
    public bool HasMachines => Records.Exists(record => record.Enemies.Exists(enemy => enemy.IsWall && (enemy.IgnoredBy & Ignorer.Missions) == 0));
}
