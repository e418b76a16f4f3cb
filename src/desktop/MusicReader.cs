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

    void Read(long from)
    {
        try
        {
            for (var whole = true; whole && !closed; from = 0)
                whole = ReadOnce(from) && loop;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException or FormatException)
        {
            App.Post(() => Log.Warning($"The music {file} can't be read: {e.Message}"));
        }
        over = true;
    }

    /// <summary>Reads from a place to the end; whether it came there. Each round begins anew, since the decoder can't jump to the sample.</summary>
    bool ReadOnce(long from)
    {
        using var music = new VorbisReader(file);
        // The file goes on for a little, so that its end is as good as the rest.
        var (place, length) = (0L, long.Parse(music.Tags.GetTagSingle("LENGTH")));
        while (place < length && !closed)
        {
            if (Room - (written - Volatile.Read(ref taken)) < Piece)
            {
                Thread.Sleep(Rest);
                continue;
            }
            var at = (int)(written % Room);
            var end = place < from ? Math.Min(from, length) : length;
            var count = music.ReadSamples(samples, at, (int)Math.Min(Math.Min(Piece, Room - at), (end - place) * 2));
            if (count == 0)
                return false;
            if (place >= from)
                Volatile.Write(ref written, written + count);
            place += count / 2;
        }
        return place == length;
    }
}
