/*
 * Holds compile-time constants only, with no state and no order of calls. The formulas for hull,
 * drone damage and drone cooldown multiply their constant by GP_Datas.GetNumberAbility, so stacks
 * add up instead of compounding, and zero stacks leave the base value unchanged.
 */
namespace Quorvane.Data;

// What each ship's weapon reads when it sets itself up, and what one stack of each ability of a run adds.
public static partial class Player_Get_Datas
{
    /// <summary>
    /// Both names carry the same id, so choosing between them changes nothing until one is edited.
    /// </summary>
    public const int p1_idBltNormal = 80159, p1_idBltPowerUp = 80159;
    public const float p1_startShotRate = 1, p1_startBltSpeed = 40, p1_speedMainCannonBlt = 30;

    public const int p2_idBltNormal = 80007, p2_idBltPowerUp = 80008;
    public const float p2_startShotRate = 0.15f, p2_startBltSpeed = 30, p2_speedMainCannonBlt = 30;

    public const int p3_idBltNormal = 80007, p3_idBltPowerUp = 80008;
    public const float p3_startShotRate = 0.15f, p3_startBltSpeed = 30, p3_speedMainCannonBlt = 30;

    public const int p4_idBltNormal = 80001, p4_idBltPowerUp = 80002;
    public const float p4_startShotRate = 0.08f, p4_startBltSpeed = 31, p4_superPowerUpShotRate = 0.05f, p4_superPowerUpBltSpeed = 36,
        p4_speedMainCannonBlt = 18;

    public const int p9_idBltNormal = 80124, p9_idBltPowerUp = 80125;
    public const float p9_startShotRate = 0.15f, p9_startBltSpeed = 30, p9_speedMainCannonBlt = 30;

    public const int p10_idBltNormal = 80007, p10_idBltPowerUp = 80125;
    public const float p10_startShotRate = 0.15f, p10_startBltSpeed = 30, p10_speedMainCannonBlt = 30;

    public const int p11_idBltNormal = 80152, p11_idBltPowerUp = 80153, p11_idBltMainCannon = 80154;
    public const float p11_startShotRate = 2.5f, p11_startBltSpeed = 60, p11_speedMainCannonBlt = 30;

    public const float abi5GainHp = 0.3f;
    /// <summary>
    /// Joins the Health gain in one sum: five points (0.9) and one stack give 500 * 2.9 = 1450.
    /// </summary>
    public const float abi7AddPlayerStartHp = 1;
    public const float abi8AddDodgeRate = 30;
    public const float abi9ReduceREDDmg = 0.2f;
    public const float abi10ReduceREDDmg = 0.4f;
    public const float abi11AddWingCannonDmg = 1;
    /// <summary>
    /// One stack cuts the 90 seconds of a drone skill to 22.5; two would give a factor of -0.5,
    /// which GetDroneAbilityCooldown raises to 0.
    /// </summary>
    public const float abi14ReduceCooldown = 0.75f;
    public const float abi17AddPowerPerKill = 0.01f;
    public const float abi19ReduceEnemyShotRate = 0.35f;
    public const float abi20AddDmgSkillDrone = 1;
    /// <summary>
    /// Added to 1 before multiplying, so one stack triples a drone's shot damage and two make it
    /// fivefold.
    /// </summary>
    public const float abi21AddDmgDrone = 2;
    public const float abi22AddAgilityRate = 60;
    public const float abi23AddItemRate = 2;
    public const float abi24CritRate = 10;
    public const float abi25AddDroneShotRate = 2;
    public const float abi26AddDmgMelee = 2.9f;
    public const float abi27AddDmgMelee = 1;
}
