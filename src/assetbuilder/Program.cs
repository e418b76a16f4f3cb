using System.IO;
using Quorvane.AssetBuilder.Art;

namespace Quorvane.AssetBuilder;

static class Program
{
    const string Usage = "assetbuilder ASSETS_DIR OUT_DIR [--cache DIR]";

    static int Main(string[] args)
    {
        if (args.Length is not (2 or 4) || args.Length == 4 && args[2] != "--cache")
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        var assets = Path.GetFullPath(args[0]);
        var output = Path.GetFullPath(args[1]);
        var cacheFolder = Environment.GetEnvironmentVariable("QUORVANE_ASSET_CACHE") is { Length: > 0 } shared ? shared
            : args.Length == 4 ? args[3] : Path.Combine(output, "..", "cache");

        Directory.CreateDirectory(output);
        var cache = new BuildCache(Path.GetFullPath(cacheFolder));
        var problems = new Problems();
        ArtBuilder.Build(assets, output, cache, problems);
        problems.Write(Path.Combine(output, "problems.txt"));
        return 0;
    }
}
