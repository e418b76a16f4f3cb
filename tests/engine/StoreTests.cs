/*
 * Checks that Store keeps its values through restarts, interrupted writes, damaged files and a
 * killed process. A new Host on the same folder stands for the next run of the program, and
 * closing a host writes what is still unsaved. The newest save is profile.sav, the one before it
 * profile.bak, and profile.new is a write that has not yet got its final name. ProfileWriter runs
 * in a process of its own so that the last test can kill it in the middle of its work.
 */
using System.Diagnostics;
using System.IO;
using System.Linq;

namespace Quorvane.Tests;

/// <summary>Saves as fast as it can: the two values always belong together.</summary>
static class ProfileWriter
{
    /// <summary>
    /// Never returns; the test ends it by killing the process.
    /// </summary>
    public static void Run(string folder)
    {
        var host = new Host(new HostOptions { DataFolder = folder });
        // Goes on from the saved number, so the count does not fall from one process to the next,
        // which the test relies on.
        for (var i = Store.GetInt("coins"); ; i++)
        {
            Store.Set("coins", i);
            Store.Set("bought", i.ToString());
            // Makes every write larger, so that a kill is more likely to land inside one.
            Store.Set("filler", new string('x', 20_000));
            Store.Flush();
            host.Frame();
        }
    }
}

[Collection("Host")]
public class StoreTests
{
    static string NewFolder() => Directory.CreateTempSubdirectory("profile").FullName;

    /// <summary>
    /// One whole run: open, change, close. Calling it twice leaves the first state in profile.bak
    /// and the second in profile.sav.
    /// </summary>
    static void Save(string folder, Action change)
    {
        var host = new Host(new HostOptions { DataFolder = folder });
        change();
        host.Close();
    }

    [Fact]
    public void Values_keep_their_type_and_come_back_in_the_next_run()
    {
        var folder = NewFolder();
        Save(folder, () =>
        {
            Store.Set("a", 5);
            Store.Set("b", 0.25f);
            Store.Set("c", "x");
            Store.Set("seen", 1, later: true);
        });
        _ = new Host(new HostOptions { DataFolder = folder });
        Assert.Equal((5, 0.25f, "x", 1), (Store.GetInt("a"), Store.GetFloat("b"), Store.GetString("c"), Store.GetInt("seen")));
        // A value saved as a float is not converted: asking for an int gives the fallback.
        Assert.Equal(7, Store.GetInt("b", 7));
    }

