using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>
/// Makes the game's voices heard: music always, of all others the loudest. Without a sound device nothing here may call
/// the library, which would crash.
/// </summary>
sealed class SoundOutput : IDisposable
{
    const int MostHeard = 48, StreamBuffer = 16384;
    const float LatestStart = 0.15f;

    readonly bool ready;
    readonly Dictionary<Voice, Heard> heard = [];
    readonly Dictionary<Engine.Sound, Clip> clips = [];
    readonly List<Voice> silent = [];
    float[] levels = new float[MostHeard * 2];

    public SoundOutput(bool wanted)
    {
        if (!wanted)
            return;
        AlsaMessages.Silence();
        Raylib.InitAudioDevice();
        ready = Raylib.IsAudioDeviceReady();
        if (ready)
            Raylib.SetAudioStreamBufferSizeDefault(StreamBuffer);
    }

    /// <summary>Brings what sounds in line with the game's voices; called once a picture.</summary>
    public void Follow(ReadOnlySpan<Voice> voices)
    {
        if (!ready)
            return;
        var least = LeastHeard(voices);
        foreach (var voice in voices)
        {
            if (voice is not { Playing: true, Sound: { } sound } || voice.Loudness < least && !sound.IsMusic)
                continue;
            if (heard.TryGetValue(voice, out var now) && now.Start != voice.Starts)
                End(voice, now);
            if (!heard.TryGetValue(voice, out now))
            {
                // A short sound that was held back can't be joined in its middle.
                if (!voice.Loop && !sound.IsMusic && voice.Position > LatestStart)
                    continue;
                heard[voice] = now = Begin(voice, sound);
            }
            now.Seen = true;
            now.Update(voice.Loudness, voice.Held);
        }
        silent.Clear();
        foreach (var (voice, now) in heard)
        {
            if (!now.Seen)
                silent.Add(voice);
            now.Seen = false;
        }
        foreach (var voice in silent)
            End(voice, heard[voice]);
    }

    public void Dispose()
    {
        if (!ready)
            return;
        foreach (var now in heard.Values)
            now.End();
        foreach (var clip in clips.Values)
            clip.Unload();
        Raylib.CloseAudioDevice();
    }

    Heard Begin(Voice voice, Engine.Sound sound)
    {
        if (sound.IsMusic || voice.Loop)
            return new Streamed(sound.File, voice);
        if (!clips.TryGetValue(sound, out var clip))
            clips[sound] = clip = new Clip(sound.File);
        return clip.Play(voice);
    }

    void End(Voice voice, Heard now)
    {
        now.End();
        heard.Remove(voice);
    }

    /// <summary>The loudness below which a voice finds no place.</summary>
    float LeastHeard(ReadOnlySpan<Voice> voices)
    {
        if (voices.Length <= MostHeard)
            return 0;
        if (levels.Length < voices.Length)
            levels = new float[voices.Length * 2];
        for (var i = 0; i < voices.Length; i++)
            levels[i] = voices[i].Loudness;
        var sorted = levels.AsSpan(0, voices.Length);
        sorted.Sort();
        return sorted[^MostHeard];
    }
}
