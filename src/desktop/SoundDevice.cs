using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>
/// The speakers, whichever the player chooses while the game runs. A sound server that has ended takes devices with it, or
/// only asks for no more sound, and a new one is found only by beginning anew: so this looks every other second, beside
/// the game, and ever more seldom while there is none.
/// </summary>
sealed unsafe class SoundDevice : IDisposable
{
    const int Often = 2000, Seldom = 60_000, Patience = 1000;

    readonly Lock turn = new();
    readonly Timer timer;
    readonly float[] samples = new float[4096];
    SDL_AudioStream* stream;
    GCHandle self;
    int pause = Often, outputs;
    volatile int unasked;
    bool closed;

    public SoundDevice()
    {
        // With SDL's own choice, half of that, sound crackles while other programs keep all cores busy.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
        self = GCHandle.Alloc(this);
        timer = new Timer(_ => Watch(), null, 0, Timeout.Infinite);
    }

    /// <summary>What the speakers play; a new one after each time that they were gone, and null while they are.</summary>
    public volatile Mixer? Mixer;

    public void Dispose()
    {
        // A sound server that doesn't answer must not keep the game open.
        if (Task.Run(End).Wait(Patience))
            self.Free();
    }

    void End()
    {
        lock (turn)
        {
            closed = true;
            Close();
        }
        timer.Dispose();
    }

    void Watch()
    {
        lock (turn)
        {
            if (closed)
                return;
            var before = outputs;
            outputs = CountOutputs();
            if (stream == null || outputs == 0 || outputs < before || IsIdle())
            {
                Close();
                Open();
            }
            pause = stream != null ? Often : Math.Min(pause * 2, Seldom);
            timer.Change(pause, Timeout.Infinite);
        }
    }

    // True at the 2nd, 4th, 8th look and so on since sound was last asked for: a device that never asks is opened ever more seldom.
    bool IsIdle() => Interlocked.Increment(ref unasked) is > 1 and var looks && BitOperations.IsPow2(looks);

    static int CountOutputs()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    void Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return;
        outputs = CountOutputs();
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Desktop.Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null)
            return;
        Mixer = new Mixer();
        SDL_ResumeAudioStreamDevice(stream);
    }

    void Close()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
        Mixer?.Close();
        Mixer = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint device, SDL_AudioStream* stream, int missing, int total)
    {
        var self = (SoundDevice)GCHandle.FromIntPtr(device).Target!;
        self.unasked = 0;
        for (var left = missing; left > 0; left -= self.samples.Length * sizeof(float))
        {
            var part = self.samples.AsSpan(0, Math.Min(left / sizeof(float), self.samples.Length));
            self.Mixer?.Fill(part);
            fixed (float* start = part)
                SDL_PutAudioStreamData(stream, (nint)start, part.Length * sizeof(float));
        }
    }
}
