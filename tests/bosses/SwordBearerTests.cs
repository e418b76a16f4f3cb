using Quorvane.Bosses;
using Quorvane.Bosses.First;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class SwordBearerTests
{
    readonly Field field = new();
    readonly Boss6_Director director;

    public SwordBearerTests()
    {
        var boss = field.Take(39006);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        director = boss.Get<Boss6_Director>()!;
    }

    [Fact]
    public void An_arm_takes_its_attack_along_and_is_passed_over_from_then_on()
    {
        foreach (var attack in new[] { "Attack2", "Attack3", "Attack1" })
            WaitFor(attack);
        Kill(director.allGunCanHitTurn1[0]);
        field.Run(0.1f);
        Assert.Equal("Attack2", director.animatorParent.State);
        foreach (var attack in new[] { "Attack3", "Attack2", "Attack3" })
            WaitFor(attack);
    }

    [Fact]
    public void Its_death_takes_back_the_swords_in_the_air_and_the_rings()
    {
        WaitFor("Attack2");
        foreach (var turn in new[] { director.allGunCanHitTurn1, director.allGunCanHitTurn2 })
        {
            foreach (var part in turn)
                Kill(part);
            field.Run(0.1f);
        }
        WaitFor("Attack6Loop");
        director.OnPunch();
        while (Count<Bullet_Sword>() < 8)
            field.Frame();
        Assert.Equal(1, Count<Circle_Scaler>());
        foreach (var part in director.allGunCanHitTurn3)
            Kill(part);
        field.Run(2);
        Assert.Equal((0, 0), (Count<Bullet_Sword>(), Count<Circle_Scaler>()));
    }

    void WaitFor(string attack)
    {
        var before = director.animatorParent.State;
        for (var i = 0; i < 600 && director.animatorParent.State == before; i++)
            field.Frame();
        if (director.animatorParent.State != attack && before is "Hidden" or "Appear" or "Attack6" or "PreAttack4")
            WaitFor(attack);
        Assert.Equal(attack, director.animatorParent.State);
    }

    static void Kill(SceneObject part) => part.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);

    static int Count<T>() where T : Component
    {
        var all = new List<T>();
        Scenes.All(all);
        return all.Count;
    }
}
