namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the furnace chain that it may come in.</summary>
public sealed class MB9_Animations : BossClips;
