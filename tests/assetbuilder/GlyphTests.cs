/*
 * Tests two steps of building glyphs: turning a curved path into a row of distances to its edge,
 * and choosing the faces that fit.
 */
using System.Linq;
using Quorvane.AssetBuilder.Glyphs;
using SkiaSharp;
using static Quorvane.AssetBuilder.Glyphs.GlyphBuilder;

namespace Quorvane.Tests.AssetBuilder;

public class GlyphTests
{
    [Theory]
    [InlineData("M0 10 C0 4.5 4.5 0 10 0 C15.5 0 20 4.5 20 10 C20 15.5 15.5 20 10 20 C4.5 20 0 15.5 0 10 Z")]
    [InlineData("M0 10 Q0 0 10 0 Q20 0 20 10 Q20 20 10 20 Q0 20 0 10 Z")]
    public void Curves_of_either_kind_become_a_round_outline(string shape)
    {
        using var path = SKPath.ParseSvgPathData(shape);
        // The row runs through the middle of a circle from 0 to 20, starting at -6, so the edges
        // fall between samples 5 and 6 and between 25 and 26. Dividing by 16 with rounding
        // forgives small differences between the two kinds of curve.
        var row = new Outline(path).Distances(-6, 10, 32, 1, spread: 4);

        // Nothing outside, about half at both edges, full in the middle.
        Assert.Equal([0, 7, 9, 16, 9, 7, 0], new[] { 0, 5, 6, 16, 25, 26, 31 }.Select(x => (row[x] + 8) / 16));
    }

    [Fact]
    public void A_script_that_does_not_fit_is_left_out_and_the_next_one_is_not()
    {
        // Heights add up here: 3000 and 2000 are too much together, while 3000 and 1000 fit.
        // Arabic is passed over, and the search goes on to Thai.
        var faces = Fitting([Filling("Latin", 3000)], [Filling("Arabic", 2000), Filling("Thai", 1000)]);
        Assert.Equal(["Latin", "Thai"], faces.Select(face => face.Name));

        static Face Filling(string name, int height) => new(name, default, [new('a', 0, 0, 0, 4096, height, [])], []);
    }
}
