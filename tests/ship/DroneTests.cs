/*
 * Checks the drones that accompany the ship: pace and damage of their fire, the cool-down of their
 * skills, and the dome skill of drone 20002. A drone is either made directly in a slot of the
 * ship, or written into the saved data by the prepare step, which runs before Flight builds the
 * ship. The tests then run frames and read dummies, cool-downs or the bullets still in the field.
 */
using Quorvane.Combat;
using Quorvane.Data;
using Quorvane.Tests.Combat;

namespace Quorvane.Tests.Ship;

[Collection("Host")]
public class DroneTests
{
    /// <param name="least">Hits within eight seconds, as many as its pace allows.</param>
    [Theory]
    [InlineData(20001, 3, 3)]
    [InlineData(20002, 3, 3)]
    [InlineData(20003, 4, 4)]
    [InlineData(20004, 60, 200)]
    [InlineData(20005, 33, 38)]
    [InlineData(20006, 3, 3)]
    [InlineData(20007, 4, 4)]
    [InlineData(20008, 60, 200)]
    [InlineData(20009, 33, 38)]
    public void A_drone_fires_at_its_own_pace_with_its_own_damage_until_the_victory(int id, int least, int most)
    {
        var flight = new Flight();
        // With the ship's weapon silent, the hits on the dummy come from the drone alone.
        flight.Weapon.StopAttack();
        var slot = flight.ship.parentDrones.Child(0);
        var target = Dummy.Put(slot.Position.X, 0);
        Templates.Make("Prefabs/Drones/Drone_" + id, slot);
        // Stops just short of eight seconds, so a shot due exactly then does not blur the count.
        flight.Run(7.9f);
        Assert.InRange(target.hits, least, most);
        // The average damage of a hit. The range check before it ensures that the divisor is not
        // zero.
        Assert.Equal(Drone_Get_Datas.GetBaseDamage(id, -1), target.taken / target.hits, 0.5f);

        flight.ship.SetVictory();
        // Beams get one second to go out, and bullets already in flight get four more to leave the
        // field.
        flight.Run(1);
        Assert.Empty(BeamLine.Lit);
        var bullets = new List<IBullet>();
        flight.Run(4);
        Scenes.All(bullets);
        Assert.Empty(bullets);
    }

    [Fact]
    public void The_ship_keeps_a_cool_down_for_each_slot_that_has_a_drone()
    {
        var flight = new Flight(prepare: () => Drone_Saved_Datas.SetDroneUsed(0, 20001));
        var ingame = flight.ship.playerIngameScript;
        // A slot without a drone reports 0 and counts as ready.
        Assert.Equal((20, 0), (ingame.GetDroneAbilityCooldown(0), ingame.GetDroneAbilityCooldown(1)));
        // The 0.8 seconds that Flight spends on its entry do not count: 19.9 more leave the skill
        // unready, and 20.1 make it ready.
        flight.Run(19.9f);
        Assert.Equal((false, true), (ingame.IsDroneAbilityReady(0), ingame.IsDroneAbilityReady(1)));
        flight.Run(0.2f);
        Assert.True(ingame.IsDroneAbilityReady(0));
    }

    /// <summary>
    /// Four bullets hang in the middle, one allied and three hostile. Each heavy shot ends one, so
    /// two shots leave 4 - 2 = 2, and rank 2 fires none.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 2)]
    [InlineData(4, 2)]
    public void The_heavy_shots_of_the_dome_rise_up_the_middle_past_the_own_fire_and_end_bullets(int rank, int shots)
    {
        var flight = new Flight(prepare: () =>
        {
            Drone_Saved_Datas.SetDroneUsed(0, 20002);
            Drone_Saved_Datas.SetDroneRank(20002, rank);
        });
        // The ship stands aside at x = 4, which shows that the shots rise at x = 0 and not from
        // the ship.
        flight.root.Position = new Vector3(4, -5, 5);
        Hang(BulletForceType.Ally, -2);
        for (var i = 0; i < 3; i++)
            Hang(BulletForceType.Enemy, 2 * i);
        flight.ship.UseDroneSkill(0);
        flight.Run(6);
        var left = new List<Collider>();
        Assert.Equal(4 - shots, Physics.AllInBox(Vector2.Zero, new Vector2(1, 12), 0, Layer.Bullet, left));
        // The allied bullet hangs lowest, so the shots pass it first and must leave it alone.
        Assert.NotNull(Physics.At(new Vector2(0, -2), Layer.Bullet));

        static void Hang(BulletForceType force, float y) =>
            Shots.Launch(81003, new Vector3(0, y, 0), 0, null, force, null, Layer.Item, 0, 99, null, null, false);
    }
}
