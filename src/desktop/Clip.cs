/*
 * Loads a sound as 16-bit stereo at the mixer's rate and reads it at fractional places along a
 * cubic curve. The array holds one extra sample in front and two behind, so At needs no test for
 * the ends.
 */
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>A short sound in memory.</summary>
sealed unsafe class Clip
{
    // Between two samples the curve also looks at one before and one after them.
    const int Before = 1, After = 2;

    readonly short[] samples;

    public Clip(Engine.Sound sound)
    {
        SDL_AudioSpec from, to = new() { format = SDL_AUDIO_S16, channels = 2, freq = Mixer.Rate };
        byte* file = null, stereo = null;
        uint size;
        var length = 0;
        if (!SDL_LoadWAV(sound.File, &from, &file, &size) || !SDL_ConvertAudioSamples(&from, file, (int)size, &to, &stereo, &length))
            App.Post(() => Log.Warning($"The sound {sound.File} can't be read"));
        // Two ears of two bytes each make 4 bytes a sample. After a failed load this is 0, and the
        // clip is empty.
        Length = length / 4;
        samples = new short[(Before + Length + After) * 2];
        var own = samples.AsSpan(Before * 2, Length * 2);
        new Span<short>(stereo, own.Length).CopyTo(own);
        SDL_free(file);
        SDL_free(stereo);
        if (!sound.IsLoop || Length < After)
            return;
        // A loop gets its last sample in front and its first two behind, so the curve runs on
        // smoothly over the seam. Other sounds keep zeros there.
        own[^(Before * 2)..].CopyTo(samples);
        own[..(After * 2)].CopyTo(samples.AsSpan()[^(After * 2)..]);
    }

    /// <summary>In samples for each ear.</summary>
    public int Length { get; }

    /// <summary>The sound at a place that may lie between two samples.</summary>
    public (float Left, float Right) At(double place)
    {
        var first = (int)place;
        var share = (float)(place - first);
        // The place must be from 0 to below Length. Because of the extra sample in front, place
        // 2.25 takes samples 1 to 4, with a share of 0.25 between 2 and 3.
        var near = samples.AsSpan(first * 2, 8);
        return (Curve(near[0], near[2], near[4], near[6], share), Curve(near[1], near[3], near[5], near[7], share));
    }

    static float Curve(float before, float from, float to, float after, float share)
    {
        var rise = (to - before) / 2;
        var bend = before - 2.5f * from + 2 * to - after / 2;
        var twist = (after - before) / 2 + 1.5f * (from - to);
        return (((twist * share + bend) * share + rise) * share + from) / 32768;
    }
}
