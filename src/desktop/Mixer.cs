/*
 * Sums a fixed set of tracks into the caller's stereo buffer. Fill silences each block, lets the
 * tracks add to it and then limits it. The limiter keeps its delay and gain from block to block.
 */
namespace Quorvane.Desktop;

/// <summary>Adds up all that sounds.</summary>
sealed class Mixer
{
    public const int Rate = 44100;
    const int Tracks = 96, Block = 512;

    readonly Track[] tracks = new Track[Tracks];
    readonly Limiter limiter = new();
    readonly float[] own = new float[Block * 2];

    public Mixer()
    {
        for (var i = 0; i < tracks.Length; i++)
            tracks[i] = new Track();
    }

    public Track? FindFree() => Array.Find(tracks, static track => track.IsFree);

    /// <summary>Fills with what comes next, left and right by turns.</summary>
    public void Fill(Span<float> sound)
    {
        // A length of 1500 is split into 1024 and 476; it must be even, as the limiter reads
        // pairs.
        for (; !sound.IsEmpty; sound = sound[Math.Min(own.Length, sound.Length)..])
        {
            var block = sound[..Math.Min(own.Length, sound.Length)];
            block.Clear();
            foreach (var track in tracks)
                track.AddTo(block, own);
            limiter.Pass(block);
        }
    }

    public void Close()
    {
        foreach (var track in tracks)
            track.Close();
    }
}
