/*
 * Checks that effects return to the pool after their time or beyond the border, and that a
 * returned one can be shown again. Two tests use the game's own effects; the third registers
 * templates built by Timed, so that it knows their rules exactly.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class EffectTests
{
    [Fact]
    public void An_effect_goes_back_after_its_time_and_serves_again()
    {
        var range = new ShootingRange();
        var blast = Effects.Show(91009, Vector3.Zero)!;
        range.Run(0.9f);
        Assert.True(blast.ActiveInTree);
        range.Run(0.2f);
        Assert.False(blast.ActiveInTree);
        Assert.Same(blast, Effects.Show(91009, Vector3.One));
        // Half a second into its second showing the effect must still be there, so its time has to
        // start anew on reuse.
        range.Run(0.5f);
        Assert.True(blast.ActiveInTree);
    }

    [Fact]
    public void Every_effect_goes_back_to_the_pool()
    {
        var range = new ShootingRange();
        for (var id = 91001; id < 91100; id++)
        {
            if (!Templates.Has(id))
                continue;
            var parked = PoolingManager.ParkedCount;
            var shown = Effects.Show(id, Vector3.Zero)!;
            range.Run(3.5f);
            Assert.False(shown.ActiveInTree, $"{id} stays");
            // Being switched off isn't enough: the pool must also hold more objects than before
            // the effect was shown.
            Assert.True(PoolingManager.ParkedCount > parked, $"{id} is lost");
        }
    }

    [Fact]
    public void Fallen_effects_are_taken_back_each_time_and_timed_ones_also_in_a_pause_if_they_count_real_time()
    {
        var range = new ShootingRange();
        Templates.Add(990001, () => Timed(990001, PoolTypes.Border));
        Templates.Add(990002, () => Timed(990002, PoolTypes.Time));
        // The second pass gets the effect after it was taken back once, so the check of the border
        // must work again on reuse.
        for (var i = 0; i < 2; i++)
        {
            var fallen = Effects.Show(990001, new Vector3(0, -12, 0))!;
            range.Run(0.1f);
            Assert.True(fallen.ActiveInTree);
            fallen.Position = new Vector3(0, -12.1f, 0);
            range.Run(0.1f);
            Assert.False(fallen.ActiveInTree);
        }
        Time.Freeze("test");
        var notice = Effects.Show(990002, Vector3.Zero)!;
        // Game time stands still here, so only the real-time count of Timed can end the life of 1
        // s.
        range.Run(1.1f);
        Assert.False(notice.ActiveInTree);
    }

    static SceneObject Timed(int id, PoolTypes type)
    {
        var root = new SceneObject("effect");
        root.Add<ObjectPool>().id = id;
        root.Add<Sub_Effect>();
        var timer = root.Add<Effect_Timer>();
        (timer.poolType, timer.lifeTime, timer.unscaledTime) = (type, 1, true);
        return root;
    }
}
