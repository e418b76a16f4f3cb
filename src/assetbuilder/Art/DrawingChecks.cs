/*
 * Walks the elements of a parsed SVG drawing and yields a message for each construct on its lists,
 * together with the element, from which DrawingLibrary takes the line. It only reads the drawing,
 * and as an iterator it does its work while the caller enumerates.
 */
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quorvane.AssetBuilder.Art;

/// <summary>Finds what the rasteriser would leave out or draw wrongly without a word.</summary>
static partial class DrawingChecks
{
    static readonly HashSet<string> forbidden = ["text", "style", "script", "foreignObject", "font"];
    static readonly HashSet<string> colours = ["fill", "stroke", "stop-color", "flood-color", "lighting-color"];

    public static IEnumerable<(XElement Element, string What)> Of(XDocument drawing)
    {
        // All ids are gathered before the walk, because a reference may point to an element
        // further down.
        var ids = drawing.Descendants().Select(element => (string?)element.Attribute("id")).ToHashSet();
        foreach (var element in drawing.Descendants())
        {
            var name = element.Name.LocalName;
            if (forbidden.Contains(name))
                yield return (element, $"<{name}> is not drawn");
            if (name == "filter" && (string?)element.Attribute("color-interpolation-filters") != "sRGB")
                yield return (element, "a filter needs color-interpolation-filters=\"sRGB\"");
            // A matrix has four rows of five, so i % 5 == 4 picks the numbers 4, 9, 14 and 19.
            // They are compared as text: "1.0" is reported too.
            if (name == "feColorMatrix"
                && ((string?)element.Attribute("values"))?.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries) is { Length: 20 } matrix
                && matrix.Where((number, i) => i % 5 == 4 && number is not ("0" or "1")).Any())
                yield return (element, "the fifth column of a feColorMatrix may only hold 0 and 1");
            foreach (var attribute in element.Attributes())
            {
                foreach (Match reference in Reference().Matches(attribute.Value))
                    if (!ids.Contains(reference.Groups[1].Value))
                        yield return (element, $"nothing has the id {reference.Groups[1].Value}");
                // Other values of href are paths to drawings, which DrawingLibrary resolves.
                if (attribute.Name.LocalName == "href" && attribute.Value.StartsWith('#') && !ids.Contains(attribute.Value[1..]))
                    yield return (element, $"nothing has the id {attribute.Value[1..]}");
                // Names and url(...) don't start with # and pass unchecked; #12345 is reported,
                // since only 3, 6 or 8 digits match.
                if (colours.Contains(attribute.Name.LocalName) && attribute.Value.StartsWith('#') && !Colour().IsMatch(attribute.Value))
                    yield return (element, $"{attribute.Value} is no colour");
                if (attribute.Name == "d" && !PathData().IsMatch(attribute.Value))
                    yield return (element, "the path has an unknown command");
            }
        }
    }

    [GeneratedRegex(@"url\(#([^)]*)\)")]
    private static partial Regex Reference();

    [GeneratedRegex(@"^#([0-9A-Fa-f]{3}|[0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})$")]
    private static partial Regex Colour();

    /// <summary>
    /// Checks the characters and that the path starts with a move, not how many numbers follow a
    /// command. An empty path doesn't match.
    /// </summary>
    [GeneratedRegex(@"^[\s,]*[Mm][\sMmLlHhVvCcSsQqTtAaZzEe0-9+\-.,]*$")]
    private static partial Regex PathData();
}
