/*
 * Packs rectangles with a skyline for each page. Pack sorts them and tries squares of 256, 512 and
 * so on; TryPack puts each rectangle on the first page that takes it, and Skyline finds the spot.
 * Below 4096 a try fails as soon as a second page would be needed.
 */
using System.Linq;

namespace Quorvane.AssetBuilder.Art;

/// <summary>Lays rectangles onto square pages, highest first, each where its lower edge comes out highest on the page.</summary>
static class Packer
{
    const int LargestSide = 4096;

    public readonly record struct Place(int Page, int X, int Y);

    /// <summary>The place of each rectangle, in the order given. All go on one small page if they fit, else pages have full size.</summary>
    public static Place[] Pack((int Width, int Height)[] sizes)
    {
        var order = Enumerable.Range(0, sizes.Length)
            .OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width).ToArray();
        var area = sizes.Sum(size => (long)size.Width * size.Height);
        for (var side = 256; ; side *= 2)
        {
            // Skips squares that are too small by area alone: 300,000 pixels rule out 256 and 512,
            // so the first try is 1024. From 4096 on, several pages may share the area.
            if (side < LargestSide && area > (long)side * side)
                continue;
            if (TryPack(sizes, order, side) is { } places)
                return places;
        }
    }

    static Place[]? TryPack((int Width, int Height)[] sizes, int[] order, int side)
    {
        var places = new Place[sizes.Length];
        var pages = new List<Skyline>();
        foreach (var i in order)
        {
            var (width, height) = sizes[i];
            var page = 0;
            (int X, int Y)? place = null;
            while (place == null)
            {
                if (page == pages.Count)
                {
                    // A rectangle longer than 4096 fails here even at full size, and Pack goes on
                    // with 8192.
                    if (page > 0 && side < LargestSide || width > side || height > side)
                        return null;
                    pages.Add(new(side));
                }
                // Every rectangle starts again at page 0, so small ones fill gaps on earlier
                // pages. The index has moved on by the time a place is found, hence page - 1
                // below.
                place = pages[page++].Add(width, height);
            }
            places[i] = new(page - 1, place.Value.X, place.Value.Y);
        }
        return places;
    }

    /// <summary>The lower border of what lies on a page, as steps from left to right.</summary>
    sealed class Skyline(int side)
    {
        /// <summary>
        /// The steps run from left to right without gaps, and their widths add up to side; Y is
        /// where the free space of a step begins.
        /// </summary>
        readonly List<(int X, int Y, int Width)> steps = [(0, 0, side)];

        public (int X, int Y)? Add(int width, int height)
        {
            int best = -1, bestBottom = int.MaxValue, bestWaste = int.MaxValue, bestY = 0;
            for (var i = 0; i < steps.Count && steps[i].X + width <= side; i++)
            {
                var (y, waste) = Fit(i, width);
                // The higher lower edge wins, then the smaller waste; on a tie the leftmost step
                // stays.
                if (y + height <= side && (y + height, waste).CompareTo((bestBottom, bestWaste)) < 0)
                    (best, bestBottom, bestWaste, bestY) = (i, y + height, waste, y);
            }
            if (best < 0)
                return null;
            var x = steps[best].X;
            Raise(best, x, bestBottom, width);
            return (x, bestY);
        }

        (int Y, int Waste) Fit(int first, int width)
        {
            var y = 0;
            var filled = 0;
            for (int i = first, rest = width; rest > 0; rest -= steps[i++].Width)
            {
                // The rectangle has to clear the deepest step under it. For a width of 50 over
                // steps of 30 at Y 10 and 50 at Y 4, y is 10 and the waste is 500 - 380 = 120.
                y = Math.Max(y, steps[i].Y);
                filled += steps[i].Y * Math.Min(rest, steps[i].Width);
            }
            return (y, y * width - filled);
        }

        void Raise(int index, int x, int y, int width)
        {
            // The new step replaces what it covers. In the example of 50 over 30 and 50, the first
            // old step goes and the second keeps its last 30, now starting at X 50.
            steps.Insert(index, (x, y, width));
            var next = index + 1;
            while (next < steps.Count && steps[next].X < x + width)
            {
                var (left, top, stepWidth) = steps[next];
                var covered = x + width - left;
                if (covered < stepWidth)
                {
                    steps[next] = (left + covered, top, stepWidth - covered);
                    break;
                }
                steps.RemoveAt(next);
            }
        }
    }
}
