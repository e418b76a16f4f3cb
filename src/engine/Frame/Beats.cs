namespace Quorvane.Engine;

/// <summary>
/// The beats of a frame: the sixtieths of a game second that end in it. At pace 1 that is one, a slower frame may have none and a faster
/// one two. What comes again and again acts in `foreach (var _ in Time.Beats)`, where the clock stands at the beat. An interval then lasts
/// as many beats at every pace, and nothing is carried over, so nothing piles up while nobody asks.
/// </summary>
public struct Beats : IDisposable
{
    readonly double now, sinceBeat;
    readonly float delta;
    int left;

    internal Beats(int count, double now, double sinceBeat, float delta) => (left, this.now, this.sinceBeat, this.delta) = (count, now, sinceBeat, delta);

    /// <summary>How many there are, for those that don't look at the clock.</summary>
    public readonly int Count => left;
    public readonly int Current => left;
    public readonly Beats GetEnumerator() => this;

    public bool MoveNext()
    {
        if (left == 0)
            return false;
        left--;
        Time.Stand(now - sinceBeat - left * Time.FrameLength, 0, (float)Time.FrameLength);
        return true;
    }

    public readonly void Dispose() => Time.Stand(now, sinceBeat, delta);
}
