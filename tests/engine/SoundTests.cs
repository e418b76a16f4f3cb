/*
 * Checks what Speaker.Paused does to voices by stepping a host: those already sounding stop where
 * they are, a new one-shot still plays and a new loop is held.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class SoundTests
{
    static Voice Play(float length, bool loop = false)
    {
        var voice = Speaker.NewVoice();
        voice.Sound = new Sound { Name = "Sfx", File = "", Length = length, Limit = 10 };
        voice.Loop = loop;
        voice.Play();
        return voice;
    }

    [Fact]
    public void A_pause_holds_what_sounds_and_nothing_else()
    {
        var host = new Host(new HostOptions());
        var (shot, loop) = (Play(0.2f), Play(0.1f, true));
        for (var i = 0; i < 6; i++)
            host.Frame();
        // Six frames have brought the shot to 0.1 of its 0.2 seconds.
        Speaker.Paused = true;
        var (click, lateLoop) = (Play(0.1f), Play(0.1f, true));
        for (var i = 0; i < 60; i++)
            host.Frame();
        Assert.Equal((true, true, false), (shot.Playing, loop.Playing, click.Playing));
        Assert.Equal((0.1f, true), (MathF.Round(shot.Position, 3), lateLoop.Held));
        lateLoop.Stop();
        loop.Stop();
        Speaker.Paused = false;
        Assert.False(loop.Playing);
        // It needs six more frames to end: it still plays after five, and the sixth stops it and
        // resets its position.
        for (var i = 0; i < 5; i++)
            host.Frame();
        Assert.True(shot.Playing);
        host.Frame();
        Assert.Equal((false, 0f), (shot.Playing, shot.Position));
        Assert.Equal(0, host.Voices.Length);
    }
}
