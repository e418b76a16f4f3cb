/*
 * Checks changes between the two ships, death, and the ways back: a continue and an extra life. A
 * continue is played by posting OnReborn after Kill, while the extra life comes from ability 16
 * and acts inside the deadly hit itself. Several tests place one event inside another, such as a
 * death during a change or a key released during a pause, and check that no half-finished state
 * remains. Kill and Shown serve them as shared steps.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Ship;

[Collection("Host")]
public class RevivalTests
{
    [Fact]
    public void The_other_ship_takes_over_and_tells_once_when_it_is_ready()
    {
        var flight = new Flight();
        var done = 0;
        flight.ship.ChangePlayerTypes(false, () => done++);
        // The new weapon is in place before the change is over: at 0.6 seconds it is current, but
        // the callback comes only by 0.8.
        flight.Run(0.6f);
        Assert.Equal((0, 10002), (done, flight.Weapon.id));
        flight.Run(0.2f);
        Assert.Equal((1, 10002), (done, flight.ship.player!.Get<Player_Attack>()!.id));
        Assert.Equal((false, true), (flight.ship.parentPlayers.Child(0).ActiveInTree, flight.ship.parentPlayers.Child(1).ActiveInTree));
    }

    /// <summary>
    /// The moment of death decides who returns: after 3 frames it is still the old ship, after 18
    /// already the new one.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 10001)]
    [InlineData(0.3f, 10002)]
    public void A_death_in_the_middle_of_a_change_leaves_one_ship_that_can_change_again(float after, int back)
    {
        var flight = new Flight();
        flight.ship.ChangePlayerTypes(false, null);
        flight.Run(after);
        Kill(flight);
        flight.ship.PostEvent(EventID.OnReborn);
        flight.Run(1);
        Assert.Equal(back, Shown(flight));
        flight.ship.ChangePlayerTypes(false, null);
        flight.Run(1);
        // The sum less the one that came back gives the other: 20003 - 10001 = 10002. A change
        // left hanging by the death would fail here.
        Assert.Equal(10001 + 10002 - back, Shown(flight));
    }

    [Fact]
    public void Death_ends_the_overdrive_and_a_continue_protects_for_three_seconds()
    {
        var flight = new Flight();
        flight.target.UsePlayerSkill();
        flight.Run(0.2f);
        Kill(flight);
        // Zero means that neither ship is shown.
        Assert.Equal((0, false), (Shown(flight), flight.ship.playerIngameScript.skillActived));
        Assert.False(flight.ship.playerAbilityScript.shieldObject.ActiveInTree);

        flight.ship.PostEvent(EventID.OnReborn);
        // The hit comes in the same frame as the return, so the protection must hold from the
        // first moment.
        Assert.Equal((500, 0), (Player_Health.CurrentHealth, flight.Hit(50)));
        flight.Run(2.9f);
        // The hit box stays off during the protection. The two checks at 2.9 and 3.1 seconds
        // enclose its end.
        Assert.False(flight.ship.boxPlayer.Enabled);
        flight.Run(0.2f);
        Assert.Equal((true, 50), (flight.ship.boxPlayer.Enabled, flight.Hit(50)));
    }

    [Fact]
    public void Whoever_changes_ship_as_the_protection_ends_flies_a_solid_ship()
    {
        var flight = new Flight();
        Kill(flight);
        flight.ship.PostEvent(EventID.OnReborn);
        // The change starts 0.3 seconds before the protection ends, so the end falls within the
        // change. The ship that arrives must not stay partly transparent.
        flight.Run(2.7f);
        flight.ship.ChangePlayerTypes(false, null);
        flight.Run(1);
        Assert.Equal((10002, 1f), (Shown(flight), flight.ship.player!.GetInChildren<Animator>()!.Alpha));
    }

    [Fact]
    public void A_shock_that_ends_while_the_ship_is_dead_starts_no_weapon_but_the_skills_come_back_with_the_ship()
    {
        var flight = new Flight(10005);
        flight.ship.PostEvent(EventID.EMPAttack);
        flight.Run(2);
        Kill(flight);
        // The shock runs out in this time. The dead ship must hold the unlocking back, and the
        // return then delivers it at once.
        flight.Run(2);
        Assert.Equal(0, flight.Count(EventID.UnlockSkills));
        Assert.False(flight.ship.playerIngameScript.isAttacking);
        flight.ship.PostEvent(EventID.OnReborn);
        Assert.Equal(1, flight.Count(EventID.UnlockSkills));
    }

    [Fact]
    public void An_extra_life_waits_for_the_finger_and_gives_half_of_the_health_back()
    {
        var flight = new Flight(prepare: () => GP_Datas.allAbilities.Add(16));
        // The finger has to be down before the deadly hit, because the extra life waits for its
        // release.
        var held = new Devices { Left = true };
        flight.host.Frame(held);
        Kill(flight);
        for (var i = 0; i < 60; i++)
            flight.host.Frame(held);
        // The ship is held at one point of health with the clock stopped, for as long as the
        // finger stays down.
        Assert.Equal((1, 0, true), (Player_Health.CurrentHealth, Time.Scale, flight.target.IsAlive()));
        Assert.True(GP_Controller.lockOnlyPosition);

        // Run passes no devices, which counts as letting go.
        flight.Run(0.2f);
        Assert.Equal(GP_Time.Restart, Time.Scale);
        Assert.False(GP_Controller.lockOnlyPosition);
        // Ends the slow restart, so that the next 2.2 seconds pass at normal speed while health
        // climbs to about half of 500.
        GP_Time.SetPace(1);
        flight.Run(2.2f);
        Assert.Equal(250, Player_Health.CurrentHealth, 8f);
        flight.Run(1);
        // The extra life works once, so this time the ship is lost.
        Kill(flight);
        Assert.False(flight.target.IsAlive());
    }

    [Fact]
    public void A_ship_that_is_lost_while_an_extra_life_stops_the_clock_lets_it_go_on()
    {
        var flight = new Flight(prepare: () => GP_Datas.allAbilities.Add(16));
        flight.host.Frame(new Devices { Left = true });
        Kill(flight);
        // This second death strikes while the clock stands still. It must release both the clock
        // and the position lock, or the game would hang.
        Kill(flight);
        flight.Run(0.2f);
        Assert.Equal((false, GP_Time.Restart, false), (flight.target.IsAlive(), Time.Scale, GP_Controller.lockOnlyPosition));
    }

    [Fact]
    public void A_charge_whose_key_came_up_during_a_pause_is_over()
    {
        var flight = new Flight(prepare: () => Player_Saved_Datas.SetTechStatPoints(5, 1));
        var key = new Devices();
        key.Keys.Set(Key.D1, true);
        for (var i = 0; i < 60; i++)
            flight.host.Frame(key);
        Assert.True(flight.ship.playerIngameScript.IsBusy);
        GP_States.gameState = GameState.Paused;
        GP_Time.Freeze("pause");
        // These frames carry no key, so the release happens while the game is paused.
        flight.Run(0.2f);
        GP_Time.Unfreeze("pause", 1);
        GP_States.gameState = GameState.Playing;
        flight.Run(0.2f);
        Assert.Equal((false, true), (flight.ship.playerIngameScript.IsBusy, flight.ship.playerIngameScript.IsAttacking));
    }

    // The first deadly hit only leaves the ship with its last stand.
    static void Kill(Flight flight)
    {
        flight.Hit(99999, true);
        flight.Hit(99999, true);
    }

    static int Shown(Flight flight)
    {
        var id = 0;
        for (var i = 0; i < 2; i++)
            if (flight.ship.parentPlayers.Child(i) is { ActiveInTree: true } ship)
                id += ship.Get<Player_Attack>()!.id;
        // Adding the ids makes one number tell every case: 0 for no ship, 20003 for both,
        // otherwise the id of the one shown.
        return id;
    }
}
