/*
 * Build makes one picture in three steps. Fill lets each registered drawable write its quads once
 * for every camera that draws its layer, and notes each such run as an Entry with a sort key. Sort
 * orders the entries, and Arrange copies their quads in that order and cuts them into batches.
 * There is one static list, and pages carry marks of the current picture, so building belongs to
 * one thread, and what Quads, Batches and Pages return holds only until the next Build.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Quorvane.Engine;

/// <summary>What is to be seen now: sorted quads, in batches that need few textures each. All memory is kept for the next picture.</summary>
public sealed class DrawList
{
    /// <summary>
    /// The run of quads that one drawable wrote for one view. High is compared before Low. Sorting
    /// these moves far less memory than sorting the quads.
    /// </summary>
    struct Entry
    {
        public ulong High, Low;
        public int First, Count;
    }

    /// <summary>
    /// Eleven bits need 2048 counters and at most six passes for 64 bits.
    /// </summary>
    const int DigitBits = 11, Digits = 1 << DigitBits;

    static readonly DrawList list = new();
    /// <summary>
    /// The first drawableCount places are filled without gaps, and each drawable knows its own as
    /// ListIndex, or -1 when it is not listed.
    /// </summary>
    static Drawable?[] drawables = new Drawable?[1024];
    static int drawableCount, picture;

    readonly List<ArtPage> used = [];
    readonly List<ArtPage> pages = [];
    readonly List<Batch> batches = [];
    /// <summary>
    /// DrawKey leaves three bits for the camera, so more than eight views would need a wider key.
    /// Cameras past the eighth aren't drawn.
    /// </summary>
    readonly View[] views = new View[8];
    Quad[] written = new Quad[1024], sorted = new Quad[1024];
    Entry[] entries = new Entry[1024], swapped = new Entry[1024];
    int writtenCount, sortedCount, entryCount, batchFirst, batchPages;
    bool batchIsPlain;

    /// <summary>How many textures the program can bind at once, apart from that of the letters, which always has the first place.</summary>
    public static int TexturesPerBatch { get; set; } = 7;

    /// <summary>Whether plain pictures get batches of their own: worth it where each pixel is dear.</summary>
    public static bool SplitsPlain { get; set; }

    public ReadOnlySpan<Quad> Quads => new(sorted, 0, sortedCount);
    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);
    public ReadOnlySpan<ArtPage> Pages => CollectionsMarshal.AsSpan(pages);

    /// <summary>The texture of the letters, which all batches share.</summary>
    public ArtPage Letters => Fonts.Page;

    internal static int Picture => picture;

    internal static void Add(Drawable drawable)
    {
        if (drawable.ListIndex >= 0)
            return;
        if (drawableCount == drawables.Length)
            Array.Resize(ref drawables, drawableCount * 2);
        drawable.ListIndex = drawableCount;
        drawables[drawableCount++] = drawable;
    }

    internal static void Remove(Drawable drawable)
    {
        if (drawable.ListIndex < 0)
            return;
        // The last drawable moves into the gap, so removal takes no search or shifting. The final
        // -1 must come after last.ListIndex is set, for the two may be the same drawable.
        var last = drawables[--drawableCount]!;
        drawables[drawable.ListIndex] = last;
        last.ListIndex = drawable.ListIndex;
        drawables[drawableCount] = null;
        drawable.ListIndex = -1;
    }

    [ProcessReset]
    static void ResetStatics()
    {
        // Without this, Add would take them for listed and pass them over. The counter picture
        // runs on: set back, it could match an old mark on a page, whose Index would then point
        // into a cleared list.
        for (var i = 0; i < drawableCount; i++)
            drawables[i]!.ListIndex = -1;
        Array.Clear(drawables);
        drawableCount = 0;
    }

    internal static DrawList Build()
    {
        list.Fill();
        list.Sort();
        list.Arrange();
        return list;
    }

    void Fill()
    {
        picture++;
        writtenCount = entryCount = 0;
        used.Clear();
        var viewCount = 0;
        // The index on the left is taken before the increment on the right, so a view and its key
        // get the same number.
        foreach (var camera in Camera.Sorted)
            if (viewCount < views.Length)
                views[viewCount] = camera.View(DrawKey.Camera(viewCount++));
        // Spares the climb through the parents when nothing is about to go.
        var anyDying = Life.Doomed.Count > 0;
        var all = new ReadOnlySpan<Drawable?>(drawables, 0, drawableCount);
        foreach (var drawable in all)
        {
            if (anyDying && IsDying(drawable!.Object))
                continue;
            for (var i = 0; i < viewCount; i++)
            {
                ref readonly var view = ref views[i];
                if ((drawable!.Object.Layer & view.Draws) == 0)
                    continue;
                var first = writtenCount;
                drawable.Draw(this, view);
                if (writtenCount > first)
                    AddEntry(drawable, view, first);
            }
        }
    }

    /// <summary>
    /// A child goes unseen with its parent even when its own Dying is not set.
    /// </summary>
    static bool IsDying(SceneObject one)
    {
        for (var at = one; at != null; at = at.Parent)
            if (at.Dying)
                return true;
        return false;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void AddEntry(Drawable drawable, in View view, int first)
    {
        if (entryCount == entries.Length)
        {
            Array.Resize(ref entries, entryCount * 2);
            Array.Resize(ref swapped, entryCount * 2);
        }
        var at = drawable.Object;
        // Nearer than the cameras see: setting the count back discards the quads just written.
        // Their pages may stay in used, which is harmless, since Arrange takes up only pages that
        // a quad names.
        if (at.Position.Z < View.Nearest)
        {
            writtenCount = first;
            return;
        }
        var scope = at.Scope;
        ref var entry = ref entries[entryCount++];
        // High places a whole group among the others and Low places the drawable inside it.
        // Without a group, depth alone fills High after the camera.
        if (scope.Group is { } group)
        {
            entry.High = view.Key | scope.GroupKey(picture);
            entry.Low = DrawKey.PlaceInGroup(drawable.Order, at, group.Object);
        }
        else
        {
            entry.High = view.Key | DrawKey.Alone(at.Position.Z);
            entry.Low = DrawKey.PlaceAlone(drawable.Order, at);
        }
        entry.First = first;
        entry.Count = writtenCount - first;
    }

    /// <summary>Makes room for one more quad of the drawable that is being drawn, and begins it with what all its quads share.</summary>
    internal ref Quad Next(ArtPage page, in Quad style)
    {
        ref var quad = ref Next();
        quad = style;
        quad.Page = IndexOf(page);
        return ref quad;
    }

    /// <summary>Room for one more quad, which holds anything yet.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal ref Quad Next()
    {
        // Growing moves the quads to another array, so a reference from an earlier call must not
        // be written through after this one.
        if (writtenCount == written.Length)
            Array.Resize(ref written, writtenCount * 2);
        return ref written[writtenCount++];
    }

    /// <summary>Gives back the room for the last quad.</summary>
    internal void TakeBack() => writtenCount--;

    /// <summary>Place of a page among those of this picture.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal ushort IndexOf(ArtPage page)
    {
        // The mark tells whether the page has been met in this picture, which saves a lookup. A
        // new page's mark is 0, and Fill has raised picture to at least 1 before anything draws.
        if (page.Picture == picture)
            return page.Index;
        page.Picture = picture;
        page.Index = (ushort)used.Count;
        used.Add(page);
        return page.Index;
    }

    // Sorts by digits, lowest first, and passes over the bits in which no two keys differ.
    void Sort()
    {
        if (entryCount < 2)
            return;
        // Collects every bit in which some key differs from the first. If these are bits 5 and 20,
        // one pass takes bits 5 to 15 and the next starts at 20.
        ulong high = 0, low = 0;
        ref var first = ref entries[0];
        for (var i = 1; i < entryCount; i++)
        {
            high |= entries[i].High ^ first.High;
            low |= entries[i].Low ^ first.Low;
        }
        // Low goes first: each pass keeps the order of equal digits, so the last pass, over the
        // top of High, weighs most.
        for (; low != 0; low = Rest(low))
            SortBy(BitOperations.TrailingZeroCount(low), false);
        for (; high != 0; high = Rest(high))
            SortBy(BitOperations.TrailingZeroCount(high), true);

        static ulong Rest(ulong differing)
        {
            // C# takes a 64-bit shift modulo 64, so shifting by 64 would clear nothing and the
            // loop would not end.
            var done = BitOperations.TrailingZeroCount(differing) + DigitBits;
            return done >= 64 ? 0 : differing >> done << done;
        }
    }

    [SkipLocalsInit]
    void SortBy(int shift, bool high)
    {
        Span<int> places = stackalloc int[Digits];
        // SkipLocalsInit leaves the stack memory as it was, so the counters need clearing.
        places.Clear();
        var from = entries.AsSpan(0, entryCount);
        if (high)
            foreach (ref readonly var entry in from)
                places[(int)(entry.High >> shift) & Digits - 1]++;
        else
            foreach (ref readonly var entry in from)
                places[(int)(entry.Low >> shift) & Digits - 1]++;
        // Turns counts into the first place of each digit: 2, 0, 3 becomes 0, 2, 2. Entries are
        // then dealt out from front to back, which keeps equal ones in order.
        var next = 0;
        foreach (ref var place in places)
            (place, next) = (next, next + place);
        var to = swapped;
        if (high)
            foreach (ref readonly var entry in from)
                to[places[(int)(entry.High >> shift) & Digits - 1]++] = entry;
        else
            foreach (ref readonly var entry in from)
                to[places[(int)(entry.Low >> shift) & Digits - 1]++] = entry;
        (entries, swapped) = (swapped, entries);
    }

    // Copies the quads in order, and begins a new batch whenever the textures of one run out.
    void Arrange()
    {
        batches.Clear();
        pages.Clear();
        sortedCount = batchFirst = batchPages = 0;
        batchIsPlain = false;
        // Nothing old is needed, so a new array does instead of a resized one. Each quad belongs
        // to one entry at most, so this length is enough.
        if (sorted.Length < written.Length)
            sorted = new Quad[written.Length];
        // Batches count from 0, so a number left from the last picture could pass for a current
        // one.
        foreach (var page in used)
            page.Batch = -1;
        for (var i = 0; i < entryCount; i++)
        {
            ref readonly var entry = ref entries[i];
            for (var k = entry.First; k < entry.First + entry.Count; k++)
            {
                ref var quad = ref sorted[sortedCount];
                quad = written[k];
                // The quad is already copied but not yet counted, so EndBatch closes before it and
                // it opens the next batch.
                if (SplitsPlain && quad.IsPlain != batchIsPlain)
                {
                    EndBatch();
                    batchIsPlain = !batchIsPlain;
                }
                var page = used[quad.Page];
                // batches.Count is the number of the batch being filled. Once that batch ends,
                // every page needs a new slot.
                if (page.Batch != batches.Count)
                {
                    // With room for 7, the eighth page ends the batch and takes slot 0 of the
                    // next. Letters use up no room.
                    if (!page.IsLetters && pages.Count - batchPages == TexturesPerBatch)
                        EndBatch();
                    page.Batch = batches.Count;
                    page.Slot = (ushort)(page.IsLetters ? 0 : pages.Count - batchPages);
                    if (!page.IsLetters)
                        pages.Add(page);
                }
                // Until here Page was an index into used; from here on it is the slot within the
                // batch.
                quad.Page = page.Slot;
                sortedCount++;
            }
        }
        EndBatch();
    }

    void EndBatch()
    {
        if (sortedCount == batchFirst)
            return;
        // Each batch owns a range of pages, so a page used in three batches stands there three
        // times.
        batches.Add(new Batch(batchFirst, sortedCount - batchFirst, batchPages, pages.Count - batchPages, batchIsPlain));
        batchFirst = sortedCount;
        batchPages = pages.Count;
    }

    /// <summary>Red, green, blue and alpha as bytes, in this order in memory.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static uint Pack(Color color)
    {
        // Clamped to 0 to 1, then rounded by adding a half before the cut: 0.5 gives 128.
        var scaled = Vector128.Min(Vector128.Max(Unsafe.BitCast<Color, Vector128<float>>(color), Vector128<float>.Zero), Vector128<float>.One) * 255
            + Vector128.Create(0.5f);
        var whole = Vector128.ConvertToInt32(scaled).AsUInt32();
        return whole[0] | whole[1] << 8 | whole[2] << 16 | whole[3] << 24;
    }

    /// <summary>
    /// Pack puts red in the lowest byte and Rgba wants it in the highest, so the bytes are turned
    /// round.
    /// </summary>
    internal static Color Unpack(uint packed) => Color.Rgba(BinaryPrimitives.ReverseEndianness(packed));

    internal static byte Share(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    internal static ushort FineShare(float value) => (ushort)(Math.Clamp(value, 0, 1) * 65535 + 0.5f);
}
