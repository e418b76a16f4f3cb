namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the heavy gunship when its clips end and when the big gun fires.</summary>
public sealed class MB7_Animations : HunterAnimations;
