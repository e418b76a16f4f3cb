/*
 * Checks that purchases made on the hangar screens change the ship in the next fight. Fly plays a
 * script of taps on one screen, loads the game scene in the same host and returns the attack
 * component of the ship that flies there. Tests that compare damage call Fly twice, without and
 * with the tap, and each call builds its own flight from the same preset.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Ship;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Hangar;

/// <summary>Each test presses the buttons of a screen and finds what was bought in the ship that flies next.</summary>
[Collection("Host")]
public class FeltInFightTests
{
    const int PowerCore = 2011;

    /// <summary>
    /// The taps have to come before frame 500, where the screen is left. prepare runs ahead of the
    /// first of these frames, and afterwards sees the result before the fight begins.
    /// </summary>
    static Player_Attack Fly(string board, Action? prepare = null, Action? afterwards = null, params string[] taps)
    {
        var flight = new Flight(new RunOptions { Preset = "veteran", Board = board }, script: taps);
        prepare?.Invoke();
        flight.Run(500);
        afterwards?.Invoke();
        Scenes.Load((int)LoadingManager.Scene.Game);
        // The load is carried out in this frame, so the fight can be started only after it.
        flight.Host.Frame();
        flight.Start();
        return flight.Ship.GetInChildren<Player_Attack>()!;
    }

    [Fact]
    public void A_level_of_a_ship()
    {
        var before = Fly("BoardPlayers").GetWingCannonDamage;
        var after = Fly("BoardPlayers", taps: ["300 tap -3.15 -2.65"]).GetWingCannonDamage;
        Assert.Equal((9, 12000 - 4615), (Player_Saved_Datas.GetPlayerLevel(10001), GameDatas.Coins));
        // Before the tap the damage factor is 1 + 7 * 0.18 + 8 * 0.168 = 3.604. The new level adds
        // 0.168 to it, so the damage grows by about 4.7 percent.
        Assert.Equal(1 + 0.168f / (1 + 7 * 0.18f + 8 * 0.168f), after / before, 0.001f);
    }

    [Fact]
    public void A_device_that_was_put_on()
    {
        var ship = Fly("BoardDevices", taps: ["300 tap -2 -4", "360 tap -2 -4"]);
        Assert.Equal([1, -1, -1, -1], Player_Device_Saved_Datas.GetPlayerDevices(10001));
        // The bonus is a fraction, so 0.086 stands for 8.6 percent more power.
        Assert.Equal(0.086f, ship.addPowerByDevice, 0.0001f);
    }

    [Fact]
    public void A_device_that_was_fused()
    {
        Device? made = null;
        var ship = Fly("BoardFusion",
            prepare: () =>
            {
                // Clears the stock first, so that the four taps can only pick the four equal cores
                // added below.
                foreach (var device in Device_Saved_Data.GetListSortDefault())
                    Device_Saved_Data.RemoveDevice(device);
                for (var i = 0; i < 4; i++)
                    Device_Saved_Data.AddDevice(new Device(PowerCore, 3, 1, 0), true);
            },
            afterwards: () =>
            {
                // Exactly one device is left, so the four inputs were used up.
                made = Assert.Single(Device_Saved_Data.GetAllDevices().Values);
                Assert.True(DeviceRules.PutOn(made, 10001, 2));
            },
            "300 tap -4 -4", "320 tap -2 -4", "340 tap 0 -4", "360 tap 2 -4", "400 tap 0 -1.9");
        // Rank and level are partly left to chance, so the test accepts a range and not one value.
        Assert.Equal((PowerCore, true, true), (made!.id, made.rank is 1 or 2, made.lv is >= 3 and <= 5));
        // The expected bonus comes from the device that was really made, with its percentage
        // turned into a fraction.
        Assert.Equal(Device_Get_Data.GetStatValue1(made) / 100, ship.addPowerByDevice);
    }

    [Fact]
    public void A_point_of_a_battle_item()
    {
        var before = Fly("BoardDropItems").GetWingCannonDamage;
        var after = Fly("BoardDropItems", taps: ["300 tap 3.2 3.75"]).GetWingCannonDamage;
        Assert.Equal(30, GameDatas.WingCoins);
        // One point raises the cannon damage by 8 percent.
        Assert.Equal(1.08f, after / before, 0.002f);
    }
}
