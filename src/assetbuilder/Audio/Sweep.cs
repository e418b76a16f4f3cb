namespace Quorvane.AssetBuilder.Audio;

/// <summary>A frequency that runs exponentially from one value to another, in Hz or as a multiple of the note played.</summary>
readonly record struct Sweep(double From, double To, bool OfNote = false)
{
    public Sweep Times(double factor) => this with { From = From * factor, To = To * factor };

    public Sweep For(double note) => OfNote ? new(From * note, To * note) : this;

    public double At(double part) => From == To ? From : From * Math.Pow(To / From, part);
}
