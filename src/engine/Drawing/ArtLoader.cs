namespace Quorvane.Engine;

static class ArtLoader
{
    public static void Load(string folder) { }
}
