/*
 * Checks how AudioManager hands out voices, limits copies, softens explosions and fades or mutes
 * music. Begin starts a scene and puts sounds of known length and limit in the place of the game's
 * own, so that a test can reckon in frames when a sound has ended. Each replaced sound is
 * remembered in a list, from which Dispose restores it after the test.
 */
using System.Linq;
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public sealed class AudioManagerTests : IDisposable
{
    /// <summary>
    /// Holds what each path gave before it was replaced, or null where there was nothing to put
    /// back.
    /// </summary>
    readonly List<(string Path, Sound? Sound)> own = [];

    Host Begin()
    {
        var host = Scene.Begin(() => { });
        foreach (var (name, length, limit) in new[] { ("Sfx_Alarm1", 1f, 0), ("Sfx_Shot1", 1f, 2), ("Bgm_Home", 60f, 100), ("Bgm_Boss1", 60f, 100) })
        {
            // The old sound has to be looked up before the next line overwrites it.
            own.Add(("Audio/" + name, Assets.Find<Sound>("Audio/" + name)));
            Assets.Put(own[^1].Path, new Sound { Name = name, File = "", Length = length, Limit = limit });
        }
        return host;
    }

    // Assets outlive a host.
    public void Dispose()
    {
        foreach (var (path, sound) in own)
            if (sound != null)
                Assets.Put(path, sound);
    }

    static float Loudness(Host host, string music) =>
        host.Voices.ToArray().Where(voice => voice.Sound?.Name == music && voice.Playing).Sum(voice => voice.Loudness);

    [Fact]
    public void A_voice_that_was_kept_too_long_cuts_no_other_sound()
    {
        var host = Begin();
        var kept = AudioManager.Play(AllClipName.Sfx_Alarm1, false);
        // 70 frames outlast the alarm's single second, so its voice is free again and the last of
        // the 32 new sounds gets it. Stopping it under the alarm's name must then fail, or the old
        // holder would cut off a stranger's shot.
        host.Run(70);
        var later = Enumerable.Range(0, 32).Select(_ => AudioManager.Play(AllClipName.Sfx_Shot1, false)!).ToList();
        Assert.Same(kept, later[^1]);
        Assert.False(AudioManager.Stop(kept, AllClipName.Sfx_Alarm1));
        Assert.True(AudioManager.Stop(later[0], AllClipName.Sfx_Shot1));
        Assert.Equal(31, later.Count(voice => voice.Playing));
    }

    /// <summary>
    /// The limit counts the copies already sounding: 0 still lets one start, 2 lets three. Once 62
    /// frames have passed, the one-second copies are over and a new one may start.
    /// </summary>
    [Theory]
    [InlineData(AllClipName.Sfx_Alarm1, 1)]
    [InlineData(AllClipName.Sfx_Shot1, 3)]
    public void A_limited_sound_overlaps_one_copy_more_than_its_limit(AllClipName clip, int copies)
    {
        var host = Begin();
        var started = Enumerable.Range(0, 5).Count(_ => AudioManager.PlayOneShot(clip) != null);
        Assert.Equal(copies, started);
        host.Run(62);
        Assert.NotNull(AudioManager.PlayOneShot(clip));
        Assert.Null(AudioManager.PlayOneShot(AllClipName.None));
    }

    [Fact]
    public void Explosions_that_start_together_are_each_softer_than_the_last()
    {
        var host = Begin();
        foreach (var (name, length) in new[] { ("Sfx_Destroy1", 1f), ("Sfx_Destroy2", 4f) })
        {
            own.Add(("Audio/" + name, Assets.Find<Sound>("Audio/" + name)));
            // The high limit keeps the copy count from refusing a burst, so only the loudness is
            // tested.
            Assets.Put(own[^1].Path, new Sound { Name = name, File = "", Length = length, Limit = 100, IsExplosion = true });
        }
        float[] together = [Burst(), Burst(), Burst()];
        // Each further explosion has 0.6 of the loudness before it: 1, 0.6, 0.6 * 0.6 = 0.36.
        Assert.Equal([1, 0.6f, 0.36f], together.Select(loudness => MathF.Round(loudness, 3)));
        Assert.Equal(1, AudioManager.PlayOneShot(AllClipName.Sfx_Shot1)!.Loudness);
        // But not the large one at the end.
        Assert.Equal([1, 0.6f], [AudioManager.PlayOneShot(AllClipName.Sfx_Destroy2)!.Loudness, Burst()]);
        // Four frames are enough for full loudness, although the earlier explosions are still
        // sounding: only the starts have to be close together.
        host.Run(4);
        Assert.Equal(1, Burst());

        static float Burst() => AudioManager.PlayOneShot(AllClipName.Sfx_Destroy1)!.Loudness;
    }

    [Fact]
    public void Music_fades_over_also_when_the_game_stands_still()
    {
        var host = Begin();
        AudioManager.PlayMusic(AllClipName.Bgm_Home, true, true);
        host.Run(15);
        Time.Freeze("pause");
        Assert.Equal(60, AudioManager.PlayMusic(AllClipName.Bgm_Boss1, false, true));
        host.Run(50);
        // In the middle of the fade the two tracks together stay about as loud as one.
        Assert.Equal(1, Loudness(host, "Bgm_Home") + Loudness(host, "Bgm_Boss1"), 0.03f);
        Assert.True(AudioManager.IsPlayingMusic);
        host.Run(60);
        // IsPlayingMusic is false here although the second track sounds at full loudness, so it
        // doesn't tell whether music can be heard.
        Assert.False(AudioManager.IsPlayingMusic);
        Assert.Equal((0, 1), (Loudness(host, "Bgm_Home"), Loudness(host, "Bgm_Boss1")));
    }

    [Fact]
    public void Muting_silences_the_running_music_and_a_raised_slider_ends_it()
    {
        var host = Begin();
        AudioManager.VolumeMusic = 0.5f;
        AudioManager.PlayMusic(AllClipName.Bgm_Home, true, true);
        host.Run(15);
        AudioManager.Mute = true;
        Assert.Equal(0, Loudness(host, "Bgm_Home"));
        // If the volume read as 0 while muted, this would store the 0 and the 0.5 expected below
        // would be lost.
        AudioManager.VolumeMusic = AudioManager.VolumeMusic;
        AudioManager.Mute = false;
        Assert.Equal(0.5f, Loudness(host, "Bgm_Home"));
        AudioManager.Mute = true;
        AudioManager.VolumeMusic = 0.8f;
        Assert.Equal((false, 0.8f), (AudioManager.Mute, Loudness(host, "Bgm_Home")));
    }
}
