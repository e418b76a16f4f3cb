/*
 * Checks what a hit costs the ship: reduction, the last stand, shields, use items and touching
 * enemies. The tests build a Flight, change static game data or ship parts, and then either strike
 * through Flight.Hit, which returns the health lost, or let frames run until bodies meet. Results
 * are read from the static health and from the event counts that Flight keeps.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Ship;
using Quorvane.Stage;
using Quorvane.Tests.Combat;

namespace Quorvane.Tests.Ship;

/// <summary>
/// Health, abilities and use items are static, so these tests must not run beside others that use
/// them. xUnit runs the tests of one collection one after another.
/// </summary>
[Collection("Host")]
public class DamageTests
{
    /// <summary>
    /// Armor works on the uncut damage: 37.9 × 1.5 = 56.85 gives 56, while 37 × 1.5 would give 55.
    /// The abilities then work on whole points, with their shares added: 37 × 0.4 = 14.8 gives 14.
    /// A hit of zero still raises the damage event once.
    /// </summary>
    [Theory]
    [InlineData(37.9f, 0, 37)]
    [InlineData(37.9f, 100, 18)]
    [InlineData(37.9f, -100, 56)]
    [InlineData(37.9f, 0, 14, 9, 10)]   // a fifth and two fifths less
    [InlineData(0, 0, 0)]
    public void A_hit_is_reduced_and_cut_to_whole_points(float damage, float armor, float taken, params int[] abilities)
    {
        var flight = new Flight();
        GP_Datas.allAbilities.AddRange(abilities);
        flight.target.heathScript.Armor = armor;
        Assert.Equal(taken, flight.Hit(damage));
        Assert.Equal(1, flight.Count(EventID.OnPlayerTakeDamage));
    }

    /// <summary>
    /// A twentieth of the 500 points is 25, however large the hit. The second hit finds the last
    /// stand spent.
    /// </summary>
    [Fact]
    public void The_first_deadly_hit_of_a_stage_leaves_a_twentieth_and_the_next_one_kills()
    {
        var flight = new Flight();
        flight.Hit(9999);
        Assert.Equal(25, Player_Health.CurrentHealth);
        Assert.True(flight.target.IsAlive());
        flight.Hit(9999);
        Assert.Equal((0, false, 1), (Player_Health.CurrentHealth, flight.target.IsAlive(), flight.Count(EventID.OnPlayerDie)));
    }

    [Fact]
    public void Only_attackers_that_ignore_it_break_a_shield_and_after_victory_nobody_does()
    {
        var flight = new Flight();
        flight.ship.playerAbilityScript.ActiveShield(true);
        // The tuple is evaluated from left to right, so the plain hit meets the shield first and
        // the piercing one follows while it is still up.
        Assert.Equal((0, 10), (flight.Hit(10), flight.Hit(10, true)));
        flight.ship.playerAbilityScript.ActiveShield(false);
        Assert.Equal(10, flight.Hit(10));
        flight.ship.playerIngameScript.IsOnShield = true;
        // This flag stops even a hit that ignores invincibility, unlike the ability shield above.
        Assert.Equal(0, flight.Hit(10, true));
        flight.ship.playerIngameScript.IsOnShield = false;
        flight.target.SetVictory();
        Assert.Equal(0, flight.Hit(10, true));
    }

    [Fact]
    public void The_droid_item_calls_the_collecting_droid_once()
    {
        var flight = new Flight(prepare: () => GP_Datas.listUseItems[0] = true);
        flight.target.Startup();
        // The second start must find the item already spent, or a second droid would appear.
        flight.target.Startup();
        var pooled = new List<ObjectPool>();
        Scenes.All(pooled);
        Assert.Single(pooled, one => one.id == 101);
    }

    [Fact]
    public void The_shield_item_swallows_one_hit_and_clears_the_bullets_round_the_ship()
    {
        var flight = new Flight(prepare: () => GP_Datas.listUseItems[2] = true);
        flight.target.Startup();
        var bullet = Shots.Launch(81001, Vector3.Zero, 180, null, BulletForceType.Enemy, null, Layer.Player, 0.1f, 9, null, null, false)!;
        // The first hit uses up the shield, so the second costs its full 10 points at once,
        // without a frame between them.
        Assert.Equal((0, 10), (flight.Hit(10), flight.Hit(10)));
        flight.Run(0.6f);
        Assert.False(bullet.ActiveInTree);
        Assert.False(GP_Datas.listUseItems[2]);
    }

    [Theory]
    [InlineData(30000, 60, true)]
    [InlineData(30032, 475, false)]   // deadly, and it stays; the last stand saves the ship
    [InlineData(36001, 0, false)]
    [InlineData(37001, 60, false)]
    public void Ramming_costs_a_sixth_of_the_enemy_and_ends_it(int id, float taken, bool ends)
    {
        var flight = new Flight();
        // Without this the ship's own fire could wear the enemy down before they touch.
        flight.Weapon.StopAttack();
        var enemy = Dummy.Put(0, -5);
        enemy.health = 360;
        enemy.Object.Add<ObjectPool>().id = id;
        enemy.Object.Add<Sub_Object>();
        flight.Run(0.1f);
        Assert.Equal((500 - taken, ends), (Player_Health.CurrentHealth, !enemy.IsAlive()));
    }

    [Fact]
    public void Leaning_on_a_rock_hurts_once()
    {
        var flight = new Flight();
        flight.Weapon.StopAttack();
        Meet(30016, new Vector3(0, -5, 8));
        // Thirty frames of contact must count as one hit, not one for each frame.
        flight.Run(0.5f);
        Assert.Equal(1, flight.Count(EventID.OnPlayerTakeDamage));
    }

    [Fact]
    public void The_touch_of_an_electric_jellyfish_silences_the_ship()
    {
        var flight = new Flight();
        flight.Weapon.StopAttack();
        Meet(30059, new Vector3(0, -3, 8));
        flight.Run(2);
        Assert.Equal((1, 500), (flight.Count(EventID.LockSkills), Player_Health.CurrentHealth));
    }

    /// <summary>
    /// Takes the enemy from the pool by id. An id without an Enemy_Sub ends the test with an
    /// exception.
    /// </summary>
    static void Meet(int id, Vector3 place) => PoolingManager.GetObject(id)!.Get<Enemy_Sub>()!.SetPosition(place);
}
