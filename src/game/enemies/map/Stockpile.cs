using System.Linq;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Fills the pool before a battle with about as much as the battle has in the air at once: making it later would cost frames.</summary>
static class Stockpile
{
    const int MostOfAnEnemy = 16;

    public static void LayCommon()
    {
        foreach (var id in Templates.Ids)
            PoolingManager.Prepare(id, Common(id));
    }

    public static void LayFor(IEnumerable<int> layouts)
    {
        foreach (var (id, count) in layouts.Distinct().SelectMany(number => WaveLayouts.Get(number, WaveLayouts.CurrentFolder).EnemyIds).CountBy(id => id))
            PoolingManager.Prepare(id, Data.EnemyIds.IsBossOrMiniBoss(id) ? 1 : Math.Min(count, MostOfAnEnemy));
    }

    static int Common(int id) => id switch
    {
        >= 101 and <= 103 => 1, // droids
        70001 or 70002 => 120, // coins
        >= 70001 and <= 71999 => 3, // other pick-ups
        >= 81001 and <= 81012 => 64, // the shots of ordinary enemies
        82003 or 82004 => 72, // blades, which are thrown the fastest
        >= 80001 and <= 88999 => 8, // other shots
        91008 or 91009 => 40, // explosions of small and middling machines
        90003 or 91001 or 91002 or 91018 => 14, // sparks, small blows, glints
        91005 or 91006 => 1, // the great explosions
        >= 91001 and <= 91999 => 5,
        >= 90001 and <= 90999 or >= 93001 and <= 93099 or >= 95001 and <= 95099 => 2, // other effects, the icons that fly into the display, words
        _ => 0,
    };
}
