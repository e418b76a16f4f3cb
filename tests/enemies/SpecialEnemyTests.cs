/*
 * Checks enemies with behaviour of their own, such as hunters, rockets and carriers, against a
 * ship that only records what hits it. The constructor gives the Battlefield's ship a Hull and a
 * collider that leads to it; Put places an enemy from the pool, and All gathers live components
 * from the scenes. Tests move the ship or the enemy, let frames pass and look at hits, positions
 * or new objects. Two tests stand apart: one on how hit points grow with the run, one on which
 * pictures may be loaded.
 */
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Tests.Enemies;

[Collection("Host")]
public class SpecialEnemyTests
{
    const int Dart = 30003, Carrier = 30008, Mine = 30009, Burster = 30012, Hunter = 30024, Jelly = 30030, Volt = 30059;

    /// <summary>
    /// Stands in the place of the player's health: it notes each hit and never dies, so a test can
    /// count hits after the first.
    /// </summary>
    sealed class Hull : Component, IDamageable
    {
        public readonly List<float> Hits = [];

        public void TakeDamage(Damager damager, bool ignoreInvincible) => Hits.Add(damager.damage);
        public void Destroyed() { }
    }

    readonly Battlefield field = new();
    readonly Hull hull;

    public SpecialEnemyTests()
    {
        hull = field.Ship.Add<Hull>();
        // Points the collider back at the ship, where the Hull is found.
        field.Ship.Add<Obj_Collider>().rootTransform = field.Ship;
    }

    SceneObject Put(int id, float x, float y)
    {
        var enemy = field.Take(id);
        enemy.Get<Enemy_Sub>()!.SetPosition(new Vector3(x, y, GameLayer.layerEnemy));
        return enemy;
    }

    static List<T> All<T>() where T : class
    {
        var all = new List<T>();
        Scenes.All(all);
        return all;
    }

    [Theory]
    [InlineData(PlayMode.Normal, 11, 0, 0.355f)]
    [InlineData(PlayMode.Normal, 12, 0, 0.378f)]
    [InlineData(PlayMode.Normal, 50, 1, 3.096f)]
    [InlineData(PlayMode.Normal, 99, 0, 12.675f)]
    [InlineData(PlayMode.FightBoss, 3, 2, 2.4638f)]
    [InlineData(PlayMode.Challange, 4, 0, 1.02f)]
    [InlineData(PlayMode.Survival, 0, 0, 0.5f)]
    [InlineData(PlayMode.PVP, 0, 0, 1)]
    public void Hit_points_grow_with_the_run(PlayMode mode, int level, int step, float factor)
    {
        (GameMode.playMode, Stage_Datas.StageCurrent, GameMode.indexBoss) = (mode, level, level);
        // Level and step are written wherever a mode may look for them, and before Put, so that
        // the enemy gets its health from this run. At factor 0.355 it is 650 * 0.355 = 230.75.
        Stage_Datas.ModeCurrent = GameMode.waveIndex = step;
        Board_Challange.SetChallangeLevel(0, level);
        Assert.Equal(650 * factor, Put(Dart, 0, 5).Get<IHealth>()!.GetStartHealth(), 0.1f);
    }

    [Theory]
    [InlineData(Mine, 3.5f, 0)]
    [InlineData(Mine, 2.5f, 1)]
    [InlineData(Jelly, 9, 1)]
    public void A_hunter_that_reaches_the_ship_hurts_it_once_and_is_gone(int id, float distance, int hits)
    {
        var hunter = Put(id, 0, field.Ship.Position.Y + distance);
        field.Run(8);
        // Hits of zero damage are left out of the count. From 3.5 away the mine stays where it is,
        // from 2.5 it strikes, so its reach lies between the two.
        Assert.Equal((hits, hits == 0), (hull.Hits.Count(damage => damage > 0), hunter.ActiveSelf));
    }

    [Fact]
    public void A_burster_near_the_ship_ends_in_a_ring_of_fragments()
    {
        var burster = Put(Burster, 0, 0);
        Assert.True(field.Host.RunUntil(() => !burster.ActiveSelf, 60));
        Assert.InRange(All<IBullet>().Count, 6, 9);
    }

    [Fact]
    public void The_electric_jellyfish_pulses_on_while_the_ship_dances_below_it()
    {
        var volt = Put(Volt, 0, 4);
        for (var frame = 0; frame < 600 && volt.Position.Y > 0.5f; frame++)
        {
            // Keeps the ship 2 below and swaps its side every 10 frames; a chase that started over
            // at each swap would never get down to 0.5.
            field.Ship.Position = volt.Position + new Vector3(frame / 10 % 2 == 0 ? 0.6f : -0.6f, -2, 0);
            field.Frame();
        }
        Assert.True(volt.Position.Y <= 0.5f, $"{volt.Position}");

        var shocks = 0;
        // Registered only now, so that shocks on the way down are not counted.
        field.Record.RegisterListener(EventID.EMPAttack, _ => shocks++);
        field.Ship.Position = volt.Position;
        field.Frame();
        Assert.Equal(1, shocks);
    }

    [Fact]
    public void A_rocket_waits_two_seconds_and_dives_where_the_ship_has_gone()
    {
        var rocket = field.Take(Hunter);
        rocket.Get<ITransform>()!.SetPositionAndAngle(new Vector3(0, 14, 0), -90);
        // Moved after the rocket was placed: it must aim at the end of its wait and not when it
        // appears.
        field.Ship.Position = new Vector3(3, -6, 0);
        field.Run(1.9f);
        Assert.Equal(14, rocket.Position.Y);
        field.Run(1);
        Assert.Equal(3, rocket.Position.X, 0.05f);
        Assert.True(rocket.Position.Y < 10);
    }

    [Fact]
    public void A_carrier_sends_three_without_loot_and_then_pauses()
    {
        var carrier = Put(Carrier, 0, 12);
        field.Run(3.1f);
        // The one found is the carrier itself; above the picture it sends nothing out.
        Assert.Single(All<Enemy_Sub>());
        carrier.Position = new Vector3(0, 6, 0);
        // A set gathered over all frames, so a child that leaves early still counts, and counts
        // once.
        var children = new HashSet<Enemy_Sub>();
        field.Host.RunUntil(() => All<Enemy_Sub>().Count > 1, 200);
        // 235 frames are just under four seconds: time for three children, while a fourth would
        // show that the pause is missing.
        for (var frame = 0; frame < 235; frame++, field.Frame())
            children.UnionWith(All<Enemy_Sub>().Where(enemy => enemy.Object != carrier));
        Assert.Equal(3, children.Count);
        Assert.All(children, child => Assert.False(child.IsBringItems));
    }

    [Theory]
    [InlineData("Earth.png", true)]
    [InlineData("Mars.png", false)]
    [InlineData("../languages/English.json", false)]
    [InlineData("https://example.org/Earth.png", false)]
    public void Only_a_picture_of_the_game_is_loaded(string name, bool loaded)
    {
        var sprite = new SceneObject("Picture").Add<Sprite>();
        // Starts with a known picture, so a refused name shows as the same art still in place,
        // neither replaced nor emptied.
        var before = sprite.Art = Assets.Get<Art>("enemies/rock");
        sprite.Add<LoadImages>().fileName = name;
        field.Frame();
        Assert.Equal((loaded, 0), (sprite.Art != before, field.Host.Errors));
        Assert.NotNull(sprite.Art);
    }
}
