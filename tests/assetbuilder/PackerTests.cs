/*
 * Packs 1200 rectangles from a fixed seed, so that each run sees the same sizes, and checks them
 * pixel by pixel.
 */
using System.Linq;
using Quorvane.AssetBuilder.Art;

namespace Quorvane.Tests.AssetBuilder;

public sealed class PackerTests
{
    [Fact]
    public void Rectangles_never_overlap_and_fill_their_pages()
    {
        var random = new Random(5);
        var sizes = Enumerable.Range(0, 1200).Select(_ => (Width: random.Next(20, 600), Height: random.Next(20, 400))).ToArray();

        var places = Packer.Pack(sizes);

        var taken = new bool[places.Max(place => place.Page) + 1, 4096, 4096];
        for (var i = 0; i < sizes.Length; i++)
            for (var y = 0; y < sizes[i].Height; y++)
                for (var x = 0; x < sizes[i].Width; x++)
                {
                    // A rectangle that sticks out of its page fails here too, by an index out of
                    // range.
                    ref var pixel = ref taken[places[i].Page, places[i].Y + y, places[i].X + x];
                    Assert.False(pixel);
                    pixel = true;
                }
        var area = sizes.Sum(size => (double)size.Width * size.Height);
        // The last page may be nearly empty, so it isn't counted. Rectangles worth 4 full pages
        // may take 5 pages, as 4 > 3.4, but not 6, as 4 < 4.25.
        Assert.True(area / (4096 * 4096) > 0.85 * (taken.GetLength(0) - 1));
    }
}
