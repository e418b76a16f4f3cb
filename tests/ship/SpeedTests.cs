/*
 * Measures ships, drones, skills, boss turns and a supply crate at several paces and demands
 * nearly the same result in game time as at pace 1. A test hands Compare a list of ids and a
 * function that builds a new field, sets the pace and returns damage or seconds. Damage and Turn
 * do the measuring on the clock of the game, so a higher pace needs fewer frames for the same
 * span. Targets and bosses are set up by PutRow and Release.
 */
using System.Linq;
using Quorvane.Bosses;
using Quorvane.Bosses.First;
using Quorvane.Bosses.Second;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Tests.Combat;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Ship;

/// <summary>The speed of the game is how fast a battle is seen, never how it ends.</summary>
[Collection("Host")]
public class SpeedTests
{
    /// <summary>
    /// The share by which a result may differ: with 1000 at pace 1, anything from 970 to 1030
    /// passes.
    /// </summary>
    const float Tolerance = 0.03f;

    /// <summary>Those that can be chosen, and the one that may be left after a pause.</summary>
    static readonly float[] paces = [0.8f, 0.955f, 1.2f, 1.5f, 2];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_ship_deals_as_much_in_a_game_second(bool isSuper) => Compare(Enumerable.Range(10001, 11), (id, pace) =>
    {
        var flight = new Flight(id, prepare: () => Player_Saved_Datas.SetPlayerRank(id, 4));
        Player_Ingame.Level = 6;
        flight.target.UnlockSpecialCannon();
        // The saw and the blades reach only what is near.
        var targets = PutRow(0, id is 10006 or 10008 ? -3.5f : 2, 2, 1);
        if (isSuper)
        {
            flight.Weapon.SuperPowerUp();
            // Keeps the super power from running out within the 20 seconds measured.
            flight.Weapon.playerIngameScript!.timeToResetSuperPowerUp = float.MaxValue;
        }
        return Damage(flight, targets, pace, 20);
    });

    [Fact]
    public void Every_drone_deals_as_much_in_a_game_second() => Compare(Enumerable.Range(20001, 9), (id, pace) =>
    {
        var flight = new Flight();
        flight.Weapon.StopAttack();
        var slot = flight.ship.parentDrones.Child(0);
        Templates.Make("Prefabs/Drones/Drone_" + id, slot);
        // The drone settles for five seconds at the usual pace. The targets are placed only
        // afterwards, so earlier shots do not count.
        flight.Run(5);
        return Damage(flight, PutRow(slot.Position.X, 0, 2, 1), pace, 31);
    });

    /// <summary>The overdrive is counted as the skill of drone 0.</summary>
    [Fact]
    public void Every_skill_deals_as_much() => Compare(Enumerable.Range(20001, 5).Append(0), (id, pace) =>
    {
        var flight = new Flight(prepare: () =>
        {
            Drone_Saved_Datas.SetDroneUsed(0, id);
            Drone_Saved_Datas.SetDroneRank(id, 4);
        });
        // Set a second before the skill is used, and before there are targets, so that the result
        // reflects the skill and not the weapon.
        flight.Weapon.IsVictory = true;
        flight.Run(1);
        if (id == 0)
            flight.root.GetInChildren<Player_Ability>()!.AttackSkill();
        else
            flight.ship.UseDroneSkill(0);
        return Damage(flight, PutRow(0, 2, 2, 1), pace, 12);
    });

