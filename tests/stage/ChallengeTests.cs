using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Stage;

/// <summary>What challenges bring besides enemies.</summary>
[Collection("Host")]
public class ChallengeTests
{
    static readonly Vector3 far = new(0, -6, 0), near = new(0, 4, 0);

    /// <param name="away">Seconds that the ship leaves for, halfway.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0.3f, true)]
    [InlineData(1, false)]
    public void A_supply_opens_once_for_the_ship_that_stays(float away, bool opens)
    {
        var field = new Battlefield();
        var (supplies, gone) = (0, 0);
        field.Record.RegisterListener(EventID.GetSupply, _ => supplies++);
        field.Record.RegisterListener(EventID.OnPoolEnemy, _ => gone++);
        var crate = field.Take(38002);
        crate.Position = new Vector3(0, 5, 8);
        crate.SetActive(true);

        Stay(near, 2);
        Stay(far, away);
        Stay(near, 3);
        Assert.Equal(opens ? (1, 1, false) : (0, 0, true), (supplies, gone, crate.ActiveSelf));

        void Stay(Vector3 place, float seconds)
        {
            field.Ship.Position = place;
            field.Run(seconds);
        }
    }

    /// <param name="rammer">An enemy, by its pool id.</param>
    [Theory]
    [InlineData(30003, true, false)]
    [InlineData(30032, false, true)]
    [InlineData(36001, false, false)]
    public void The_escort_is_hurt_by_what_runs_into_it(int rammer, bool rammerDies, bool escortDies)
    {
        var field = new Battlefield();
        (GameMode.playMode, GameMode.indexChallange) = (PlayMode.Challange, 0);
        Board_Challange.SetChallangeLevel(0, 5);
        var lost = 0;
        field.Record.RegisterListener(EventID.ChallangeFailedEvent, _ => lost++);
        var escort = field.Take(90039);
        escort.SetActive(true);
        field.Run(5);
        var ship = escort.Get<ShipProtect>()!;
        Assert.Equal(6800, ship.hpCrt, 0.01f);

        var enemy = field.Take(rammer);
        enemy.Position = escort.Position;
        enemy.SetActive(true);
        field.Run(0.2f);
        Assert.Equal((!rammerDies, escortDies ? 1 : 0, !escortDies), (enemy.ActiveSelf, lost, escort.ActiveSelf));
        Assert.Equal(rammerDies, ship.hpCrt is > 0 and < 6799);
    }

    [Fact]
    public void An_extra_life_used_after_the_escort_is_lost_lets_the_run_end()
    {
        var flight = new Flight(new RunOptions { Challenge = 0, Preset = "veteran" }).Start();
        GP_Datas.allAbilities.Add(RunAbility.ExtraLife);
        flight.Post(EventID.ChallangeFailedEvent);
        flight.Run(30);
        for (var i = 0; i < 2; i++)
            flight.Ship.Get<IDamageable>()!.TakeDamage(new Damager(1e6f), true);
        Assert.Equal((1, 1f), (GP_Datas.rebornNow, Time.Scale));
        Assert.True(flight.Host.RunUntil(() => Scenes.Index == (int)LoadingManager.Scene.Endgame, 300));
    }
}
