using System.Linq;

namespace Quorvane.Data;

/// <summary>The ten abilities of one basic stat of the tech lab, in the order in which they open.</summary>
public sealed class Tech_Ability_Data
{
    /// <summary>Drawing, tier printed on it, and kind: the second kind of each stat is 1.</summary>
    public sealed record Ability_Data(string Sprite, int Level, int TypeIndex);

    /// <summary>One entry a basic stat. Each has two kinds of ability with five tiers.</summary>
    public static readonly Tech_Ability_Data[] All =
    [
        new(0, "0001011011"),
        new(1, "0010110101"),
        new(2, "0010110101"),
        new(3, "0010101101"),
        new(4, "0101010101"),
    ];

    public readonly Ability_Data[] listDatas;

    Tech_Ability_Data(int stat, string kinds) => listDatas = kinds
        .Select((kind, i) => new Ability_Data($"icons/tech/{stat}-{i}", kinds[..(i + 1)].Count(k => k == kind), kind - '0'))
        .ToArray();
}
