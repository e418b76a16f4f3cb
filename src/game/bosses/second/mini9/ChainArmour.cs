namespace Quorvane.Bosses.Second;

/// <summary>The lids over the hearths of the furnace chain. Each hearth that burns in the open drives it faster.</summary>
public sealed class ChainArmour : Armour
{
    /// <summary>Units a second that the chain gains with each.</summary>
    public float haste = 0.2f;

    protected override void OnLost() => Get<MB9_Director>()!.speed += haste;
}
