/*
 * Checks the talents from purchase in the lab to their effect in the fight, and the points that
 * pay for them. Two kinds of flight are used: Stage.Flight plays the whole game with scripted
 * touches and counts in frames, while Fly gives the bare ship of this namespace and counts in
 * seconds. The tests set the chosen talent and the target stage in static data, trigger the talent
 * by button, finger or direct call, and then read dummies, hit box and points.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Ship;
using Quorvane.Stage;
using Quorvane.Tests.Combat;

namespace Quorvane.Tests.Ship;

[Collection("Host")]
public class TalentTests
{
    /// <param name="row">Its place in the lab.</param>
    /// <param name="damage">Of one hit with one point.</param>
    /// <param name="least">Hits on two targets ahead, together.</param>
    [Theory]
    [InlineData(TalentKinds.Rockets, 0, 444, 4354.2f, 7, 7, false)]
    [InlineData(TalentKinds.Stun, 1, 357, 1180, 2, 2, true)]
    [InlineData(TalentKinds.Zone, 2, 294, 0, 0, 0, false)]
    [InlineData(TalentKinds.Mine, 3, 667, 23128, 2, 2, true)]
    [InlineData(TalentKinds.Laser, 4, 1333, 1593, 200, 218, true)]
    [InlineData(TalentKinds.MegaBomb, 5, 1667, 35400, 2, 2, true)]
    public void A_talent_is_bought_and_taken_in_the_lab_and_felt_in_the_fight(int talent, int row, int price, float damage, int least, int most, bool clears)
    {
        // Rows lie 1.75 apart, so row 2 is at 4.7 - 3.5 = 1.2. The invariant format keeps the
        // decimal point that the script needs under any system language.
        var y = FormattableString.Invariant($"{4.7f - 1.75f * row}");
        var flight = new Stage.Flight(new RunOptions { Preset = "veteran", Board = "BoardUpgrades" },
            script: ["180 tap 1.85 6.35", "220 tap 2.5 " + y, "250 tap 4.1 " + y, "270 tap -2.7 -4"]);
        GameDatas.VipPoints = 1000;
        flight.Run(240);
        // Read between the taps at 220 and 250, so that the difference after 50 more frames is the
        // price paid.
        var coins = GameDatas.Coins;
        flight.Run(50);
        Assert.Equal((price, talent), (coins - GameDatas.Coins, Board_Talents.GetTalentIndex));

        Drone_Saved_Datas.SetDroneUsed(0, 0);
        Scenes.Load((int)LoadingManager.Scene.Game);
        flight.Host.Frame();
        flight.Start();
        Scenes.First<Player_Attack>()!.StopAttack();
        flight.Run(30);
        // Two dummies in the same place, because the laser does not fire at a single one. Talents
        // that strike once therefore give two hits together.
        Dummy[] targets = [Dummy.Put(0, 0, radius: 2.4f), Dummy.Put(0, 0, radius: 2.4f)];
        // A hostile bullet in the middle shows whether the talent clears bullets.
        var bullet = Shots.Launch(81003, Vector3.Zero, 0, null, BulletForceType.Enemy, null, Layer.Player, 0, 99, null, null, false)!;
        Scenes.First<GP_UI>()!.OnPressButtonUseTalent();
        flight.Run(150);

        var hits = targets[0].hits + targets[1].hits;
        Assert.InRange(hits, least, most);
        // The zone hits nothing, so the divisor is held at 1 and the average becomes 0.
        Assert.Equal(damage, (targets[0].taken + targets[1].taken) / Math.Max(hits, 1), 0.5f);
        Assert.Equal((talent == TalentKinds.Stun ? 8 : 0, clears), (targets[0].stunned, !bullet.ActiveSelf));
        flight.Ship.Get<IDamageable>()!.TakeDamage(new Damager(50), true);
        // Only the zone hides the ship from a hit that ignores invincibility.
        Assert.Equal(talent == TalentKinds.Zone, Player_Health.CurrentHealth == Player_Health.StartHealth);
        flight.Run(130);
        // After 130 more frames no explosion may be left over.
        Assert.Null(Scenes.First<Bang>());
        Assert.Equal([], Log.Errors);
    }

    [Theory]
    [InlineData(9, TalentKinds.Stun, false)]
    [InlineData(10, TalentKinds.None, false)]
    [InlineData(10, TalentKinds.Stun, true)]
    public void Button_and_second_finger_work_once_a_talent_is_taken_and_its_stage_reached(int target, int talent, bool flies)
    {
        var flight = new Stage.Flight(new RunOptions { Preset = "veteran", Stage = 3 }, script: ["200 down 0 -5", "210 down2 0 -5", "260 up2"]);
        (Stage_Datas.StageTarget, Board_Talents.GetTalentIndex) = (target, talent);
        flight.Start().Run(200);
        Assert.Equal(flies, Scenes.First<GP_Display>()!.allButtons[SkillColumn.Talent].ActiveSelf);
        // A ship starts with 2 points, and the second finger at frame 210 spends one if the talent
        // is available.
        Assert.Equal(flies ? 1 : 2, flight.Ship.Get<Player_Talent>()!.pointCount);
    }

    [Theory]
    [InlineData(TalentKinds.None, false)]
    [InlineData(TalentKinds.Stun, true)]
    public void The_third_stage_marks_a_talent_until_it_is_used(int talent, bool marked)
    {
        var flight = new Stage.Flight(new RunOptions { Preset = "veteran", Stage = 2 });
        Board_Talents.GetTalentIndex = talent;
        flight.Run(5);
        // Makes the hint due again. It ends as 1 in both rows, so it counts as given even where no
        // talent was there to mark.
        Store.Set("TUT_TOUCH_SKILL", 0);
        flight.Start().Run(60);
        Assert.Equal((marked, 1), (Shell.Visit.Shows<GuidingHand>(), Store.GetInt("TUT_TOUCH_SKILL")));
        Scenes.First<GP_UI>()!.OnPressButtonUseTalent();
        flight.Run(2);
        Assert.False(Shell.Visit.Shows<GuidingHand>());
    }

    [Fact]
    public void Points_go_with_each_use_and_come_back_with_coins_up_to_four()
    {
        var flight = Fly(TalentKinds.Stun);
        var talent = flight.ship.playerTalentScript;
        // The second use, 0.1 seconds after the first, comes too soon and costs nothing. After
        // another 0.1 the next one works.
        Assert.Equal([1, 1], [Use(0), Use(0.1f)]);
        Assert.Equal([0, 0], [Use(0.1f), Use(1)]);
        // Each full hundred brings a point: 99 gives none, 100 one, 350 three, and 750 would give
        // seven but stops at four.
        Assert.Equal([0, 1, 3, 4], [Collect(99), Collect(1), Collect(250), Collect(400)]);
        // Points above four are lost, but the odd 50 coins still count: 750 + 50 = 800 completes
        // the next hundred.
        Assert.Equal([3, 4], [Use(1), Collect(50)]);
        GP_States.gameState = GameState.Paused;
        // During a pause a use has no effect and costs no point.
        Assert.Equal(4, Use(1));

        int Use(float after)
        {
            flight.Run(after);
            talent.OnActiveTalentByUI();
            return talent.pointCount;
        }

        int Collect(int coins)
        {
            GP_Datas.coinCount += coins;
            talent.PostEvent(EventID.AddCoin);
            return talent.pointCount;
        }
    }

    [Fact]
    public void The_zone_hides_the_ship_within_five_units_and_wakes_no_dead_hit_box()
    {
        var flight = Fly(TalentKinds.Zone);
        flight.ship.playerTalentScript.OnActiveTalentByUI();
        // Leaves and enters twice, to show that the hit box is switched back each time and not
        // just once. Exactly 5 is already outside.
        foreach (var (x, isHit) in ((float, bool)[])[(4.9f, false), (5, true), (0, false), (5, true)])
        {
            flight.root.Position = flight.root.Position with { X = x };
            flight.Run(0.15f);
            Assert.Equal((isHit, isHit), (flight.Hit(10, true) > 0, flight.ship.boxPlayer.Enabled));
        }

        // It falls in the moment in which it enters, before the zone has noticed.
        flight.root.Position = flight.root.Position with { X = 0 };
        flight.Hit(1e6f);
        flight.Hit(1e6f);
        // Long enough for the zone to notice the ship and to act on it. Neither may turn the hit
        // box of the dead ship on again.
        flight.Run(5);
        Assert.Equal((false, false), (flight.target.IsAlive(), flight.ship.boxPlayer.Enabled));
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(100, 11)]
    public void Points_widen_the_zone_and_its_pylons_stand_where_it_ends(int points, float radius)
    {
        var flight = Fly(TalentKinds.Zone);
        // Must come before the talent is used, as the zone takes its size from these points. A
        // hundred of them widen it from 5 to 11.
        Tech_Datas.SetTechStatPoints(8, points);
        flight.ship.playerTalentScript.OnActiveTalentByUI();
        foreach (var (x, isHit) in ((float, bool)[])[(radius - 0.1f, false), (radius + 0.1f, true)])
        {
            flight.root.Position = flight.root.Position with { X = x };
            flight.Run(0.3f);
            Assert.Equal(isHit, flight.Hit(10, true) > 0);
        }
        var zone = Scenes.First<Talent_Invisible>()!.Object;
        // Ties what is seen to what protects: the pylon must stand at the radius that the hits
        // above have tested.
        Assert.Equal(radius, Vector2.Distance(zone.Position.XY(), zone.Find("display/border/pylon1")!.Position.XY()), 0.05f);
    }

    [Fact]
    public void The_laser_needs_two_things_in_its_way_and_burns_by_game_time()
    {
        var flight = Fly(TalentKinds.Laser);
        var target = Dummy.Put(0, 0, radius: 2.4f);
        flight.ship.playerTalentScript.OnActiveTalentByUI();
        // One target alone is not enough to set the laser off.
        flight.Run(0.8f);
        Assert.Equal(0, target.hits);

        Dummy.Put(0, 0, radius: 2.4f);
        Time.Freeze("test");
        flight.Run(1);
        Assert.Equal(0, target.hits);
        Time.Unfreeze("test");
        // Sixty frames at a tenth of the pace are 0.1 game seconds, which gives 5 or 6 burns.
        // Counting by frames would give far more.
        Time.SetPace(0.1f);
        flight.Run(1);
        Assert.InRange(target.hits, 5, 6);
    }

    /// <summary>
    /// At 1.9 units the enemy sets the mine off as soon as it is armed, by 0.55 seconds. At 2.1 it
    /// is too far away to do so, but the blast at the end of the fuse, by 1.21, still reaches it.
    /// </summary>
    [Theory]
    [InlineData(1.9f, 0.55f)]
    [InlineData(2.1f, 1.21f)]
    public void The_mine_waits_until_it_is_armed_and_an_enemy_is_near_or_its_fuse_ends(float away, float seconds)
    {
        var flight = Fly(TalentKinds.Mine);
        // The far dummy stands 8.6 units above the ship and shows that the blast has a limit.
        var (near, far) = (Dummy.Put(away, -5), Dummy.Put(0, 3.6f));
        flight.ship.playerTalentScript.OnActiveTalentByUI();
        flight.Run(seconds - 0.06f);
        Assert.Equal(0, near.hits);
        flight.Run(0.06f);
        Assert.Equal((1, 0), (near.hits, far.hits));
    }

    static Flight Fly(int talent)
    {
        // Both values are set in the prepare step, because the ship must find its talent chosen
        // and unlocked when it is built.
        var flight = new Flight(prepare: () => (Stage_Datas.StageTarget, Board_Talents.GetTalentIndex) = (Board_Begin.stageUnlockTalents, talent));
        flight.Weapon.StopAttack();
        return flight;
    }
}
