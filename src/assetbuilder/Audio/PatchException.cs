namespace Quorvane.AssetBuilder.Audio;

/// <summary>A mistake in the text of a sound or a tune, with its place.</summary>
sealed class PatchException(string file, int line, string what) : Exception($"{file}:{line}: {what}")
{
    public string File => file;
    public int Line => line;
    public string What => what;
}
