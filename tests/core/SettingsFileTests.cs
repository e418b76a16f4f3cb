/*
 * Checks the settings cipher and the way the settings file survives damage, locking and deletion.
 * PlayerPreferences is static, so the second test is one long sequence in which later steps rely
 * on values set earlier. It works in a temporary folder that is removed even when an assertion
 * fails.
 */
using System.IO;
using System.Linq;
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class SettingsFileTests
{
    [Fact]
    public void Texts_come_back_from_the_cipher_and_no_two_are_alike()
    {
        var (a, b) = (CryptoScript.Encrypt("{}", "wq.lin"), CryptoScript.Encrypt("{}", "wq.lin"));
        // The same text and key give different output, so a test can compare decrypted text but
        // not the cipher text itself.
        Assert.NotEqual(a, b);
        Assert.Equal(96, Convert.FromBase64String(a).Length);
        Assert.Equal("{}", CryptoScript.Decrypt(a, "wq.lin"));
    }

    [Fact]
    public void A_damaged_file_is_set_aside_and_never_written_over()
    {
        var folder = Directory.CreateTempSubdirectory("settings").FullName;
        try
        {
            _ = new Host(new HostOptions { DataFolder = folder });
            var file = Path.Combine(folder, "Prefs");
            PlayerPreferences.LoadFromDisk();
            PlayerPreferences.SetValue("name", "Nova");
            PlayerPreferences.SetValue("level", 7);
            PlayerPreferences.SetValue("none", null);
            PlayerPreferences.SaveToDisk();
            PlayerPreferences.LoadFromDisk();
            // A stored null and a missing key differ: the null reads as 0, while the missing key
            // gives the fallback 3.
            Assert.Equal((7, 0, 3), (PlayerPreferences.GetValue("level", 3), PlayerPreferences.GetValue("none", 3), PlayerPreferences.GetValue("absent", 3)));
            PlayerPreferences.SaveObj("place", new Vector2(1, 2));
            Assert.Equal(new Vector2(1, 2), PlayerPreferences.LoadObj<Vector2>("place"));
            Assert.Null(PlayerPreferences.LoadObj<int[]>("absent"));
            Assert.Equal("Nova", PlayerPreferences.GetValue("name")?.ToString());

            File.WriteAllText(file, "bm90IGEgc2V0dGluZ3MgZmlsZQ==");
            // Loading content it cannot read must keep the values in memory, so that the save
            // after it writes Nova back, while the unreadable content stays in a file of its own.
            PlayerPreferences.LoadFromDisk();
            PlayerPreferences.SaveToDisk();
            PlayerPreferences.LoadFromDisk();
            Assert.Equal("Nova", PlayerPreferences.GetValue("name")?.ToString());
            Assert.Contains(Directory.GetFiles(folder), name => name.Contains("damaged") && File.ReadAllText(name).StartsWith("bm90"));

            var warned = Log.Warnings.Count;
            // The exclusive handle makes the three loads fail, and together they may add just one
            // warning.
            using (File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
                for (var scene = 0; scene < 3; scene++)
                    PlayerPreferences.LoadFromDisk();
            Assert.Equal(warned + 1, Log.Warnings.Count);
            PlayerPreferences.LoadFromDisk();

            PlayerPreferences.DeleteAll();
            PlayerPreferences.LoadFromDisk();
            // Reloading first shows that DeleteAll reached the disk as well as the memory.
            Assert.Equal(("{}", false), (PlayerPreferences.GetRawData(), Store.Has("place")));
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
