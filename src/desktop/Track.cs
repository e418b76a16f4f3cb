using System.Threading;

namespace Quorvane.Desktop;

/// <summary>
/// A place in the mix for one sound at a time. The game's thread starts and ends it, the device's thread takes its
/// samples. Whatever stops fades first, since a cut would click.
/// </summary>
sealed class Track
{
    const int Free = 0, Playing = 1, Over = 2, Ending = 3;
    const float FadeStep = 1 / (0.015f * Mixer.Rate);

    Clip? clip;
    MusicReader? music;
    bool loop;
    double place;
    float pitch, level, fade;
    int state;

    /// <summary>Which start of its voice it plays, and whether the voice still sounds; only for the game's thread.</summary>
    public int VoiceStart { get; private set; }
    public bool Seen { get; set; }

    public bool IsFree => Volatile.Read(ref state) == Free;
    public float Volume { private get; set; }
    public bool Held { private get; set; }

    /// <summary>Begins a clip, or else music.</summary>
    public void Start(Voice voice, Clip? clip)
    {
        (this.clip, loop, pitch) = (clip, voice.Loop, voice.Pitch);
        (level, Volume, Held, VoiceStart) = (voice.Loudness, voice.Loudness, voice.Held, voice.Starts);
        // What is joined in its middle comes in as softly as it would go.
        var joined = voice.Loop || clip == null ? voice.Position : 0;
        fade = joined > 0.1f || voice.Held ? 0 : 1;
        place = joined * Mixer.Rate;
        music = clip == null ? new MusicReader(voice.Sound!.File, joined, loop) : null;
        Volatile.Write(ref state, Playing);
    }

    public void End()
    {
        if (Interlocked.CompareExchange(ref state, Ending, Playing) == Over)
            Volatile.Write(ref state, Free);
    }

    public void Close() => music?.Close();

    /// <summary>Adds what comes next to the mix, left and right by turns.</summary>
    /// <param name="own">Room for as many samples.</param>
    public void AddTo(Span<float> mix, Span<float> own)
    {
        var now = Volatile.Read(ref state);
        if (now is Free or Over)
            return;
        var fades = now == Ending || Held;
        var wanted = fades ? Math.Min(mix.Length, (int)(fade / FadeStep) * 2) : mix.Length;
        var count = music?.Take(own[..wanted]) ?? Take(own[..wanted]);
        var (volume, change, step) = (level, (Volume - level) * 2 / mix.Length, fades ? -FadeStep : FadeStep);
        for (var i = 0; i < count; i += 2)
        {
            volume += change;
            fade = Math.Clamp(fade + step, 0, 1);
            mix[i] += own[i] * volume * fade;
            mix[i + 1] += own[i + 1] * volume * fade;
        }
        level = Volume;
        if (now == Ending ? count < mix.Length : music?.Over ?? count < wanted)
            Finish();
    }

    // The one who is second to leave sets it free.
    void Finish()
    {
        Close();
        if (Interlocked.CompareExchange(ref state, Over, Playing) == Ending)
            Volatile.Write(ref state, Free);
    }

    int Take(Span<float> into)
    {
        for (var i = 0; i < into.Length; i += 2)
        {
            if (place >= clip!.Length)
            {
                if (!loop || clip.Length == 0)
                    return i;
                place %= clip.Length;
            }
            (into[i], into[i + 1]) = clip.At(place);
            place += pitch;
        }
        return into.Length;
    }
}
