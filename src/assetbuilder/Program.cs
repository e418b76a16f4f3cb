/*
 * Picks one of three jobs by the shape of the arguments: a report on built audio, a file of
 * gathered licences, or a build of the content. A build does nothing when its stamp is current;
 * otherwise art, audio, glyphs and plain files follow each other between clearing and setting the
 * stamp. Problems found in the assets are printed and written down but leave the exit code at 0,
 * while wrong usage gives 2.
 */
using System.IO;
using System.Linq;
using Quorvane.AssetBuilder.Art;
using Quorvane.AssetBuilder.Audio;
using Quorvane.AssetBuilder.Glyphs;

namespace Quorvane.AssetBuilder;

static class Program
{
    const string Usage = """
        assetbuilder ASSETS_DIR OUT_DIR [--cache DIR]
        assetbuilder --measure-audio OUT_DIR
        assetbuilder --licences LIST_OF_FILES OUT_FILE
        """;

    static int Main(string[] args)
    {
        // Tested before the general form, which has two arguments as well.
        if (args is ["--measure-audio", var built])
            return AudioReport.Print(built, Console.Out) == 0 ? 0 : 1;
        if (args is ["--licences", var published, var licences])
            return WriteLicences(published, licences);
        if (args.Length is not (2 or 4) || args.Length == 4 && args[2] != "--cache" || !Directory.Exists(args[0]))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        var output = Path.GetFullPath(args[1]);
        // The environment variable wins even over --cache. With neither, an output of /a/out gets
        // its cache in /a/cache.
        var cache = Environment.GetEnvironmentVariable("QUORVANE_ASSET_CACHE") is { Length: > 0 } shared ? shared
            : args.Length == 4 ? args[3] : Path.Combine(output, "..", "cache");
        try
        {
            Build(Path.GetFullPath(args[0]), output, Path.GetFullPath(cache));
            return 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The content can't be written: {e.Message}");
            return 1;
        }
    }

    static int WriteLicences(string published, string licences)
    {
        try
        {
            File.WriteAllText(licences, Licences.Gather(File.ReadLines(published)));
            return 0;
        }
        catch (InvalidDataException e)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static void Build(string assets, string output, string cacheFolder)
    {
        if (ScriptFont.All.Where(script => script.FindFile() == null).Select(script => script.Name).ToArray() is [_, ..] missing)
            Console.WriteLine($"No font was found for {string.Join(" and ", missing)}, which won't be offered; on Debian and Ubuntu install fonts-noto-core");
        Directory.CreateDirectory(output);
        using var turn = BuildTurn.Wait(output);
        // Names, sizes and times are noted before the build, so an asset edited while it runs no
        // longer fits the stamp and the next run builds again.
        var stamp = new Stamp(assets, output);
        if (stamp.IsCurrent)
            return;

        // An exception further down then leaves no stamp behind, and the next run can't take half
        // a build for a finished one.
        stamp.Clear();
        var cache = new BuildCache(cacheFolder);
        var problems = new Problems();
        ArtBuilder.Build(assets, output, cache, problems);
        AudioBuilder.Build(assets, output, cache, problems);
        if (GlyphBuilder.Build(output, cache) is [_, ..] tooLarge)
            Console.WriteLine($"No room was found for the letters of {string.Join(" and ", tooLarge)}, which won't be offered; "
                + "QUORVANE_FONTS can name other fonts");
        PlainFiles.Copy(assets, output);
        problems.Write(Path.Combine(output, "problems.txt"));
        foreach (var line in problems.Lines())
            Console.WriteLine($"assets/{line}");
        cache.Sweep();
        stamp.Set();
    }
}
