using System.Linq;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;
using Quorvane.Tests.Combat;

namespace Quorvane.Tests.Ship;

[Collection("Host")]
public class WeaponTests
{
    const int Never = 5;

    [Theory]
    [InlineData(10001, 0, 1)]
    [InlineData(10001, 2, 2)]
    [InlineData(10001, 9, 3)]
    [InlineData(10002, 0, 3)]
    [InlineData(10002, 1, 4)]
    [InlineData(10002, 6, 5)]
    [InlineData(10003, 0, 1)]
    [InlineData(10003, 5, 3)]
    [InlineData(10009, 1, 3)]
    [InlineData(10010, 4, 5)]
    [InlineData(10011, 1, 3)]
    [InlineData(10011, 3, 7)]
    public void More_power_brings_more_shots(int id, int power, int shots)
    {
        var flight = new Flight(id);
        Player_Ingame.Level = power;
        flight.Weapon.StartAttack(false);
        // Those of the last ship appear one after another.
        flight.Run(id == 10011 ? 0.32f : 1 / 60f);
        var bullets = new List<IBullet>();
        Scenes.All(bullets);
        Assert.Equal(shots, bullets.Count);
        Assert.Empty(Log.Errors);
    }

    [Theory]
    [InlineData(10001)]
    [InlineData(10002)]
    [InlineData(10003)]
    [InlineData(10004)]
    [InlineData(10005)]
    [InlineData(10006)]
    [InlineData(10007)]
    [InlineData(10008)]
    [InlineData(10009)]
    [InlineData(10010)]
    [InlineData(10011)]
    public void Every_ship_hurts_what_is_before_it_and_falls_silent_at_a_shock(int id)
    {
        var flight = new Flight(id, prepare: () => Player_Saved_Datas.SetPlayerRank(id, 4));
        flight.target.UnlockSpecialCannon();
        flight.Weapon.StartAttack(true);
        Dummy[] targets = [Dummy.Put(0, -3, radius: 1), Dummy.Put(-2, -4, radius: 1), Dummy.Put(0, 6, radius: 1)];
        flight.Run(4);
        Assert.True(Taken() > 0);

        flight.ship.PostEvent(EventID.EMPAttack);
        flight.Run(2.5f);
        var taken = Taken();
        flight.Run(0.4f);
        Assert.Equal(taken, Taken());
        flight.Run(4);
        Assert.True(Taken() > taken);
        Assert.Equal((1, 1), (flight.Count(EventID.LockSkills), flight.Count(EventID.UnlockSkills)));
        Assert.Empty(Log.Errors);

        float Taken() => targets.Sum(target => target.taken);
    }

    [Fact]
    public void Every_ship_with_guns_keeps_hitting_what_is_straight_ahead()
    {
        foreach (var id in Enumerable.Range(10001, 11).Where(id => id != 10006))
        {
            var flight = new Flight(id);
            var target = Dummy.Put(0, 4, radius: 1);
            flight.Run(5);
            Assert.True(target.hits > 1, $"{id}: {target.hits}");
        }
    }

    /// <param name="ahead">The lowest rank that has a main cannon.</param>
    /// <param name="aside">The lowest at which some of it steers; before it the ship has to fly under its target.</param>
    [Theory]
    [InlineData(10001, 0, Never)]
    [InlineData(10002, 0, Never)]
    [InlineData(10003, 0, 3)]
    [InlineData(10004, 0, 3)]
    [InlineData(10005, 0, 0)]
    [InlineData(10006, 2, 2)]
    [InlineData(10007, 0, 0)]
    [InlineData(10008, 0, Never)]
    [InlineData(10009, 0, 3)]
    [InlineData(10010, 0, 0)]
    [InlineData(10011, 0, 0)]
    public void The_main_cannon_hits_far_ahead_and_to_the_side_at_every_rank_and_in_super_power(int id, int ahead, int aside)
    {
        var missed = new List<string>();
        for (var rank = ahead; rank <= 4; rank++)
            foreach (var isSuper in (bool[])[false, true])
                foreach (var x in (float[])[0, 4])
                    if (MainCannonHits(id, rank, isSuper, -6, x, rank >= aside ? 0 : x) == 0)
                        missed.Add($"rank {rank}, super {isSuper}, x {x}");
        Assert.Empty(missed);
    }

