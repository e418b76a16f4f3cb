namespace Quorvane.Combat;

/// <summary>Whose bullet it is: fired at the player's side, or by it.</summary>
public enum BulletForceType { Enemy, Ally }
