/*
 * Flies in Survival mode and lets the same kind of boss come and be worn down twice, while
 * counting how long no music plays. The flight moves on one step at a time, so that the count
 * misses nothing.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class BossMusicTests
{
    [Theory]
    [InlineData(39001)]
    [InlineData(39002)]
    public void Survival_is_never_silent_for_long_after_a_boss(int id)
    {
        var flight = new Flight(new RunOptions { Survival = true, Preset = "everything", Invincible = true }).Start();
        // One after the other, as in a long run.
        for (var fight = 0; fight < 2; fight++)
        {
            var boss = PoolingManager.GetObject(id, new Vector3(0, 5.4f, 7))!;
            boss.SetActive(true);
            flight.Run(240);
            var (alive, silence) = (true, 0);
            Quorvane.Stage.GP_Datas.Instance.RegisterListener(EventID.OnEnemyDie, enemy => alive &= enemy != boss);
            for (var i = 0; i < 7200 && alive; i++)
            {
                flight.Run(1);
                // Any music sets the count back to 0, so after the loop it holds only the silence
                // that lasted when the boss died.
                silence = AudioManager.currentMusic == AllClipName.None ? silence + 1 : 0;
                if (i % 20 == 0)
                    Wear(boss);
            }
            Assert.False(alive);
            Assert.InRange(silence, 0, 240);
            flight.Run(2);
            Assert.NotEqual(AllClipName.None, AudioManager.currentMusic);
        }
    }

    /// <summary>
    /// Takes a quarter of its full health from the first part that can be hit, and does nothing
    /// while none is open, as during an entrance.
    /// </summary>
    static void Wear(SceneObject boss)
    {
        var proxies = new List<Obj_Collider>();
        boss.GetAll(proxies);
        var open = proxies.FirstOrDefault(one => one.Get<Collider>() is { Enabled: true } && one.GetIAlive()?.IsAlive() == true);
        open?.GetIDamageable()?.TakeDamage(new Damager(open.GetIHealth()!.GetStartHealth() / 4), false);
    }
}
