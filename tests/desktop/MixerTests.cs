/*
 * Checks the desktop mixer by the samples it puts out, without a sound device. Play starts an
 * asset on a free track of the current mixer, and Hear fills a buffer, which also moves time on
 * for whatever is playing. A test therefore depends on the order of its Hear calls, even where it
 * drops the result. HearAlone supplies the reference that mixed output is compared with.
 */
using System.Linq;
using Quorvane.Desktop;

namespace Quorvane.Tests.Desktop;

[Collection("Host")]
public class MixerTests
{
    /// <summary>
    /// 15 ms and 2 ms, counted in samples of one ear.
    /// </summary>
    const int Fade = 15 * Mixer.Rate / 1000, Delay = 2 * Mixer.Rate / 1000;

    Mixer mixer = new();

    public MixerTests() => _ = new Host(new HostOptions());

    [Fact]
    public void A_sound_that_is_stopped_fades_without_a_click()
    {
        var track = Play("Sfx_BossLaser1");
        var before = Steps(Hear(0.5f));
        track.End();
        var end = Hear(0.1f);

        // A click would be a jump between neighbouring samples larger than any the sound made by
        // itself.
        Assert.True(Steps(end).Max() <= before.Max());
        Assert.True(end.Take(Fade / 2).Max() > 0.01f);
        Assert.All(end.Skip(Fade + Delay), sample => Assert.Equal(0, sample));
        Assert.True(track.IsFree);
    }

    [Fact]
    public void A_pause_holds_a_sound_at_its_place()
    {
        // Taken before Play, because HearAlone replaces the mixer and with it every running track.
        var whole = HearAlone("Sfx_Victory");
        var track = Play("Sfx_Victory");
        var first = Hear(0.3f);
        track.Held = true;
        Hear(1);
        track.Held = false;
        var rest = Hear(0.5f);

        // The fades before and after the pause take their own time.
        Assert.Equal(whole.Skip(first.Length + 2 * Fade + Delay).Take(5000), rest.Skip(Fade + Delay).Take(5000));
    }

    [Fact]
    public void However_much_sounds_at_once_nothing_clips_and_what_is_soft_stays_as_it_is()
    {
        var alone = HearAlone("Sfx_Destroy1");
        foreach (var name in (string[])["Sfx_Destroy1", "Sfx_Destroy1", "Sfx_Destroy2", "Sfx_Destroy2", "Sfx_Destroy3", "Sfx_FullExplosive", "Sfx_Destroy1"])
            Play(name);
        var together = Hear(2);
        Assert.InRange(together.Max(Math.Abs), 0.9f, 1);
        // Three full-scale samples in a row would be a flat top, the trace of clipping; touching 1
        // briefly is allowed.
        Assert.DoesNotContain(together.Zip(together.Skip(1)).Zip(together.Skip(2)), next => next is { First: { First: 1, Second: 1 }, Second: 1 });

        // Lets the loud sounds end and the level recover, so the soft one must match its reference
        // exactly.
        Hear(5);
        Play("Sfx_Destroy1");
        Assert.Equal(alone, Hear(1));
    }

    Track Play(string name)
    {
        var voice = Speaker.NewVoice();
        var sound = Assets.Get<Engine.Sound>("Audio/" + name)!;
        (voice.Sound, voice.Loop) = (sound, sound.IsLoop);
        voice.Play();
        var track = mixer.FindFree()!;
        track.Start(voice, new Clip(sound));
        return track;
    }

    /// <summary>Its first second, with nothing before it.</summary>
    float[] HearAlone(string name)
    {
        mixer = new Mixer();
        Play(name);
        var heard = Hear(1);
        mixer = new Mixer();
        return heard;
    }

    /// <summary>The left ear's samples.</summary>
    float[] Hear(float seconds)
    {
        var both = new float[(int)(seconds * Mixer.Rate) * 2];
        mixer.Fill(both);
        return [.. both.Where((_, i) => i % 2 == 0)];
    }

    static IEnumerable<float> Steps(float[] samples) => samples.Zip(samples.Skip(1), (a, b) => Math.Abs(a - b));
}
