/*
 * Tests the building of drawings from SVG text to packed pages of pixels. A test draws into its
 * own ArtFolder, builds, and then reads figures from the index, pixels from the page, or the
 * problems that were told. Nothing may be read before the first Build, and a later Build sees the
 * files and the cache of the earlier one. The colour sets are also tested alone, through Recolour.
 */
using Quorvane.AssetBuilder.Art;

namespace Quorvane.Tests.AssetBuilder;

public sealed class ArtBuilderTests : IDisposable
{
    readonly ArtFolder art = new();

    public void Dispose() => art.Dispose();

    [Fact]
    public void Trimmed_sprites_keep_their_place_and_pivot()
    {
        // The view box of 200 is drawn 100 wide, so all is halved: the shape lands at 20, 30 with
        // a size of 10 x 20, and the pivot 50 80 becomes 25 40.
        art.Draw("dart", "<rect x=\"40\" y=\"60\" width=\"20\" height=\"40\" fill=\"#FF0000\" fill-opacity=\".5\"/>",
            "width=\"100\" height=\"100\" viewBox=\"0 0 200 200\" data-pivot=\"50 80\" data-ppu=\"50\"");
        art.Build();

        // One clear pixel stays around the visible 10 x 20.
        Assert.Equal([12, 22, 19, 29, 100, 100, 50, 25, 40, 0, 0, 0, 0], art.Figures("dart"));
        // Colours are stored multiplied by their alpha: red at half opacity is 80000080 and not
        // FF000080.
        Assert.Equal("80000080", art.Pixel("dart", 20, 30));
        Assert.Equal("80000080", art.Pixel("dart", 29, 49));
        Assert.Equal("00000000", art.Pixel("dart", 19, 30));
    }

    [Fact]
    public void Sliced_sprites_keep_their_clear_border()
    {
        art.Draw("panel", "<rect x=\"20\" y=\"20\" width=\"40\" height=\"40\" fill=\"#00FF00\"/>",
            "width=\"40\" height=\"40\" viewBox=\"0 0 80 80\" data-nine=\"30 24 20 22\"");
        art.Build();

        // The visible square is only 20 x 20, yet the sprite stays 40 x 40 at 0, 0, because
        // trimming would shift the borders. These are halved with the view box: 30 24 20 22 gives
        // 15 12 10 11.
        Assert.Equal([40, 40, 0, 0, 40, 40, 100, 20, 20, 15, 12, 10, 11], art.Figures("panel"));
    }

    [Fact]
    public void Sprites_repeat_their_edge_for_filtering()
    {
        art.Draw("tile", "<path d=\"M0 0H40V40H0Z\" fill=\"#123456\"/>");
        art.Build();

        // Both points lie two pixels outside the 40 x 40 drawing, so they read what the page holds
        // around it.
        Assert.Equal("123456FF", art.Pixel("tile", -2, -2));
        Assert.Equal("123456FF", art.Pixel("tile", 41, 41));
    }

    /// <summary>
    /// Only the hue turns; the largest and smallest channel keep their values. #E2402F has a hue of
    /// about 6 degrees, and 8 more raise green from 40 to 58. Grey has no hue to turn, and what
    /// isn't written with six digits comes back as it was.
    /// </summary>
    [Theory]
    [InlineData("#6A4762", "#6A5147")] // hull turns by 64
    [InlineData("#E2402F", "#E2582F")] // an accent by 8
    [InlineData("#FFCCCC", "#FFD3CC")] // bright and pale is one too
    [InlineData("#808080", "#808080")]
    [InlineData("#ABC", "#ABC")]
    [InlineData("url(#facade)", "url(#facade)")]
    public void Colour_sets_turn_hull_and_accents(string colour, string turned) =>
        Assert.Equal(turned, new Recolour(64, 8).Apply(colour));

    [Fact]
    public void Variants_recolour_what_their_source_includes()
    {
        // The red stands only in the included file, so the variant turns green just if the colour
        // set reaches through the include. 120 degrees lead from red to green, and the source must
        // stay red.
        art.Draw("parts/gun", "<path d=\"M0 0H40V40H0Z\" fill=\"#FF0000\"/>");
        art.Draw("enemies/dart", "<image href=\"../parts/gun.svg\" width=\"20\" height=\"20\"/>");
        art.Write("variants.txt", "# colour sets\nenemies/needle = enemies/dart hull=64 accent=120\n");
        art.Build();

        Assert.Equal("FF0000FF", art.Pixel("enemies/dart", 10, 10));
        Assert.Equal("00FF00FF", art.Pixel("enemies/needle", 10, 10));
    }

    [Fact]
    public void A_changed_drawing_changes_those_that_include_it()
    {
        art.Draw("gun", "<path d=\"M0 0H40V40H0Z\" fill=\"#FF0000\"/>");
        art.Draw("hull", "<image href=\"gun.svg\" width=\"40\" height=\"40\"/>");
        art.Draw("ship", "<image href=\"hull.svg\" width=\"40\" height=\"40\"/>");
        art.Build();
        // Only the innermost file changes. The ship reaches it through the hull, and its own text
        // is the same in both builds, so a cache that looked at that text alone would give back
        // the red ship.
        art.Draw("gun", "<path d=\"M0 0H40V40H0Z\" fill=\"#0000FF\"/>");
        art.Build();

        Assert.Equal("0000FFFF", art.Pixel("ship", 20, 20));
    }

    [Theory]
    [InlineData("<path d=\"M0 0H9V9Z\">", 3)]
    [InlineData("\n<image href=\"lost.svg\" width=\"9\" height=\"9\"/>", 3)]
    [InlineData("<image href=\"broken.svg\" width=\"9\" height=\"9\"/>", 0)]
    [InlineData("", 1)]
    public void A_broken_drawing_is_named_and_stands_out(string shapes, int line)
    {
        art.Draw("broken", shapes);
        art.Draw("sound", "<path d=\"M0 0H40V40H0Z\" fill=\"#123456\"/>");
        art.Build();

        Assert.StartsWith($"art/broken.svg:{line}: ", Assert.Single(art.Problems));
        // Magenta stands in for the broken drawing, here seen at x 50, beyond the 40 that the
        // drawing asked for. The sound one beside it is built as usual.
        Assert.Equal("FF00FFFF", art.Pixel("broken", 50, 10));
        Assert.Equal("123456FF", art.Pixel("sound", 20, 20));
    }

    [Fact]
    public void What_the_rasteriser_would_skip_is_named()
    {
        art.Draw("dart", "<path d=\"M0 0H40V40H0Z\" fill=\"#123456\"/>\n<path d=\"M0 0H9V9Z\" fill=\"url(#lost)\"/>");
        art.Build();

        Assert.Equal(["art/dart.svg:3: nothing has the id lost"], art.Problems);
    }
}