    [Fact]
    public void The_turns_of_bosses_last_as_long()
    {
        Compare([39001], (id, pace) => Turn<Boss1_Director>(id, pace, boss => boss.gun1Rotate[0].ActiveSelf));
        Compare([37005], (id, pace) => Turn<MB5_Director>(id, pace, boss => boss.class0Gun1.ActiveSelf));
        Compare([39009], (id, pace) =>
        {
            var (field, boss) = Release<Boss9_Director>(id, pace);
            field.Run(3);
            boss.animEvents.AttackDropDown();
            // The clock is read after the attack has been ordered, and the result is the time
            // until the sixteenth meteor has appeared.
            var (first, fallen, seen) = (Time.Now, 0, new List<Boss6_Sword>());
            Assert.True(field.Host.RunUntil(() => CountMeteors() == 16, 600));
            return Time.Now - first;

            int CountMeteors()
            {
                var now = new List<Boss6_Sword>();
                Scenes.All(now);
                // Runs at each check and adds those that were absent at the check before. A
                // running total is needed, since some may be gone before the last appears.
                fallen += now.Except(seen).Count();
                seen = now;
                return fallen;
            }
        });
    }

    [Fact]
    public void A_supply_opens_after_the_same_time() => Compare([38002], (id, pace) =>
    {
        var field = new Battlefield();
        var isOpen = false;
        field.Record.RegisterListener(EventID.GetSupply, _ => isOpen = true);
        // The ship waits one unit below the crate, so the result is the opening time and not the
        // time to reach it.
        field.Ship.Position = new Vector3(0, 4, 0);
        var crate = field.Take(id);
        crate.Position = new Vector3(0, 5, 8);
        crate.SetActive(true);
        Time.SetPace(pace);
        Assert.True(field.Host.RunUntil(() => isOpen, 600));
        // Returns the clock itself, not a difference, so it relies on the clock starting alike for
        // each Battlefield.
        return Time.Now;
    });

    static void Compare(IEnumerable<int> ids, Func<int, float, float> measure)
    {
        var off = new List<string>();
        foreach (var id in ids)
        {
            var usual = measure(id, 1);
            // Guards the division below, and keeps something that deals no damage at all from
            // passing as unchanged.
            Assert.True(usual > 0, $"{id} does nothing");
            foreach (var pace in paces)
                if (measure(id, pace) / usual is var share && MathF.Abs(share - 1) > Tolerance)
                    off.Add(FormattableString.Invariant($"{id} at {pace}: {share:0.00}"));
        }
        Assert.Empty(off);
    }

    /// <summary>
    /// Five dummies centred on x: with x = 0 and gap 2 they stand at -4, -2, 0, 2 and 4, and a
    /// radius of 1 leaves no space between them.
    /// </summary>
    static Dummy[] PutRow(float x, float y, float gap, float radius) => [.. Enumerable.Range(-2, 5).Select(i => Dummy.Put(x + i * gap, y, radius: radius))];

    static float Damage(Flight flight, Dummy[] targets, float pace, float seconds)
    {
        Time.SetPace(pace);
        // Counts game time, not frames: 20 seconds at pace 2 take about half as many frames as at
        // pace 1.
        for (var end = Time.Now + seconds; !Time.Reached(end);)
            flight.host.Frame();
        return targets.Sum(target => target.taken);
    }

    /// <summary>Seconds from one beginning of its turn to the next.</summary>
    static float Turn<T>(int id, float pace, Func<T, bool> hasBegun) where T : Component
    {
        var (field, boss) = Release<T>(id, pace);
        // The first beginning only sets the starting point, so the boss's entry is not measured.
        Next();
        var first = Time.Now;
        Next();
        return Time.Now - first;

        void Next()
        {
            // Waits for the sign to be off before waiting for it to come on. Otherwise a turn
            // still in progress would be taken for the next one.
            Assert.True(field.Host.RunUntil(() => !hasBegun(boss), 9000));
            Assert.True(field.Host.RunUntil(() => hasBegun(boss), 9000));
        }
    }

    static (Battlefield Field, T Boss) Release<T>(int id, float pace) where T : Component
    {
        var field = new Battlefield();
        var boss = field.Take(id);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        // No frame has run since the boss was activated, so its entry is already played at this
        // pace.
        Time.SetPace(pace);
        return (field, boss.Get<T>()!);
    }
}
