using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class ScorpionTests
{
    readonly Field field = new();
    readonly MB4_Director director;

    public ScorpionTests()
    {
        var boss = field.Take(37004);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        director = boss.Get<MB4_Director>()!;
    }

    [Fact]
    public void Shot_glands_draw_their_tails_back_each_counts_once_and_the_last_ends_the_attack()
    {
        for (var round = 0; round < 2; round++)
        {
            RunUntil(() => director.allTails.All(tail => tail.Child(1).ActiveInTree));
            // In the first round they are drawn back alive, so they are armed a second time.
            if (round == 0)
            {
                RunUntil(() => !director.allTails[0].Child(1).ActiveInTree);
                continue;
            }
            field.Run(3);
            for (var i = 0; i < director.allTails.Length; i++)
            {
                Assert.Equal(i, director.countTailDie);
                director.allTails[i].Child(1).Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);
            }
        }
        Assert.Equal(director.allTails.Length, director.countTailDie);
        field.Run(0.1f);
        Assert.Equal("DrawBack", director.anim.State);
        field.Run(1);
        for (var i = 0; i < director.allTails.Length; i++)
            Assert.Equal(director.parentPoints.Child(director.crtIndex).Child(i).Position, director.allTails[i].Position);
    }

    void RunUntil(Func<bool> done)
    {
        for (var i = 0; i < 60 * 60 && !done(); i++)
            field.Frame();
        Assert.True(done());
    }
}
