/*
 * Checks that a profile holds up when its stored numbers are extreme, its sums overflow or its
 * file is unreadable, along with a few prices and marks read from it. The widest test plays the
 * game through a Flight: it visits the home boards, overwrites the Store beneath the running game,
 * refreshes the cached data, reloads the scene, then visits the boards again and fights. VisitAll
 * serves both rounds. The smaller tests need only a Host with the game's setup, or none at all.
 */
using System.IO;
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Tests.Core;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Data;

[Collection("Host")]
public class ProfileTests
{
    [Theory]
    [InlineData(int.MinValue)]
    [InlineData(int.MaxValue)]
    public void Every_screen_and_a_battle_survive_a_profile_whose_numbers_are_all_absurd(int absurd)
    {
        var flight = new Flight(new RunOptions { Preset = "everything", Board = "BoardHome" });
        // The keys are collected after this first round, so those the boards store on opening are
        // overwritten too.
        VisitAll(flight.Host);

        // As a restore does it, while the game runs.
        foreach (var key in Store.Keys.Where(key => key != "TUTORIAL" && Store.GetInt(key, 1) == Store.GetInt(key, 2)).ToList())
            Store.Set(key, absurd);
        Store.Set("PlayerUsed1", absurd);
        Store.Set("DATA_DEVICES", $"1999:{absurd}:{absurd}:0#");
        GameDatas.RefreshDatas();
        Device_Saved_Data.RefreshDatas();
        LoadingManager.ReloadScene();
        VisitAll(flight.Host);
        // Absurd choices of ship and drone fall back to those of a new profile.
        Assert.Equal((10001, 10002, 0), (Player_Saved_Datas.GetPlayerUsed(0), Player_Saved_Datas.GetPlayerUsed(1), Drone_Saved_Datas.GetDroneUsed(0)));

        LoadingManager.LoadScene(LoadingManager.Scene.Game);
        flight.Start().Run(200);
        Assert.Equal([], Log.Errors.Concat(Log.Warnings));
    }

    [Fact]
    public void Sums_stop_at_the_top()
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        // The first amount already reaches the top from zero. Adding int.MaxValue to that in plain
        // int arithmetic would wrap below zero, so the sum has to be limited before it is stored.
        foreach (var amount in new[] { int.MaxValue - 5, 100, int.MaxValue })
        {
            Granting.Save(new Reward(Granting.Coins, amount));
            Granting.Save(new Reward(Granting.DroneExp, amount));
            Assert.Equal((ProfileRanges.Top, ProfileRanges.Top), (GameDatas.Coins, Drone_Saved_Datas.GetDroneExp()));
        }
    }

    [Fact]
    public void A_device_comes_back_from_its_text_and_an_absurd_one_in_range()
    {
        var device = new Device(3013, 4, 2, 17);
        Assert.True(device.IsEqual(Device.Parse(device.GetDataString())));
        // Each number is pulled into range by itself: 3999 becomes 3015, 99 becomes 9 and -4
        // becomes 0, while instance 17 stays.
        Assert.True(new Device(3015, 9, 0, 17).IsEqual(Device.Parse("3999:99:-4:17")));
        // A leading 9 is not turned into a known kind, so this text must not match although its
        // other numbers do.
        Assert.False(device.IsEqual(Device.Parse("9013:4:2:17")));
    }

    [Theory]
    [InlineData(49, false, false)]
    [InlineData(50, false, true)]
    [InlineData(50, true, false)]
    public void The_first_droid_deserves_a_mark_until_it_is_bought(int stars, bool bought, bool marked)
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        GameDatas.StarCount = stars;
        if (bought)
            Quorvane.Combat.Droid_Data_Balance.SetBought(101);
        Assert.Equal(marked, Focus_System.IsHasFocusDroidUnlock());
    }

    [Theory]
    [InlineData(4, 5, 5)]
    [InlineData(30, 8, 15)]
    [InlineData(61, 12, 30)]
    public void Energy_and_unlock_prices_rise_in_steps(int level, int energy, int unlock) =>
        Assert.Equal((energy, unlock), (Stage_Datas.GetCostEnergyForPlay(level, 0), Tech_Datas.GetUnlockStatPrice(0, level)));

    [Fact]
    public void A_lost_save_is_told_before_the_game_begins()
    {
        var folder = Directory.CreateTempSubdirectory("profile").FullName;
        File.WriteAllText(Path.Combine(folder, "profile.sav"), "rubbish");
        // The backup is spoilt as well, or the game could recover from it and would have no loss
        // to tell.
        File.WriteAllText(Path.Combine(folder, "profile.bak"), "rubbish");
        var host = new Host(new HostOptions { DataFolder = folder, HasPicture = true, InputScript = ["60 tap 0 -3.35"], Setup = Game.Setup });
        Launch.Begin(new RunOptions());
        // The scripted tap comes at 60, so the notice is still open after 50; the 20 that follow
        // pass the tap, which lets loading begin.
        host.Run(50);
        var labels = new List<Label>();
        Scenes.First<StartNotice>()!.Object.GetAll(labels);
        Assert.Contains(labels, label => label.Text == LanguageManager.GetText("txt_damaged_lost"));
        Assert.Contains(labels, label => label.Text.Contains(folder) && label.Text.Contains("profile.sav.damaged-"));
        host.Run(20);
        Assert.Equal((int)LoadingManager.Scene.Loading, Scenes.Index);
        host.Close();
        Directory.Delete(folder, true);
    }

    static void VisitAll(Host host)
    {
        // currentBoard is static and may still name the home board from before a reload, so a
        // little time passes before it is asked.
        host.Run(2);
        Assert.True(host.RunUntil(() => BoardManager.currentBoard == BoardID.BoardHome, 400));
        foreach (var board in BoardList.All.Where(board => board.Scene == LoadingManager.Scene.Home))
        {
            EventDispatcher.Instance.PostEvent(EventID.OpenBoard, new BoardEvent(board.Id));
            host.Run(5);
        }
        var labels = new List<Label>();
        Scenes.All(labels);
        // A "{0" left in a label means that its text was shown without its value filled in.
        Assert.DoesNotContain(labels, label => label.Text.Contains("{0"));
    }
}
