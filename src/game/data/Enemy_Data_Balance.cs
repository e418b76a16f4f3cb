using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Data;

/// <summary>What a kill is worth, by the enemy's pool id.</summary>
public static class Enemy_Data_Balance
{
    /// <summary>Enemies that guns looking for a target pass over.</summary>
    public static readonly HashSet<int> listStaticEmemies = Cast.AllIgnoredBy(Ignorer.Drones);

    /// <summary>Coins that burst out of the enemy. Parts of bosses have id 0; ordinary enemies pay once in five times.</summary>
    public static int GetBonusCoin(int id)
    {
        switch (id)
        {
            case > 90000:
                return 0;
            case 38001:
                return 10;
            case 39001:
                return 200;
            case > EnemyIds.Bosses and < EnemyIds.End:
                return 450;
            case > EnemyIds.Giants and < EnemyIds.MiniBosses:
                return 120;
            case > EnemyIds.MiniBosses and < EnemyIds.Specials:
                return 250;
            case 0:
                var coins = Chance.Range(20, 50);
                var less = GameMode.IsCampaign && Stage_Datas.StageCurrent == 59
                    || GameMode.playMode == PlayMode.FightBoss && GameMode.indexBoss == 5;
                return less ? (int)(coins * 0.6f) : coins;
            default:
                return Chance.Range(0, 5) == 1 ? Chance.Range(0, (int)((1 + 0.1f * Stage_Datas.ModeCurrent) * 11)) : 0;
        }
    }

    /// <summary>Drone experience.</summary>
    public static int GetBonusExp(int id) => id < EnemyIds.Heavy ? 6 : id < EnemyIds.Giants ? 10 : 30;

    /// <summary>Score of the versus mode.</summary>
    public static int GetPVPScore(int id) => id switch
    {
        < EnemyIds.Heavy => 6,
        < EnemyIds.Giants => 10,
        < EnemyIds.MiniBosses => 30,
        < EnemyIds.Specials => 100,
        > EnemyIds.Bosses and < EnemyIds.End => 200,
        _ => 10,
    };
}
