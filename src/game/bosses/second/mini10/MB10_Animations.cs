namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the great gunship that it may come in.</summary>
public sealed class MB10_Animations : HunterAnimations;
