namespace Quorvane.Ship;

/// <summary>What a ship shows; the name of each is that of its clip.</summary>
public enum StateAnimationPlayer { Idle, Right, Left, Show, Hide }
