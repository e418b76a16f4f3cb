/*
 * Tests how the licence texts of published packages are gathered. Package writes a small package
 * description to a temporary folder and returns the path of a library in it, as a list of
 * published files would have it.
 */
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Quorvane.AssetBuilder;

namespace Quorvane.Tests.AssetBuilder;

public sealed class LicenceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("quorvane-packages-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A file deep in a package, as it is published.</summary>
    string Package(string name, string licence, string? text = null)
    {
        var root = Directory.CreateDirectory(Path.Combine(folder, name)).FullName;
        File.WriteAllText(Path.Combine(root, name + ".nuspec"), $"""
            <package xmlns="http://schemas.microsoft.com/packaging/2013/05/nuspec.xsd"><metadata>
            <id>{name}</id><version>1.2</version><license type="expression">{licence}</license><copyright>(c) {name}</copyright>
            </metadata></package>
            """);
        if (text != null)
            File.WriteAllText(Path.Combine(root, "License.TXT"), text);
        // The library itself is never created. Only its path counts, from which the description
        // has to be found three folders further up.
        return Path.Combine(root, "lib", "net8.0", name + ".dll");
    }

    [Fact]
    public void Every_package_and_font_is_named_over_the_text_of_its_licence()
    {
        // Own brings its text and gets a section to itself. Named and Same bring none, so they
        // share one section over the common MIT text. The last path belongs to no package and must
        // not show up, while the font is named without being in the list.
        string[] published = [Package("Own", "MIT", "as you like"), Package("Named", "MIT"), Package("Same", "MIT"), "/nowhere/mine.dll"];
        var sections = Regex.Split(Licences.Gather(published), "-{80}");

        Assert.Contains(sections, section => section.Trim() == "Own 1.2: (c) Own\n\nas you like");
        Assert.Contains(sections, section => section.Trim().StartsWith("Named 1.2: (c) Named\nSame 1.2: (c) Same\n\nPermission is hereby granted"));
        Assert.Contains(sections, section => section.Contains("Roboto Medium: Copyright") && section.Contains("SIL OPEN FONT LICENSE"));
        Assert.DoesNotContain(sections, section => section.Contains("mine"));
    }

    /// <summary>
    /// With neither a text in the package nor a known one for its name, gathering throws, and the
    /// message names the licence.
    /// </summary>
    [Fact]
    public void A_licence_without_a_text_stops_the_publishing() =>
        Assert.Contains("Odd-1.0", Assert.Throws<InvalidDataException>(() => Licences.Gather([Package("Odd", "Odd-1.0")])).Message);
}
