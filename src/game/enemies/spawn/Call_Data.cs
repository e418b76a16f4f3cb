namespace Quorvane.Enemies;

/// <summary>A spawn record: who is released, how fast, and along what.</summary>
public sealed class Call_Data : Component
{
    public SpawnTypes spawnType;

    /// <summary>Pool ids in the order of release; the last one repeats.</summary>
    public int[] listIdEnemies = [];

    /// <summary>Which of them carry a super power-up; those past the end don't.</summary>
    public bool[] listBringItems = [];

    /// <summary>How many are released; at least as many as are listed.</summary>
    public int number;

    /// <summary>Seconds between two of them.</summary>
    public float rate = 1;
    public Trellmark? pathScript;

    /// <summary>Its children mark places, or hold the points of one enemy each.</summary>
    public SceneObject? parentPoints;

    public int Count => Math.Max(number, listIdEnemies.Length);
    public int IdOf(int slot) => listIdEnemies[Math.Min(slot, listIdEnemies.Length - 1)];
    public bool BringsItems(int slot) => slot < listBringItems.Length && listBringItems[slot];

    /// <summary>The marker of an enemy; the last one serves all that have none.</summary>
    public SceneObject PointOf(int slot) =>
        parentPoints is not { } points ? Object : points.ChildCount == 0 ? points : points.Child(Math.Min(slot, points.ChildCount - 1));
}
