/*
 * Uses the skills of ship and drone through GP_Controller and checks what they cost. A charge is
 * kept in two places, GP_Datas.countOverdrive for the run and GameDatas.OverDrive for the stock,
 * and a refused skill must leave both alone. The last test needs no full battle and uses the
 * Flight of the Ship tests, which is another class than the one here.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class SkillTests
{
    [Fact]
    public void Skills_cost_nothing_while_the_ship_is_shocked_or_the_drone_is_not_there()
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran", Invincible = true });
        GameDatas.OverDrive = 3;
        flight.Start().Run(5);
        var commands = Scenes.First<GP_Controller>()!;
        flight.Post(EventID.EMPAttack);
        commands.OnUsePlayerSkill();
        commands.OnUseDroneSkill(0);
        Assert.Equal((2, 3, true), (GP_Datas.countOverdrive, GameDatas.OverDrive, GP_Datas.IsDroneAbilityReady(0)));

        // The shock has to be over before the next calls, or they would be refused because of it
        // and not because of the drone.
        flight.Run(200);
        // Taking the drone out of its parent makes it missing for the controller.
        commands.droneParent.Child(0).Child(0).SetParent(null);
        commands.OnUseDroneSkill(0);
        Assert.True(GP_Datas.IsDroneAbilityReady(0));
        commands.OnUsePlayerSkill();
        // A skill that works takes one from each: 2 becomes 1 and 3 becomes 2.
        Assert.Equal((1, 2), (GP_Datas.countOverdrive, GameDatas.OverDrive));
    }

    [Fact]
    public void A_shock_brings_no_skill_back_while_one_runs()
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran", Invincible = true });
        GameDatas.OverDrive = 3;
        flight.Start().Run(5);
        var commands = Scenes.First<GP_Controller>()!;
        commands.OnUsePlayerSkill();
        flight.Post(EventID.EMPAttack);
        var beam = flight.Ship.GetInChildren<Player_Ability>()!.shieldObject;
        // The skill is asked for again in each frame while the beam lasts, and no second charge
        // may go. The limit of 600 ends the test if the beam does not.
        for (var lasted = 0; beam.ActiveInTree; lasted++)
        {
            Assert.True(lasted < 600);
            commands.OnUsePlayerSkill();
            flight.Run(1);
        }
        Assert.Equal(1, GP_Datas.countOverdrive);
        flight.Run(2);
        commands.OnUsePlayerSkill();
        // The last charge can be spent once the beam has gone, so the block does not outlast it.
        Assert.Equal(0, GP_Datas.countOverdrive);
    }

    [Fact]
    public void Each_kill_adds_power_for_who_has_the_ability()
    {
        var flight = new Ship.Flight(prepare: () => GP_Datas.allAbilities.Add(17));
        GP_Datas.Instance.eventKillEnemy!(1);
        Assert.Equal(Player_Get_Datas.abi17AddPowerPerKill, flight.Weapon.addPowerByDevice);
    }
}