    [Theory]
    [InlineData(10005, 10)]
    [InlineData(10007, 15)]
    [InlineData(10011, 15)]
    public void A_fan_that_leaves_backwards_hits_in_full_from_the_lowest_flight(int id, int missiles)
    {
        Assert.Equal(missiles, MainCannonHits(id, 4, false, -8, 3));
        Assert.Equal(missiles, MainCannonHits(id, 4, true, -8, 3));
    }

    [Theory]
    [InlineData(10003)]
    [InlineData(10009)]
    public void The_extra_shots_gather_at_both_wings(int id)
    {
        var flight = new Flight(id, prepare: () => Player_Saved_Datas.SetPlayerRank(id, 4));
        flight.target.UnlockSpecialCannon();
        flight.Weapon.StartAttack(true);
        Assert.True(flight.host.RunUntil(() => Scenes.First<Bullet_Player3>() != null, 300));
        flight.Run(0.4f);
        var shots = new List<Bullet_Player3>();
        Scenes.All(shots);
        Assert.Equal((2, 2), (shots.Count(shot => shot.Position.X < -0.5f), shots.Count(shot => shot.Position.X > 0.5f)));
    }

    [Fact]
    public void A_charge_that_ends_behind_another_ship_leaves_no_weapon_silent()
    {
        var flight = new Flight(10002, 10005);
        var charge = flight.root.GetInChildren<Player_TouchAbility>()!;
        charge.StartSkill();
        charge.BurstSkill();
        for (var i = 0; i < 2; i++)
        {
            flight.ship.ChangePlayerTypes(false, null);
            flight.Run(3);
        }
        var target = Dummy.Put(0, 5);
        flight.Run(1);
        Assert.Equal((10002, true), (flight.Weapon.id, target.hits > 0));
    }

    [Fact]
    public void Super_power_doubles_a_hit_and_adds_up_in_time()
    {
        var flight = new Flight();
        flight.Weapon.SuperPowerUp();
        flight.Weapon.SuperPowerUp();
        var target = Dummy.Put(0, 3, radius: 1);
        flight.Run(1);
        Assert.Equal(2 * flight.Weapon.GetWingCannonDamage, target.taken / target.hits, 0.1f);
        flight.Run(10);
        Assert.True(flight.Weapon.isSuper);
        flight.Run(2.5f);
        Assert.False(flight.Weapon.isSuper);
    }

    [Fact]
    public void A_turn_of_the_main_cannon_has_one_volley_more_for_each_pick()
    {
        var flight = new Flight(prepare: () => GP_Datas.allAbilities.AddRange([4, 4]));
        flight.target.UnlockSpecialCannon();
        flight.Weapon.StartAttack(true);
        flight.Run(0.6f);
        var thrown = new List<Bullet_Bumerang>();
        Scenes.All(thrown);
        Assert.Equal(9, thrown.Count);
    }

    [Fact]
    public void Drone_skills_hurt_bosses_whose_hit_boxes_point_elsewhere()
    {
        var flight = new Flight(prepare: () => Drone_Saved_Datas.SetDroneUsed(0, 20001));
        var boss = Dummy.Put(50, 0);
        var box = new SceneObject("hit box") { Layer = Layer.Enemy, Tag = Tag.Boss, Position = new Vector3(0, 3, 0) };
        box.Add<CircleCollider>().Radius = 2;
        box.Add<Obj_Collider>().rootTransform = boss.Object;
        flight.ship.UseDroneSkill(0);
        flight.Run(1);
        Assert.True(boss.taken > 0);
    }

    // With all its points and the wings with none, the main cannon is told apart by its damage.
    static int MainCannonHits(int id, int rank, bool isSuper, float y, float x, float shipX = 0)
    {
        var flight = new Flight(id, prepare: () =>
        {
            Player_Saved_Datas.SetPlayerRank(id, rank);
            Tech_Datas.SetTechStatPoints(1, 100);
        });
        flight.root.Position = new Vector3(shipX, y, 5);
        var target = Dummy.Put(x, 6);
        target.least = 0.99f * flight.Weapon.GetMainCannonDamage;
        Assert.True(target.least > 3 * flight.Weapon.GetWingCannonMaxPowerDamage);
        if (isSuper)
            flight.Weapon.SuperPowerUp();
        flight.Weapon.StartAttack(true);
        flight.Run(2.5f);
        return target.hits;
    }
}
