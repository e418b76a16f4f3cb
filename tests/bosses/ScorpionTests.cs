/*
 * Checks the tails' glands over two rounds. The first round passes without a kill; in the second
 * the glands are shot one by one, each raising countTailDie, and the last one must end the attack
 * and send the tails back to their points.
 */
using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class ScorpionTests() : BossFight<MB4_Director>(37004)
{
    [Fact]
    public void Shot_glands_draw_their_tails_back_each_counts_once_and_the_last_ends_the_attack()
    {
        for (var round = 0; round < 2; round++)
        {
            Until(() => director.allTails.All(tail => tail.Child(1).ActiveInTree));
            // In the first round they are drawn back alive, so they are armed a second time.
            if (round == 0)
            {
                Until(() => !director.allTails[0].Child(1).ActiveInTree);
                continue;
            }
            field.Run(3);
            for (var i = 0; i < director.allTails.Length; i++)
            {
                // The counter equals the number of glands already shot, so it reads 0 before the
                // first kill, 1 before the second, and so on.
                Assert.Equal(i, director.countTailDie);
                Kill(director.allTails[i].Child(1));
            }
        }
        Assert.Equal(director.allTails.Length, director.countTailDie);
        field.Run(0.1f);
        Assert.Equal("DrawBack", director.anim.State);
        field.Run(1);
        // The child at crtIndex holds the set of points now in use, and tail i belongs on point i
        // of that set.
        for (var i = 0; i < director.allTails.Length; i++)
            Assert.Equal(director.parentPoints.Child(director.crtIndex).Child(i).Position, director.allTails[i].Position);
    }
}
