using System.IO;
using System.Threading;
using NVorbis;

namespace Quorvane.Desktop;

/// <summary>Reads a piece of music beside the game, a little ahead of what is heard.</summary>
sealed class MusicReader
{
    const int Room = 1 << 16, Piece = 1 << 13, Rest = 50;

    readonly float[] samples = new float[Room];
    readonly string file;
    readonly bool loop;
    long written, taken;
    volatile bool over, closed;

    /// <param name="from">Where to begin, in seconds.</param>
    public MusicReader(string file, float from, bool loop)
    {
        (this.file, this.loop) = (file, loop);
        new Thread(() => Read((long)(from * Mixer.Rate))) { IsBackground = true, Name = "music" }.Start();
    }

    /// <summary>Whether all of it has been taken.</summary>
    public bool Over => over && taken == Volatile.Read(ref written);

    public void Close() => closed = true;

    /// <summary>Takes what comes next, left and right by turns; less when the reader is late.</summary>
    public int Take(Span<float> into)
    {
        var count = (int)Math.Min(into.Length, Volatile.Read(ref written) - taken);
        var at = (int)(taken % Room);
        var first = Math.Min(count, Room - at);
        samples.AsSpan(at, first).CopyTo(into);
        samples.AsSpan(0, count - first).CopyTo(into[first..]);
        Volatile.Write(ref taken, taken + count);
        return count;
    }

    void Read(long place)
    {
        try
        {
            using var music = new VorbisReader(file);
            // The file goes on for a little, so that its end is as good as the rest.
            var length = long.Parse(music.Tags.GetTagSingle("LENGTH"));
            if (place > 0)
                music.SamplePosition = place %= length;
            while (!closed && (place < length || loop))
            {
                if (place == length)
                    music.SamplePosition = place = 0;
                if (Room - (written - Volatile.Read(ref taken)) < Piece)
                {
                    Thread.Sleep(Rest);
                    continue;
                }
                var at = (int)(written % Room);
                var count = music.ReadSamples(samples, at, (int)Math.Min(Math.Min(Piece, Room - at), (length - place) * 2));
                if (count == 0)
                    break;
                place += count / 2;
                Volatile.Write(ref written, written + count);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException or FormatException)
        {
            App.Post(() => Log.Warning($"The music {file} can't be read: {e.Message}"));
        }
        over = true;
    }
}
