namespace Quorvane.Core;

/// <summary>Coins that burst out of an object.</summary>
public sealed record BurstGold(int burstCoins, SceneObject parent);
