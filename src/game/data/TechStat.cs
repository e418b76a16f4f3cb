namespace Quorvane.Data;

/// <summary>The stats of the tech lab, by the numbers under which they are saved.</summary>
public static class TechStat
{
    public const int Health = 0, MainCannon = 1, WingCannons = 2, Magnet = 3, SecretWeapon = 4;

    /// <summary>The talents.</summary>
    public const int Bomb = 5, Rockets = 6, Stun = 7, Invisibility = 8, Laser = 9, MegaBomb = 10;
}
