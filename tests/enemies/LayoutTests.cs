using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Tests.Enemies;

[Collection("Host")]
public class LayoutTests
{
    // All at once: what one releases must not depend on the others, and a hundred battles cost little more than one.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_layout_ends_and_leaves_nothing_behind(bool kills)
    {
        var field = new Battlefield();
        var ended = 0;
        field.Record.RegisterListener(EventID.WaveEndedEvent, _ => ended++);
        var layouts = WaveLayouts.Known().ToList();
        foreach (var (number, challenge) in layouts)
            field.Add(WaveLayouts.Get(number, challenge), $"{challenge}/{number}");

        var everything = new Damager(1e12f);
        var bodies = new List<Obj_Collider>();
        var enemies = field.Record.listActiveEnemies;
        for (var second = 0; second < 200 && (ended < layouts.Count || enemies.Count > 0); second++)
        {
            field.Run(1);
            // Bosses never leave by themselves, and are hurt where their turn lets them be hurt.
            bodies.Clear();
            foreach (var enemy in enemies)
                if (kills || enemy.Get<IPooling>()!.GetID() is > 39000 or > 37000 and < 38000)
                {
                    enemy.GetAll(bodies);
                    enemy.Get<MB6_Director>()?.parentAlls.GetAll(bodies);
                }
            foreach (var body in bodies)
                if (body.Get<Collider>() is { IsActive: true })
                    body.GetIDamageable()?.TakeDamage(everything, false);
        }
        Assert.Equal(layouts.Count, ended);
        Assert.Equal(layouts.Sum(one => WaveLayouts.Get(one.Number, one.Challenge).EnemyIds.Length), field.Record.spawnCount);
        Assert.Equal([], Log.Warnings);
        Assert.Equal([], enemies.Select(enemy => $"{enemy} at {enemy.Position}"));
        Assert.Equal([], Log.Errors);
    }
}
