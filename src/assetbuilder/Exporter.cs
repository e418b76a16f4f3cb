using System.IO;
using System.Threading;
using Raylib_cs;

namespace Quorvane.AssetBuilder;

/// <summary>Packs pictures and sounds with the library that the game reads them with. It needs no window for that.</summary>
static class Exporter
{
    // The library compares the endings of files in buffers that all threads share.
    static readonly Lock turn = new();

    static Exporter() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    /// <summary>QOI: a little larger than PNG, but read in a third of the time, which the player waits for.</summary>
    public static unsafe byte[] Picture(byte[] rgba, int width, int height)
    {
        fixed (byte* pixels = rgba)
        {
            var image = new Image { Data = pixels, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            return ThroughFile(".qoi", file => Raylib.ExportImage(image, file));
        }
    }

    /// <param name="ending">".wav", or ".qoa" for music, which takes a fifth of the room.</param>
    public static unsafe byte[] Sound(Audio.Clip clip, string ending)
    {
        var channels = clip.Mono ? 1 : 2;
        var samples = new short[clip.Length * channels];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)Math.Clamp(MathF.Round((i % channels == 0 ? clip.Left : clip.Right)[i / channels] * short.MaxValue), short.MinValue,
                short.MaxValue);
        fixed (short* data = samples)
        {
            var wave = new Wave { Data = data, SampleCount = (uint)clip.Length, SampleRate = Audio.Clip.Rate, SampleSize = 16, Channels = (uint)channels };
            return ThroughFile(ending, file => Raylib.ExportWave(wave, file));
        }
    }

    public static unsafe Audio.Clip ReadSound(byte[] bytes, string ending)
    {
        var wave = Raylib.LoadWaveFromMemory(ending, bytes);
        if (wave.Data == null)
            throw new InvalidDataException("no sound file");
        var left = new float[wave.SampleCount];
        var right = wave.Channels == 1 ? left : new float[left.Length];
        for (var i = 0; i < left.Length * wave.Channels; i++)
            (i % wave.Channels == 0 ? left : right)[i / wave.Channels] = ((short*)wave.Data)[i] / 32768f;
        Raylib.UnloadWave(wave);
        return new(left, right);
    }

    // The library writes to files only, and on Windows only to paths of plain letters: hence one that leads there from here.
    static byte[] ThroughFile(string ending, Func<string, bool> export)
    {
        var file = Path.GetRelativePath(".", Path.Combine(AppContext.BaseDirectory, $"export-{Environment.ProcessId}{ending}"));
        lock (turn)
        {
            try
            {
                return export(file) ? File.ReadAllBytes(file) : throw new IOException($"{file} could not be written");
            }
            finally
            {
                File.Delete(file);
            }
        }
    }
}
