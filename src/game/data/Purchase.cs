namespace Quorvane.Data;

/// <summary>How a press on a buying button ended. All but <see cref="Done"/> have changed nothing.</summary>
public enum Purchase { Done, Refused, NoStars, NoCoins, NoGems, NoExp, NoCards, NoWingCoins }
