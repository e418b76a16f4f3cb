/*
 * Packs a clip into a small, lossy file and unpacks it again. Write turns each channel into 16-bit
 * samples, has Encode work out the slices and the predictor's state at each frame start, and lays
 * both out frame by frame; Read walks the same layout and calls Decode for each slice. Both
 * directions must step the Predictor alike, with the same errors and clamped samples, or the
 * decoded sound drifts away from what the encoder measured. They share the table Errors, so
 * changing it spoils files already written.
 */
using System.Buffers.Binary;
using System.IO;
using System.Threading.Tasks;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>
/// Music files of about 3.2 bits a sample. A file is a row of frames, a frame up to 256 slices a channel, a slice 20 samples
/// that share one scale. A small predictor guesses each sample from the four before it; only the error is stored, in 3 bits.
/// </summary>
static class QoaFile
{
    const int SliceSamples = 20, FrameSlices = 256, FrameSamples = SliceSamples * FrameSlices;
    const int Scales = 16;

    /// <summary>
    /// Must stay above Errors: static fields are set in the order of the text, and MakeErrors reads
    /// this one, which would still be null.
    /// </summary>
    static readonly int[] ScaleSizes = MakeScales();

    /// <summary>Stored errors by scale and code: what a reader adds to its guess.</summary>
    static readonly int[][] Errors = MakeErrors();

    /// <summary>The code for an error of -8 to 8 scales.</summary>
    static readonly byte[] Codes = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    static int[] MakeScales()
    {
        var scales = new int[Scales];
        // Gives 1, 7, 21 and so on up to 2048. No scale is 0, which EncodeSlice needs as it
        // divides by them.
        for (var i = 0; i < Scales; i++)
            scales[i] = (int)Math.Round(Math.Pow(i + 1, 2.75));
        return scales;
    }

    static int[][] MakeErrors()
    {
        // Even codes are positive and odd ones negative, as Codes expects. Halves round away from
        // zero, so 2.5 at the first scale becomes 3, not 2.
        double[] steps = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var errors = new int[Scales][];
        for (var scale = 0; scale < Scales; scale++)
            errors[scale] = Array.ConvertAll(steps, step => (int)Math.Round(ScaleSizes[scale] * step, MidpointRounding.AwayFromZero));
        return errors;
    }

    public static byte[] Write(Clip clip)
    {
        var sides = clip.Mono ? new[] { clip.Left } : [clip.Left, clip.Right];
        var samples = Array.ConvertAll(sides, side => Array.ConvertAll(side, WavFile.ToShort));
        var slices = new ulong[sides.Length][];
        var starts = new Predictor[sides.Length][];
        // Each channel has its own predictor and fills only its own array elements, so they can
        // run side by side without a lock.
        Parallel.For(0, sides.Length, side => (slices[side], starts[side]) = Encode(samples[side]));

        using var file = new MemoryStream();
        Span<byte> word = stackalloc byte[8];
        "qoaf"u8.CopyTo(word);
        BinaryPrimitives.WriteInt32BigEndian(word[4..], clip.Length);
        file.Write(word);
        for (var from = 0; from < clip.Length; from += FrameSamples)
        {
            var count = Math.Min(FrameSamples, clip.Length - from);
            var frameSlices = (count + SliceSamples - 1) / SliceSamples;
            // A full stereo frame takes 8 + 2 * (16 + 8 * 256) = 4136 bytes, which fits the 16
            // bits the size gets in the frame header.
            var size = 8 + sides.Length * (16 + 8 * frameSlices);
            // From the top: 8 bits for the channels, 24 for the rate, 16 for the samples a channel
            // and 16 for the size.
            Put(file, (ulong)sides.Length << 56 | (ulong)Clip.Rate << 32 | (ulong)count << 16 | (uint)size);
            foreach (var start in starts)
                start[from / FrameSamples].Write(file);
            // The channels take turns slice by slice, and Read relies on this order.
            for (var slice = from / SliceSamples; slice < from / SliceSamples + frameSlices; slice++)
                foreach (var side in slices)
                    Put(file, side[slice]);
        }
        return file.ToArray();
    }

