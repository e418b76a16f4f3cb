using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class HawkTests
{
    readonly Field field = new();
    readonly Boss5_Director director;

    public HawkTests()
    {
        var boss = field.Take(39005);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        director = boss.Get<Boss5_Director>()!;
    }

    [Fact]
    public void The_attack_of_a_lost_gun_is_replaced_by_that_of_the_other()
    {
        foreach (var attack in new[] { "Attack2", "Attack3", "Attack2", "Attack4", "Attack1" })
            Assert.Equal(attack, NextAttack());
        Kill(director.allGunCanHitTurn1[0]);
        foreach (var attack in new[] { "Attack2", "Attack4", "Attack2", "Attack4" })
            Assert.Equal(attack, NextAttack());
    }

    [Fact]
    public void It_ends_its_attack_before_it_uses_its_claws_and_loses_them_with_its_wings()
    {
        NextAttack();
        foreach (var gun in director.allGunCanHitTurn1)
            Kill(gun);
        field.Run(0.5f);
        Assert.Equal("Attack2", director.animatorParent.State);
        Assert.Equal("Attack5", NextAttack());
        Assert.All(director.hideGunTurn2, bay => Assert.True(bay.ActiveInTree));

        foreach (var palm in director.allGunCanHitTurn2)
            Kill(palm);
        field.Run(0.1f);
        Assert.Equal("Attack6", director.animatorParent.State);
        Assert.All([.. director.allHandTurn2, .. director.hideGunTurn2], gone => Assert.False(gone.ActiveInTree));
        field.Run(8);
        Assert.True(director.moveScript.moving && director.lookatPlayer.Enabled);
    }

    [Fact]
    public void A_rocket_that_hits_nothing_bursts_into_fragments()
    {
        var gun = director.GetInChildren<Boss5_RocketBurst>(true)!;
        gun.OnBulletNormalDestroyed(gun.Object, Vector3.Zero);
        var bullets = new List<Bullet_Object>();
        Scenes.All(bullets);
        Assert.Equal([30, 90, 150, 210, 270, 330], bullets.Select(bullet => (int)MathF.Round((bullet.Object.Angle + 360) % 360)).Order());
    }

    string NextAttack()
    {
        var before = director.animatorParent.State;
        for (var i = 0; i < 600 && director.animatorParent.State == before; i++)
            field.Frame();
        return director.animatorParent.State is "Hidden" or "Appear" ? NextAttack() : director.animatorParent.State;
    }

    static void Kill(SceneObject part) => part.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);
}
