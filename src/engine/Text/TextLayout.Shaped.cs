namespace Quorvane.Engine;

// Arabic and Thai. All is first placed in the order of reading, from the left; once the lines are broken, what runs to the left is turned round.
sealed partial class TextLayout
{
    /// <summary>Their letters look smaller than Latin ones of the same size, and their marks need room between the lines.</summary>
    const float ShapedSize = 1.06f, ShapedLineHeight = 1.36f;

    /// <summary>Arabic reaches far below its line, and would touch what stands there. In heights.</summary>
    const float ArabicLift = 0.07f;

    ReadingOrder? order;
    bool hasArabic;

    void PlaceWord(ReadOnlySpan<char> word, ShapedFont shaped, Font font, float narrowing, Color? color, float wrap, bool breakWords)
    {
        var stretch = new Vector2(narrowing, 1) * em * ShapedSize;
        var first = source;
        var clusters = shaped.Shape(word);
        for (var i = 0; i < clusters.Length; i++)
        {
            var cluster = clusters[i];
            source = first + cluster.Start;
            var isKnown = true;
            foreach (var placed in cluster.Glyphs)
                isKnown &= shaped.Find(placed.Number) != null;
            var advance = (isKnown ? cluster.Advance : font.Box.Advance) * stretch.X;
            // What people type in Thai has no marks between its words, so its lines break inside them.
            if (Scripts.MayPart(word, cluster.Start))
            {
                var together = advance;
                for (var next = i + 1; next < clusters.Length && !Scripts.MayPart(word, clusters[next].Start); next++)
                    together += clusters[next].Advance * stretch.X;
                MakeRoom(together, wrap, breakWords);
            }
            if (isKnown)
                foreach (var placed in cluster.Glyphs)
                    PlaceGlyph(shaped.Find(placed.Number)!.Value, placed.Offset, stretch, advance, color);
            else
                PlaceGlyph(font.Box, default, stretch, advance, color);
            Advance(advance, 0);
        }
    }

    void TurnRound()
    {
        for (var level = 2; level > 0; level--)
            for (var first = 0; first < letterCount; first++)
            {
                if (order!.LevelOf(letters[first].Source) < level)
                    continue;
                var last = first;
                while (last + 1 < letterCount && letters[last + 1].Line == letters[first].Line
                    && order.AreInOneRun(letters[last].Source, letters[last + 1].Source, level))
                    last++;
                Mirror(letters.AsSpan(first..(last + 1)), lines[letters[first].Line].Width);
                first = last;
            }
    }

    // Spaces at the end of a line hang over it.
    static void Mirror(Span<Letter> run, float lineEnd)
    {
        float left = float.MaxValue, right = float.MinValue;
        foreach (ref readonly var letter in run)
            (left, right) = (Math.Min(left, letter.Pen), Math.Max(right, Math.Min(letter.Pen + letter.Room, lineEnd)));
        foreach (ref var letter in run)
            letter.Shift(new Vector2(left + right - letter.Room - 2 * letter.Pen, 0));
    }
}