    [Fact]
    public void Marks_of_the_clock_wait_for_company_and_a_scene_switch_waits_for_nothing()
    {
        var folder = NewFolder();
        var host = new Host(new HostOptions { DataFolder = folder });
        Scenes.Add(0, "First", () => { });
        var file = Path.Combine(folder, "profile.sav");
        // A value set with later does not cause a write by itself, not even through Flush, so
        // there is still no file after 90 frames.
        Store.Set("seen", 1, later: true);
        Store.Flush();
        for (var i = 0; i < 90; i++)
            host.Frame();
        Assert.False(File.Exists(file));
        // An ordinary value together with a scene switch does cause the write.
        Store.Set("coins", 1);
        Scenes.Load(0);
        host.Frame();
        // Looks for the file for up to two seconds without running further frames, so the write
        // has to finish without them.
        for (var i = 0; i < 200 && !File.Exists(file); i++)
            System.Threading.Thread.Sleep(10);
        Assert.True(File.Exists(file));
        host.Close();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_whole_write_without_its_name_counts_and_gets_it(bool olderHasTheName)
    {
        var folder = NewFolder();
        Save(folder, () => Store.Set("coins", 1));
        Save(folder, () => Store.Set("coins", 2));
        // Leaves the folder as if the program had stopped after writing the new file but before
        // renaming it. The true case also gives the older save, with 1 coin, the regular name, and
        // the complete new file with 2 must still win.
        File.Move(Path.Combine(folder, "profile.sav"), Path.Combine(folder, "profile.new"));
        if (olderHasTheName)
            File.Move(Path.Combine(folder, "profile.bak"), Path.Combine(folder, "profile.sav"));
        _ = new Host(new HostOptions { DataFolder = folder });
        Assert.Equal((2, null), (Store.GetInt("coins"), Store.Problem));
        Assert.False(File.Exists(Path.Combine(folder, "profile.new")));
    }

    [Theory]
    [InlineData(300, 0)]
    [InlineData(System.Threading.Timeout.Infinite, 1)]
    public void A_file_that_another_program_holds_is_waited_for_a_while_and_nothing_is_lost(int milliseconds, int errors)
    {
        var folder = NewFolder();
        Save(folder, () => Store.Set("coins", 1));

        // A folder of that name keeps the old file from its new one, as a program that has it open does on Windows.
        var hold = Directory.CreateDirectory(Path.Combine(folder, "profile.bak"));
        // Frees the name after 300 milliseconds, within the time the store keeps trying, so no
        // error is logged. With an infinite delay the timer never fires and closing logs one
        // error.
        using var end = new System.Threading.Timer(_ => hold.Delete(), null, milliseconds, System.Threading.Timeout.Infinite);
        Save(folder, () => Store.Set("coins", 2));
        Assert.Equal(errors, Log.Errors.Count);
        if (errors > 0)
            hold.Delete();
        // Even after the failed attempt the next run finds the 2 coins, once the name is free
        // again.
        _ = new Host(new HostOptions { DataFolder = folder });
        Assert.Equal(2, Store.GetInt("coins"));
    }

    [Fact]
    public void A_last_write_that_fails_is_told()
    {
        var folder = NewFolder();
        var host = new Host(new HostOptions { DataFolder = folder });
        Store.Set("coins", 1);
        // A folder with the name of the new file makes it impossible to write there, and closing
        // has to log that.
        Directory.CreateDirectory(Path.Combine(folder, "profile.new"));
        host.Close();
        Assert.Contains(Log.Errors, line => line.Contains("could not be saved"));
    }

    [Fact]
    public void A_damaged_file_is_set_aside_and_the_one_before_is_read()
    {
        var folder = NewFolder();
        Save(folder, () => Store.Set("coins", 1));
        Save(folder, () => Store.Set("coins", 2));
        var file = Path.Combine(folder, "profile.sav");
        var bytes = File.ReadAllBytes(file);
        // One flipped bit is enough for the file to be refused. The previous save with 1 coin is
        // read, so nothing counts as lost, and the damaged bytes are kept unchanged under another
        // name.
        bytes[20] ^= 1;
        File.WriteAllBytes(file, bytes);
        _ = new Host(new HostOptions { DataFolder = folder });
        Assert.Equal(1, Store.GetInt("coins"));
        Assert.False(Store.Problem!.IsLost);
        Assert.Equal(bytes, File.ReadAllBytes(Store.Problem.KeptAs));
    }

    [Fact]
    public void A_rule_mends_what_was_saved_and_what_is_written_later()
    {
        var folder = NewFolder();
        Save(folder, () =>
        {
            Store.Set("Level3_1", -5);
            Store.Set("Level4", "high");
            Store.Set("LevelCap", -5);
            Store.Set("Volume", float.NaN);
        });
        // The rules are set after the bad values were loaded and before 77 is written, so they
        // have to act on both.
        Save(folder, () =>
        {
            // The rule covers Level and names that go on with a number, such as Level3_1, but not
            // LevelCap, which stays at -5. It turns -5 into 0 and 77 into 9.
            Store.Keep("Level", level => Math.Clamp(level, 0, 9));
            Store.Keep("Volume", 0, 1);
            Store.Set("Level", 77);
        });
        // This host sets no rules, so what it reads is what was really written. The text in Level4
        // and the NaN in Volume could not be mended and are gone.
        _ = new Host(new HostOptions { DataFolder = folder });
        Assert.Equal((0, 9, -5), (Store.GetInt("Level3_1", 1), Store.GetInt("Level"), Store.GetInt("LevelCap")));
        Assert.False(Store.Has("Level4") || Store.Has("Volume"));
    }

    [Fact]
    public void A_folder_has_one_holder_at_a_time()
    {
        var folder = NewFolder();
        // A second Take returns null while the first lock is held, and disposing the first frees
        // the folder.
        using (var first = StoreLock.Take(folder))
        {
            Assert.NotNull(first);
            Assert.Null(StoreLock.Take(folder));
        }
        using var next = StoreLock.Take(folder);
        Assert.NotNull(next);
    }

    [Fact]
    public void Killing_the_process_at_any_moment_leaves_a_whole_profile()
    {
        var folder = NewFolder();
        // The fixed seed gives the same series of waits in each run of the test.
        var random = new Random(5);
        var last = -1;
        for (var round = 0; round < 12; round++)
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
            // If the tests run under another executable, dotnet is started instead, as it can run
            // the test assembly given as the first argument.
            if (Path.GetFileNameWithoutExtension(start.FileName) != "dotnet")
                start.FileName = "dotnet";
            start.ArgumentList.Add(typeof(ProfileWriter).Assembly.Location);
            start.ArgumentList.Add("write-profile");
            start.ArgumentList.Add(folder);
            using var writer = Process.Start(start)!;
            var before = DateTime.UtcNow;
            // Only a folder without a profile makes this wait, for 20 seconds at most. The kill
            // then comes 150 to 299 milliseconds later.
            while (!File.Exists(Path.Combine(folder, "profile.sav")) && DateTime.UtcNow - before < TimeSpan.FromSeconds(20))
                System.Threading.Thread.Sleep(5);
            System.Threading.Thread.Sleep(150 + random.Next(150));
            writer.Kill();
            writer.WaitForExit();

            var host = new Host(new HostOptions { DataFolder = folder });
            // The fallback of -2 is below the first value of last, so a profile without coins
            // fails the comparison.
            var coins = Store.GetInt("coins", -2);
            Assert.Null(Store.Problem);
            // Equal is allowed, because a kill may come before the new process has finished a
            // write.
            Assert.True(coins >= last, $"{coins} after {last}");
            // Both values are set before each flush, so a difference would mean that half of a
            // change was saved.
            Assert.Equal(coins.ToString(), Store.GetString("bought"));
            last = coins;
            host.Close();
        }
        // Without this the test could pass although no process ever got beyond its first number.
        Assert.True(last > 0);
    }
}
