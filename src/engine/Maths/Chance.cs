namespace Quorvane.Engine;

/// <summary>The one stream of chance that game rules draw from.</summary>
public static class Chance
{
    static readonly RandomStream stream = new(1);

    public static int Range(int from, int below) => stream.Range(from, below);
    public static float Range(float from, float to) => stream.Range(from, to);
    public static void Seed(ulong seed) => stream.Seed(seed);
    internal static RandomStream Stream => stream;
    internal static ulong State => stream.State;
}
