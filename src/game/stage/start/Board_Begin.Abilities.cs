using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using static Quorvane.Data.RunAbility;

namespace Quorvane.Stage;

// Which abilities a run may start with, and what those do that act at once.
public sealed partial class Board_Begin
{
    const string Starts = "BeginPlayAbilityCount";
    const int EasyStarts = 9, FirstZoneIds = 14, IdsPerZone = 2;
    const int HighestPower = 10, NoStage = 999, LastPlainStage = 49;
    const float OverdriveDelay = 0.5f;

    /// <summary>What the first runs offer.</summary>
    static readonly int[] listStartAbilities = [PowerSurge, ExtraBarrel, HealingSkill, TitanHull, HeavyArmour, SharpWings, GreatReserve];

    /// <summary>What special stages offer after one defeat, and after two; after more it is either.</summary>
    static readonly int[] listRareAbilities2 =
    [
        PowerSurge, ExtraBarrel, HealingSkill, TitanHull, HeavyArmour, SharpWings, GreatReserve, QuickSkills,
        ShieldPiercer, ExtraLife, Hunter, Jammer, LastStand, RapidDrones, StormWeapons,
    ];
    static readonly int[] listRareAbilities3 = [ExtraBarrel, TitanHull, SharpWings, QuickSkills, ShieldPiercer, ExtraLife];
    static readonly int[] listStageFixed = [13, 18, 19, 21, 32, 36, 42, 46, 49];

    /// <summary>From this stage index on campaign runs begin with an ability too; there is no such stage.</summary>
    public static int stageUnlockAbilities = NoStage;

    /// <summary>Campaign runs lost in a row.</summary>
    public static int countDefeat;

    /// <summary>The abilities that the next box may offer, in order.</summary>
    public static List<int> GetListIndex()
    {
        var open = new List<int>();
        if (Store.GetInt(Starts) < EasyStarts)
            foreach (var id in listStartAbilities)
                AddOpen(id);
        else if (countDefeat != 0 && fixedForSpecialStage())
            foreach (var id in GetListRare())
                AddOpen(id);
        else
            for (var id = GameMode.IsLaterBossWave ? FieldRepair : OverdriveCell; id < ZoneRange; id++)
                AddOpen(id);

        if (Player_Ingame.Level >= HighestPower)
            open.Remove(PowerSurge);
        if (!Tech_Datas.HasOverdrive)
            open.RemoveAll(id => id is OverdriveCell or TwinCells);
        if (Tech_Datas.GetTechLabLevel() == Tech_Datas.MAX_LV_TECHLAB || Player_Attack.maxLv == HighestPower)
            open.RemoveAll(id => id is PowerReserve or GreatReserve);
        return open;

        void AddOpen(int id)
        {
            if (GP_Datas.GetNumberAbility(id) < GP_Datas.limitOfAbilities[id])
                open.Add(id);
        }
    }

    static bool fixedForSpecialStage() =>
        GameMode.IsCampaign
        && (GP_Setup.stageMode != 0 || GP_Setup.stageIndex > LastPlainStage || listStageFixed.Contains(GP_Setup.stageIndex));

    static int[] GetListRare()
    {
        var isWide = countDefeat == 1 || countDefeat != 2 && Chance.Range(0, 100) <= 50;
        return Array.FindAll(isWide ? listRareAbilities2 : listRareAbilities3, id => id < ZoneRange);
    }

    /// <summary>Each open zone brings two more abilities.</summary>
    static int ZoneRange =>
        Math.Min(IdsPerZone * Math.Min(Stage_Datas.ZoneUnlocked, Stage_Datas.MAX_ZONE_INDEX) + FirstZoneIds, GP_Datas.limitOfAbilities.Length);

    /// <summary>Runs on the record of the run, since the board is gone by then.</summary>
    static IEnumerable<Wait> SetStartAbility(int id)
    {
        var (record, ship) = (GP_Datas.Instance, GP_Datas.Instance.player);
        switch (id)
        {
            case FieldRepair:
                ship.GetInParents<IHealth>()?.GainHealth(Player_Get_Datas.GetStartHp());
                break;
            case OverdriveCell or TwinCells:
                yield return Wait.Seconds(OverdriveDelay);
                record.PostEvent(EventID.OnPlayerAddOverdrive, id);
                break;
            case PowerSurge:
                for (var i = 0; i < 3; i++)
                {
                    if (Player_Ingame.Level < Player_Attack.maxLv)
                        ship.GetInChildren<Player_Attack>()?.LevelUp();
                    record.PostEvent(EventID.OnPlayerUpdateLevel, Player_Ingame.Level);
                }
                break;
        }
    }

    [ProcessReset]
    static void ResetStatics() => (stageUnlockAbilities, countDefeat) = (NoStage, 0);
}
