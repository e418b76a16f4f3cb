namespace Quorvane.Data;

/// <summary>The abilities that a run may start with, named as players see them; <c>txt_ability_info_N</c> says what each does.</summary>
public static class RunAbility
{
    public const int
        FieldRepair = 0, OverdriveCell = 1, TwinCells = 2, PowerSurge = 3, ExtraBarrel = 4, HealingSkill = 5, GuardedDrones = 6,
        TitanHull = 7, SideStep = 8, LightArmour = 9, HeavyArmour = 10, SharpWings = 11, PowerReserve = 12, GreatReserve = 13,
        QuickSkills = 14, ShieldPiercer = 15, ExtraLife = 16, Hunter = 17, FullRepair = 18, Jammer = 19, SkillMaster = 20,
        DroneFury = 21, LastStand = 22, TreasureHunt = 23, SharpEyes = 24, RapidDrones = 25, StormWeapons = 26, StrongWeapons = 27;
}
