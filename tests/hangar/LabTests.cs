using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Hangar;

[Collection("Host")]
public class LabTests
{
    /// <summary>Opens the lab, presses the button of the first row or not, and flies; returns the ship's health.</summary>
    static float Fly(bool buys)
    {
        var flight = new Flight(new RunOptions { Preset = "veteran", Board = "BoardUpgrades" }, script: buys ? ["200 tap 4.1 4.9"] : []);
        flight.Run(260);
        Assert.Equal(buys ? 10 : 9, Tech_Datas.GetTechStatPoints(0));
        Scenes.Load((int)LoadingManager.Scene.Game);
        flight.Host.Frame();
        flight.Start();
        return Player_Health.StartHealth;
    }

    [Fact]
    public void A_bought_point_is_felt_in_the_next_fight()
    {
        var before = Fly(buys: false);
        Assert.InRange(Fly(buys: true) / before, 1.01f, 1.2f);
    }
}
