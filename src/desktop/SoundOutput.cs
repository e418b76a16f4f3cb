using System.Linq;
using System.Threading.Tasks;

namespace Quorvane.Desktop;

/// <summary>Makes the game's voices heard: music always, of all others the loudest.</summary>
sealed class SoundOutput : IDisposable
{
    const int MostHeard = 48;
    const float LatestStart = 0.15f;

    readonly SoundDevice device = new();
    readonly Dictionary<Voice, Track> heard = [];
    readonly List<Voice> silent = [];
    Dictionary<Engine.Sound, Lazy<Clip>>? clips;
    Mixer? mixer;
    float[] levels = new float[MostHeard * 2];

    /// <summary>Brings what sounds in line with the game's voices; called once a picture.</summary>
    public void Follow(ReadOnlySpan<Voice> voices)
    {
        clips ??= LoadClips();
        if (mixer != device.Mixer)
        {
            mixer = device.Mixer;
            heard.Clear();
        }
        if (mixer == null)
            return;
        var least = LeastHeard(voices);
        foreach (var voice in voices)
        {
            if (voice is not { Playing: true, Sound: { } sound } || voice.Loudness < least && !sound.IsMusic)
                continue;
            if (heard.TryGetValue(voice, out var track) && track.VoiceStart != voice.Starts)
                End(voice, track);
            if (!heard.TryGetValue(voice, out track))
            {
                // A short sound that was held back can't be joined in its middle.
                if (!voice.Loop && !sound.IsMusic && voice.Position > LatestStart || mixer.FindFree() is not { } free)
                    continue;
                heard[voice] = track = free;
                track.Start(voice, sound.IsMusic ? null : clips[sound].Value);
            }
            track.Seen = true;
            (track.Volume, track.Held) = (voice.Loudness, voice.Held);
        }
        silent.Clear();
        foreach (var (voice, track) in heard)
        {
            if (!track.Seen)
                silent.Add(voice);
            track.Seen = false;
        }
        foreach (var voice in silent)
            End(voice, heard[voice]);
    }

    public void Dispose() => device.Dispose();

    // All are read beside the game, or when the first is wanted before its turn.
    static Dictionary<Engine.Sound, Lazy<Clip>> LoadClips()
    {
        var clips = Assets.PathsOf<Engine.Sound>().Select(path => Assets.Find<Engine.Sound>(path)!).Where(sound => !sound.IsMusic)
            .ToDictionary(sound => sound, sound => new Lazy<Clip>(() => new Clip(sound)));
        Task.Run(() => clips.Values.Sum(clip => clip.Value.Length));
        return clips;
    }

    void End(Voice voice, Track track)
    {
        track.End();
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
