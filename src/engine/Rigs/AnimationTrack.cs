namespace Quorvane.Engine;

/// <summary>What one track of an animator plays, and what comes after it.</summary>
sealed class AnimationTrack
{
    public readonly record struct Queued(Clip? Clip, bool Loop, float Delay, float Mix);

    public readonly List<Queued> Queue = [];
    public Clip? Clip;
    public bool Loop;

    /// <summary>The clip is over and keeps its last pose; once that is written, code may move the nodes.</summary>
    public bool Holds, Written;
    public float Time, Played, MixLength, MixTime;

    /// <summary>Up to where events have been raised.</summary>
    public float Told;

    /// <summary>Grows with every start, so that a clip left from within its own event raises nothing more.</summary>
    public int Starts;
}
