/*
 * Writes a looping music file, joins it half a second in and checks that MusicReader delivers
 * three full rounds without losing or repeating a sample at the seam.
 */
using System.IO;
using System.Linq;
using System.Threading;
using Quorvane.AssetBuilder.Audio;
using Quorvane.Desktop;
using Clip = Quorvane.AssetBuilder.Audio.Clip;

namespace Quorvane.Tests.Desktop;

public sealed class MusicReaderTests : IDisposable
{
    readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void A_loop_goes_round_to_the_sample_from_wherever_it_is_joined()
    {
        const int Length = 50_001, Joined = Clip.Rate / 2;
        File.WriteAllBytes(file, SoundFile.Music(new Clip([.. Enumerable.Range(0, Length).Select(i => 0.3f * MathF.Sin(i * i / 1e6f))]), loops: true));
        // The reference is decoded from the file too, so that encoding losses do not count as
        // differences.
        var round = SoundFile.Read(File.ReadAllBytes(file)).Left;

        var reader = new MusicReader(file, 0.5f, loop: true);
        var heard = new float[Length * 6];
        // Take may deliver less than asked, so it is called until the buffer is full.
        for (var taken = 0; taken < heard.Length; Thread.Yield())
            taken += reader.Take(heard.AsSpan(taken));
        reader.Close();
        Assert.Equal(Enumerable.Range(Joined, Length * 3).Select(i => round[i % Length]), heard.Where((_, i) => i % 2 == 0));
    }
}