    /// <summary>
    /// Needs only the length in the file header, so nothing is decoded.
    /// </summary>
    public static double Seconds(byte[] bytes) => (double)BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(4)) / Clip.Rate;

    public static Clip Read(byte[] bytes)
    {
        var data = bytes.AsSpan();
        if (!data.StartsWith("qoaf"u8))
            throw new InvalidDataException("no music file");

        var length = BinaryPrimitives.ReadInt32BigEndian(data[4..]);
        // This is the top byte of the first frame header, where Write puts the channels; the count
        // is used for all frames.
        var channels = data[8];
        var sides = new float[channels][];
        for (var side = 0; side < channels; side++)
            sides[side] = new float[length];

        var at = 8;
        var predictors = new Predictor[channels];
        for (var from = 0; from < length; from += FrameSamples)
        {
            // Skips the frame header, as the samples in a frame follow from the total length.
            at += 8;
            for (var side = 0; side < channels; side++, at += 16)
                predictors[side] = Predictor.Read(data[at..]);
            for (var slice = from; slice < Math.Min(from + FrameSamples, length); slice += SliceSamples)
                for (var side = 0; side < channels; side++, at += 8)
                    Decode(BinaryPrimitives.ReadUInt64BigEndian(data[at..]), ref predictors[side],
                        sides[side].AsSpan(slice, Math.Min(SliceSamples, length - slice)));
        }
        return new(sides[0], sides[^1]);
    }

    static void Decode(ulong slice, ref Predictor predictor, Span<float> to)
    {
        var errors = Errors[slice >> 60];
        for (var i = 0; i < to.Length; i++)
        {
            // The first code sits in bits 57 to 59, the twentieth in bits 0 to 2. A short last
            // slice leaves its low bits unread.
            var error = errors[slice >> (57 - 3 * i) & 7];
            var sample = Math.Clamp(predictor.Guess() + error, short.MinValue, short.MaxValue);
            predictor.Learn(sample, error);
            to[i] = sample / 32768f;
        }
    }

    static (ulong[] Slices, Predictor[] Starts) Encode(short[] samples)
    {
        var slices = new ulong[(samples.Length + SliceSamples - 1) / SliceSamples];
        var starts = new Predictor[(slices.Length + FrameSlices - 1) / FrameSlices];
        var predictor = Predictor.Fresh;
        var scale = 0;
        for (var slice = 0; slice < slices.Length; slice++)
        {
            // A reader takes up the stored state at each frame, so the encoder must go on from
            // that same state, including any reset by Settled.
            if (slice % FrameSlices == 0)
                starts[slice / FrameSlices] = predictor = predictor.Settled();
            var from = slice * SliceSamples;
            slices[slice] = EncodeSlice(samples.AsSpan(from, Math.Min(SliceSamples, samples.Length - from)), ref predictor, ref scale);
        }
        return (slices, starts);
    }

    /// <summary>Tries every scale, starting with the last one, and keeps the one that comes closest.</summary>
    static ulong EncodeSlice(ReadOnlySpan<short> samples, ref Predictor predictor, ref int lastScale)
    {
        var least = long.MaxValue;
        ulong best = 0;
        var bestPredictor = predictor;
        // Kept apart because lastScale changes inside the loop, which would make it skip some
        // scales and repeat others.
        var firstScale = lastScale;
        for (var i = 0; i < Scales; i++)
        {
            var scale = (firstScale + i) % Scales;
            var errors = Errors[scale];
            var share = 1f / ScaleSizes[scale];
            var trial = predictor;
            var slice = (ulong)scale;
            long off = 0;
            foreach (var sample in samples)
            {
                var guess = trial.Guess();
                var wanted = (sample - guess) * share;
                // With sample 100, guess 80 and a scale of 7, wanted is 2.86 and rounds to 3. That
                // gives code 2, an error of 18 and a heard sample of 98, a miss of 2.
                var code = Codes[(int)MathF.Round(Math.Clamp(wanted, -8, 8)) + 8];
                var error = errors[code];
                var heard = Math.Clamp(guess + error, short.MinValue, short.MaxValue);
                long miss = sample - heard;
                off += miss * miss;
                // The sum of squares can only grow, so this scale can no longer win. The first one
                // tried always gets through, so best is always set.
                if (off >= least)
                    break;
                trial.Learn(heard, error);
                slice = slice << 3 | code;
            }
            if (off >= least)
                continue;
            least = off;
            // Ten samples fill 4 + 30 bits and move up by 30, which puts the scale in the top four
            // bits, where Decode looks for it. A full slice doesn't move.
            best = slice << 3 * (SliceSamples - samples.Length);
            bestPredictor = trial;
            lastScale = scale;
        }
        predictor = bestPredictor;
        return best;
    }

    static void Put(Stream file, ulong value)
    {
        Span<byte> word = stackalloc byte[8];
        BinaryPrimitives.WriteUInt64BigEndian(word, value);
        file.Write(word);
    }

    /// <summary>Weighs the last four samples; each error moves the weights a little towards what would have been right.</summary>
    struct Predictor
    {
        int sample0, sample1, sample2, sample3;
        int weight0, weight1, weight2, weight3;

        /// <summary>
        /// After the shift in Guess these weights count as -1 and 2, which carries on a straight
        /// line: 100 and 110 lead to 120.
        /// </summary>
        public static Predictor Fresh => new() { weight2 = -(1 << 13), weight3 = 1 << 14 };

        /// <summary>A frame stores the weights in 16 bits; those that have grown beyond start anew.</summary>
        public readonly Predictor Settled()
        {
            // The samples need no test, as they are clamped to 16 bits before Learn gets them.
            var fits = Fits(weight0) && Fits(weight1) && Fits(weight2) && Fits(weight3);
            return fits ? this : Fresh with { sample0 = sample0, sample1 = sample1, sample2 = sample2, sample3 = sample3 };

            static bool Fits(int weight) => weight == (short)weight;
        }

        public readonly int Guess() => (sample0 * weight0 + sample1 * weight1 + sample2 * weight2 + sample3 * weight3) >> 13;

        public void Learn(int sample, int error)
        {
            // The weights must change before the samples move along, since each sign belongs to
            // the sample its weight was used with. The shift rounds down: an error of 3 changes
            // nothing, one of -3 gives -1.
            var change = error >> 4;
            weight0 += sample0 < 0 ? -change : change;
            weight1 += sample1 < 0 ? -change : change;
            weight2 += sample2 < 0 ? -change : change;
            weight3 += sample3 < 0 ? -change : change;
            sample0 = sample1;
            sample1 = sample2;
            sample2 = sample3;
            sample3 = sample;
        }

        public readonly void Write(Stream file)
        {
            Put(file, Pack(sample0, sample1, sample2, sample3));
            Put(file, Pack(weight0, weight1, weight2, weight3));
        }

        public static Predictor Read(ReadOnlySpan<byte> data) => new()
        {
            sample0 = Short(data, 0), sample1 = Short(data, 1), sample2 = Short(data, 2), sample3 = Short(data, 3),
            weight0 = Short(data, 4), weight1 = Short(data, 5), weight2 = Short(data, 6), weight3 = Short(data, 7),
        };

        static int Short(ReadOnlySpan<byte> data, int index) => BinaryPrimitives.ReadInt16BigEndian(data[(2 * index)..]);

        /// <summary>
        /// Without the cast to ushort, a negative value would fill all the bits above its own with
        /// ones.
        /// </summary>
        static ulong Pack(int a, int b, int c, int d) => (ulong)(ushort)a << 48 | (ulong)(ushort)b << 32 | (ulong)(ushort)c << 16 | (ushort)d;
    }
}
