namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the spotter when it has looked round.</summary>
public sealed class MB8_Animations : HunterAnimations;
