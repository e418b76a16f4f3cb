/*
 * Plays the boss at two levels and checks how it ends. The level is set before any turn is fought;
 * then each turn's guns are awaited and killed, and the last kill must start the right end
 * animation.
 */
using System.Linq;
using Quorvane.Bosses;
using Quorvane.Bosses.First;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class OlderRaiderTests() : BossFight<Boss_1_Attack>(39015)
{
    [Theory]
    [InlineData(TurnAnimation.BossLevel.TwoAttackTurn, 1, "RunAway")]
    [InlineData(TurnAnimation.BossLevel.ThreeAttackTurn, 3, "Die")]
    public void It_runs_away_after_one_turn_or_dies_after_three(TurnAnimation.BossLevel level, int turns, string end)
    {
        var animation = boss.Get<Boss_1_Animation>()!;
        animation.bossLevel = level;
        // Take limits the turns to those of the level: one fought turn leads to RunAway, three
        // lead to Die.
        foreach (var guns in new[] { director.listTurn1, director.listTurn2, director.listTurn3 }.Take(turns))
        {
            Until(() => guns.All(gun => gun.ActiveInTree));
            Assert.True(animation.hitCol.Enabled);
            Kill(guns);
        }

        // Directly after the last kill the end must play on track 0 and the hit collider must be
        // off, while the object goes inactive only later.
        Assert.Equal((end, false), (animation.skeAnim.Current(0), animation.hitCol.Enabled));
        Until(() => !boss.ActiveSelf, 4);
    }
}
