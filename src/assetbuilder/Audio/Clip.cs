namespace Quorvane.AssetBuilder.Audio;

/// <summary>Samples from -1 to 1 for the left and the right ear; both are the same array when the clip is mono.</summary>
sealed record Clip(float[] Left, float[] Right)
{
    public const int Rate = 44100;

    public Clip(float[] both) : this(both, both) { }

    public int Length => Left.Length;
    public bool Mono => ReferenceEquals(Left, Right);
    public double Seconds => (double)Length / Rate;
}
