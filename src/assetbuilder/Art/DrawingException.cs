namespace Quorvane.AssetBuilder.Art;

/// <summary>A drawing that can't be built, with the place to look at.</summary>
sealed class DrawingException(string file, int line, string what) : Exception(what)
{
    public string File => file;
    public int Line => line;
}
