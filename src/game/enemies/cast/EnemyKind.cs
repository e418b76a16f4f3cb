using System.Linq;

namespace Quorvane.Enemies;

/// <summary>One row of the cast.</summary>
/// <param name="Health">Its hit points before the run makes it tougher; 0 for those that bring their own.</param>
/// <param name="From">The lowest stage index for which a generated layout may use it; -1: only where a layout names it.</param>
/// <param name="Speed">Units a second, before the run makes it faster.</param>
public sealed record EnemyKind(int Id, string Name, float Health, int From, Mover Mover, float Speed, params Mount[] Guns)
{
    /// <summary>Size of its drawing.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Share of the drawing that can be hit.</summary>
    public float Body { get; init; } = 0.8f;
    public float Armor { get; init; }

    /// <summary>Who neither aims at it nor counts it.</summary>
    public Ignorer IgnoredBy { get; init; }

    /// <summary>Pool ids of its explosions; null: by its size.</summary>
    public int[]? Explosions { get; init; }

    /// <summary>A machine of the road: shots stop at it and never break it, and touching it alone does nothing.</summary>
    public bool IsWall { get; init; }

    /// <summary>It ends only after its death clip.</summary>
    public bool DiesSlowly { get; init; }

    /// <summary>What is added to make it special.</summary>
    public Action<EnemyParts>[] Extras { get; init; } = [];

    public bool IsLethal => Extras.Contains(EnemyExtras.Lethal);
    public bool IsPinned => Mover == Mover.Pin;
    public string Art => "enemies/" + Name;
}
