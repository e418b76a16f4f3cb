/*
 * Gives each drawing as one SVG text that needs no other file. The constructor lists the files and
 * reads the variants; Text then follows a variant to its source file, and Compose recolours a copy
 * of the parsed file and builds its included images in, calling Text again for each. Several
 * threads may ask at once: files and variants change only in the constructor, and the two caches
 * are concurrent.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Quorvane.AssetBuilder.Art;

/// <summary>All drawings of a folder and the colour variants made of them, by their path without the ending.</summary>
sealed class DrawingLibrary
{
    const string Include = "data:image/svg+xml;base64,";

    /// <summary>
    /// Source may be a variant too. File and Line tell where the entry stands in its list, for
    /// messages.
    /// </summary>
    readonly record struct Variant(string Source, Recolour Colours, string File, int Line);

    readonly string folder;
    readonly Problems problems;
    readonly Dictionary<string, string> files = [];
    readonly Dictionary<string, Variant> variants = [];

    // Two threads may make the same entry at once: that costs less than waiting, and never ends in a deadlock.
    readonly ConcurrentDictionary<(string Name, Recolour Colours), string> texts = new();
    /// <summary>
    /// The parsed documents are shared between threads and colours, so nobody may change one after
    /// Parse.
    /// </summary>
    readonly ConcurrentDictionary<string, XDocument> documents = new();

    public DrawingLibrary(string folder, Problems problems)
    {
        this.folder = folder;
        this.problems = problems;
        // A missing folder gives a library without names rather than an error.
        if (!Directory.Exists(folder))
            return;
        // The name is the relative path without its four last characters: ships/10001/portrait.svg
        // becomes ships/10001/portrait.
        foreach (var file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
            files[Relative(file)[..^4]] = file;
        // The files must be known first, as a variant may not take the name of one. The fixed
        // order of the lists decides which entry wins if two make the same name.
        foreach (var list in Directory.GetFiles(folder, "variants*.txt").Order(StringComparer.Ordinal))
            ReadVariants(list);
    }

    public IEnumerable<string> Names => files.Keys.Concat(variants.Keys).Order(StringComparer.Ordinal);

    /// <summary>
    /// The complete text of a drawing: the drawings it includes are built in and its colour set is applied,
    /// so that equal texts give equal pictures.
    /// </summary>
    public string Text(string name) => Text(name, default, 0);

    string Text(string name, Recolour colours, int depth)
    {
        // Depth grows with each variant and each include, so a circle such as a, b, a ends here
        // instead of overflowing the stack.
        if (depth > 16)
            throw new DrawingException(FileOf(name), 0, "the drawing includes itself");
        if (variants.TryGetValue(name, out var variant))
        {
            // This is checked on use, because a source may stand further down or in a later list.
            if (!files.ContainsKey(variant.Source) && !variants.ContainsKey(variant.Source))
                throw new DrawingException(variant.File, variant.Line, $"there is no drawing {variant.Source}");
            return Text(variant.Source, colours + variant.Colours, depth + 1);
        }
        // Variants with the same source and colours share one text. The depth isn't part of the
        // key, as it only decides when to give up.
        return texts.GetOrAdd((name, colours), _ => Compose(name, colours, depth));
    }

    string Compose(string name, Recolour colours, int depth)
    {
        var original = documents.GetOrAdd(name, Parse);
        var document = new XDocument(original);
        // A copy has no line numbers, so they come from the original, step by step.
        using var originals = original.Descendants().GetEnumerator();
        foreach (var element in document.Descendants())
        {
            // Both trees have the same elements in the same order, so this must move once for each
            // element, and the loop may not add or remove any.
            originals.MoveNext();
            foreach (var attribute in element.Attributes())
            {
                if (attribute.Name.LocalName != "href")
                {
                    if (colours.Changes)
                        attribute.Value = colours.Apply(attribute.Value);
                }
                else if (element.Name.LocalName == "image")
                {
                    var included = Resolve(name, attribute.Value, LineOf(originals.Current));
                    // The colours are passed on, so an included drawing is recoloured along with
                    // the one around it.
                    attribute.Value = Include + Convert.ToBase64String(Encoding.UTF8.GetBytes(Text(included, colours, depth + 1)));
                }
            }
        }
        return document.ToString(SaveOptions.DisableFormatting);
    }

    XDocument Parse(string name)
    {
        XDocument document;
        try
        {
            document = XDocument.Load(files[name], LoadOptions.SetLineInfo);
        }
        catch (XmlException e)
        {
            // In this form the error carries its file and line to the builder, which reports it
            // and goes on.
            throw new DrawingException(FileOf(name), e.LineNumber, e.Message);
        }
        // Comments don't show in the picture; without them, editing one leaves the text and thus
        // the cache key as they were.
        document.DescendantNodes().OfType<XComment>().Remove();
        foreach (var (element, what) in DrawingChecks.Of(document))
            problems.Add(FileOf(name), LineOf(element), what);
        return document;
    }

    string Resolve(string name, string reference, int line)
    {
        // A reference counts from the folder of the drawing that holds it: in
        // ships/10001/portrait, ../hull.svg means ships/hull. That may also be a variant, though
        // no such file exists.
        var target = Path.GetFullPath(Path.Combine(folder, Path.GetDirectoryName(name)!, reference));
        var included = Relative(target);
        if (!included.EndsWith(".svg", StringComparison.Ordinal)
            || !files.ContainsKey(included[..^4]) && !variants.ContainsKey(included[..^4]))
            throw new DrawingException(FileOf(name), line, $"there is no drawing {reference}");
        return included[..^4];
    }

    void ReadVariants(string list)
    {
        var file = "art/" + Path.GetFileName(list);
        var number = 0;
        foreach (var line in File.ReadLines(list))
        {
            number++;
            var text = line.Split('#')[0].Trim();
            if (text.Length == 0)
                continue;
            // "a/new = a/old hull=120" gives a/new, a/old, hull, 120, so the pairs of key and
            // angle start at index 2.
            var words = text.Split([' ', '\t', '='], StringSplitOptions.RemoveEmptyEntries);
            var colours = default(Recolour);
            var sound = words.Length >= 2 && text.Contains('=');
            for (var i = 2; sound && i < words.Length; i += 2)
            {
                // A key without an angle, an angle that is no number or an unknown key spoils the
                // whole line.
                sound = i + 1 < words.Length
                    && float.TryParse(words[i + 1], NumberStyles.Float, CultureInfo.InvariantCulture, out var angle)
                    && Set(words[i], angle, ref colours);
            }
            if (!sound)
                problems.Add(file, number, "expected: new/name = source/name hull=DEGREES accent=DEGREES");
            else if (files.ContainsKey(words[0]) || !variants.TryAdd(words[0], new(words[1], colours, file, number)))
                problems.Add(file, number, $"{words[0]} exists already");
        }
    }

    static bool Set(string key, float angle, ref Recolour colours)
    {
        if (key == "hull")
            colours = colours with { Hull = angle };
        else if (key == "accent")
            colours = colours with { Accent = angle };
        else
            return false;
        return true;
    }

    /// <summary>
    /// Names use forward slashes on every system, as the lists and the groups of ArtBuilder do.
    /// </summary>
    string Relative(string path) => Path.GetRelativePath(folder, path).Replace('\\', '/');

    string FileOf(string name) => variants.TryGetValue(name, out var variant) ? variant.File : $"art/{name}.svg";

    static int LineOf(XElement element) => ((IXmlLineInfo)element).LineNumber;
}
