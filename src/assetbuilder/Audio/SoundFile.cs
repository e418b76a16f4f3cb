/*
 * Packs clips into bytes and unpacks them again, with the Vorbis path built so that a loop
 * survives the codec. Music pads the clip through Extend, encodes it block by block and tags the
 * unpadded length; Read and MusicSeconds take the length from that tag, not from the stream. Plain
 * writes a fixed head of 44 bytes and then 16 bit samples, and Read counts on just that layout
 * when it finds RIFF in front.
 */
using System.IO;
using System.Linq;
using System.Runtime.InteropServices;
using NVorbis;
using OggVorbisEncoder;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>Finished clips as files: plain WAV, and Ogg Vorbis for music, which takes a tenth of the room.</summary>
static class SoundFile
{
    const int HeadLength = 44, SampleSize = 2;
    const float Quality = 0.5f;

    // The codec swallows so many samples at the beginning. What follows the end lets its last block be as good as the others.
    const int Lead = 1024, Tail = 4096;
    const string LengthTag = "LENGTH";

    public static byte[] Plain(Clip clip)
    {
        var channels = clip.Mono ? 1 : 2;
        var size = clip.Length * channels * SampleSize;
        using var file = new MemoryStream(HeadLength + size);
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // The RIFF size leaves out the eight bytes up to and including itself: 100 stereo frames
        // make 400 bytes of samples and 436 here.
        writer.Write(HeadLength - 8 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(Clip.Rate);
        writer.Write(Clip.Rate * channels * SampleSize);
        writer.Write((short)(channels * SampleSize));
        writer.Write((short)(8 * SampleSize));
        writer.Write("data"u8);
        writer.Write(size);
        // One index walks the interleaved samples: in stereo, 5 is frame 2 on the right. In mono
        // the remainder is 0 throughout, so the left side alone is written.
        for (var i = 0; i < clip.Length * channels; i++)
        {
            var sample = (i % channels == 0 ? clip.Left : clip.Right)[i / channels];
            writer.Write((short)Math.Clamp(MathF.Round(sample * short.MaxValue), short.MinValue, short.MaxValue));
        }
        return file.ToArray();
    }

    /// <summary>Its exact length stands in the file, so that a loop closes to the sample.</summary>
    public static byte[] Music(Clip clip, bool loops)
    {
        var info = VorbisInfo.InitVariableBitRate(2, Clip.Rate, Quality);
        var notes = new Comments();
        notes.AddTag(LengthTag, clip.Length.ToString());
        using var file = new MemoryStream();
        var pages = new OggStream(1);
        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(notes));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Forces the three headers out before any sound is packed, because Vorbis wants sound to
        // begin on a fresh page.
        Write(true);
        var encoder = ProcessingState.Create(info);
        float[][] samples = [Extend(clip.Left, loops), Extend(clip.Right, loops)];
        for (var at = 0; at < samples[0].Length; at += Tail)
        {
            encoder.WriteData(samples, Math.Min(Tail, samples[0].Length - at), at);
            Pack();
        }
        // The end mark releases the last packets, so they are packed once more before the final,
        // partly filled page is forced out.
        encoder.WriteEndOfStream();
        Pack();
        Write(true);
        return file.ToArray();

        void Pack()
        {
            while (encoder.PacketOut(out var packet))
            {
                pages.PacketIn(packet);
                Write(false);
            }
        }

        void Write(bool all)
        {
            while (pages.PageOut(out var page, all))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }

    /// <summary>How long the music of a file is, without unpacking it.</summary>
    public static double MusicSeconds(byte[] file)
    {
        using var music = new VorbisReader(new MemoryStream(file));
        return (double)LengthOf(music) / Clip.Rate;
    }

    public static Clip Read(byte[] file)
    {
        if (file.AsSpan().StartsWith("RIFF"u8))
        {
            var plain = MemoryMarshal.Cast<byte, short>(file.AsSpan(HeadLength)).ToArray().Select(sample => sample / 32768f).ToArray();
            return file[22] == 1 ? new(plain) : Split(plain);
        }
        using var music = new VorbisReader(new MemoryStream(file));
        // The buffer has room for just the tagged length in two channels, so the padding behind
        // the end stays out of the clip.
        var samples = new float[LengthOf(music) * 2];
        for (int read = 0, more = 1; more > 0; read += more)
            more = music.ReadSamples(samples, read, samples.Length - read);
        return Split(samples);
    }

    static int LengthOf(VorbisReader music) => int.Parse(music.Tags.GetTagSingle(LengthTag));

    static Clip Split(float[] both) => new([.. both.Where((_, i) => i % 2 == 0)], [.. both.Where((_, i) => i % 2 == 1)]);

    /// <summary>
    /// Puts Lead samples before and Tail samples after, silent for a piece that ends. For a loop
    /// they come from the other end of the clip, so that the encoder meets the seam as running
    /// sound. The remainders repeat a clip shorter than the padding: with 500 samples, i = 600
    /// takes the 101st from the end.
    /// </summary>
    static float[] Extend(float[] samples, bool loops)
    {
        var longer = new float[Lead + samples.Length + Tail];
        samples.CopyTo(longer, Lead);
        for (var i = 0; loops && i < Lead; i++)
            longer[Lead - 1 - i] = samples[^(i % samples.Length + 1)];
        for (var i = 0; loops && i < Tail; i++)
            longer[Lead + samples.Length + i] = samples[i % samples.Length];
        return longer;
    }
}
