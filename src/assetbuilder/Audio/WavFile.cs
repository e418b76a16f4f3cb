/*
 * Turns a clip into the bytes of a 16 bit WAV file and back. Write fills one array at fixed
 * offsets, and Read takes only files whose data chunk begins at byte 36, where Write puts it.
 */
using System.Buffers.Binary;
using System.IO;
using System.Text;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>Plain 16 bit sound files.</summary>
static class WavFile
{
    const int Header = 44;

    public static byte[] Write(Clip clip)
    {
        var channels = clip.Mono ? 1 : 2;
        var size = clip.Length * channels * 2;
        var bytes = new byte[Header + size];
        var data = bytes.AsSpan();
        // The blanks hold the place of the size that is written next.
        Encoding.ASCII.GetBytes("RIFF    WAVEfmt ", data);
        BinaryPrimitives.WriteInt32LittleEndian(data[4..], Header - 8 + size);
        BinaryPrimitives.WriteInt32LittleEndian(data[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(data[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(data[22..], (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(data[24..], Clip.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(data[28..], Clip.Rate * channels * 2);
        BinaryPrimitives.WriteInt16LittleEndian(data[32..], (short)(channels * 2));
        BinaryPrimitives.WriteInt16LittleEndian(data[34..], 16);
        Encoding.ASCII.GetBytes("data", data[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(data[40..], size);

        var at = Header;
        for (var i = 0; i < clip.Length; i++)
            for (var channel = 0; channel < channels; channel++, at += 2)
                BinaryPrimitives.WriteInt16LittleEndian(data[at..], ToShort(channel == 0 ? clip.Left[i] : clip.Right[i]));
        return bytes;
    }

    /// <summary>Reads what <see cref="Write"/> wrote.</summary>
    public static Clip Read(byte[] bytes)
    {
        var data = bytes.AsSpan();
        if (bytes.Length < Header || !data[..4].SequenceEqual("RIFF"u8) || !data[36..40].SequenceEqual("data"u8))
            throw new InvalidDataException("no plain sound file");

        var channels = BinaryPrimitives.ReadInt16LittleEndian(data[22..]);
        // The count comes from the bytes that are there, not from the size in the head: 444 bytes
        // in stereo give 100 frames. In mono both sides are one array.
        var left = new float[(bytes.Length - Header) / 2 / channels];
        var right = channels == 1 ? left : new float[left.Length];
        for (var i = 0; i < left.Length; i++)
        {
            // Dividing by 32768 keeps the lowest value at exactly -1; a sample of 1, written as
            // 32767, comes back a hair lower.
            left[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(Header + i * channels * 2)..]) / 32768f;
            if (channels == 2)
                right[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(Header + i * 4 + 2)..]) / 32768f;
        }
        return new(left, right);
    }

    /// <summary>
    /// Clamping holds an overshoot at full level: 1.2 becomes 32767, where a bare cast could flip
    /// its sign.
    /// </summary>
    public static short ToShort(float sample) => (short)Math.Clamp(MathF.Round(sample * 32767), short.MinValue, short.MaxValue);
}
