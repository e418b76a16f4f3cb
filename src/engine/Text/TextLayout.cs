/*
 * Turns a text with tags into placed letters, icons and spaces. Arrange leads: Place walks the
 * text in reading order and breaks lines, TurnRound mirrors what runs to the left, and Align moves
 * the result from line coordinates to the label's. The steps share the pen, the word and line
 * starts and two arrays that only grow. For each piece MakeRoom comes before Next, which stamps
 * the current pen and line on the letter, and Advance comes last. Letters keep the order of the
 * text throughout, and both CaretAt and Align rely on that.
 */
namespace Quorvane.Engine;

/// <summary>
/// Where the letters and icons of one text lie: in world units round the place of the label, at scale 1.
/// Its memory is kept, so that running numbers cost nothing.
/// </summary>
sealed partial class TextLayout
{
    /// <summary>
    /// Tolerance takes up rounding: a word shrunk to exactly the wrap width must still count as
    /// fitting in the second pass.
    /// </summary>
    const float UnitsPerSize = 0.1f, SmallestShare = 0.8f, Tolerance = 0.001f;
    const float IconHeight = 1.1f, IconSpace = 0.06f;
    const int TabSpaces = 4, DeepestTags = 8;

    public struct Letter
    {
        public Rect Shape;
        public Vector4 OnPage;

        /// <summary>Null for letters.</summary>
        public Art? Icon;

        /// <summary>Of a tag; null takes the style's.</summary>
        public Color? Color;

        /// <summary>Height of the letters in units, and the height of the line they stand on.</summary>
        public float Em, Base;
        public int Line;

        /// <summary>Where in the text it comes from, and the stretch of its line that it takes.</summary>
        public int Source;
        public float Pen, Room;

        /// <summary>A space: it is not drawn, but a caret can stand behind it.</summary>
        public bool IsBlank;

        public void Shift(Vector2 by)
        {
            Shape = new Rect(Shape.Min + by, Shape.Max + by);
            Pen += by.X;
        }
    }

    struct Line
    {
        public float Width, Em;
    }

    Letter[] letters = new Letter[16];
    Line[] lines = new Line[2];
    int letterCount, lineCount;

    // State while the letters are placed one by one.
    float pen, em, wordStart, widestWord, widthBefore;
    /// <summary>
    /// lineStart and wordFirst are indexes into the letters, whereas wordStart and widthBefore are
    /// pens on the current line.
    /// </summary>
    int lineStart, wordFirst, source;

    public ReadOnlySpan<Letter> Letters => new(letters, 0, letterCount);

    /// <summary>Width of the widest line and height of all lines.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>What the text covers round the label's place.</summary>
    public Rect Area { get; private set; }

    public void Arrange(ReadOnlySpan<char> text, TextStyle style, float size, Align align, float wrap)
    {
        var font = Fonts.Get(style.Weight);
        hasArabic = text.Holds(Script.Arabic);
        // Only a text with Arabic refreshes the levels, so each use of the order is guarded by
        // hasArabic; else it would see the levels of an earlier text.
        if (hasArabic)
            (order ??= new()).Read(text);
        // The first pass breaks no word, so widestWord comes out as the full width of the longest
        // one.
        Place(text, style, font, size * UnitsPerSize, wrap, false);
        // With wrap 10, a word of 11 shrinks the text to 0.91 and fits. One of 16 would need 0.63,
        // is held at 0.8, and at 12.8 wide must be broken, which only this second pass may do.
        if (wrap > 0 && widestWord > wrap + Tolerance)
            Place(text, style, font, size * UnitsPerSize * Math.Max(SmallestShare, wrap / widestWord), wrap, true);
        // Mirroring compares pens with line widths that count from 0, so it has to come after the
        // last break and before Align shifts the lines.
        if (hasArabic)
            TurnRound();
        Align(font, align, hasArabic || text.Holds(Script.Thai) ? ShapedLineHeight : font.LineHeight);
    }

    /// <summary>Behind the letter before that place in the text, at half the height of its capitals.</summary>
    public Vector2 CaretAt(int index, Font font)
    {
        if (letterCount == 0)
            return Vector2.Zero;
        var count = 0;
        while (count < letterCount && letters[count].Source < index)
            count++;
        // With nothing before the index, the first letter serves, and the caret goes to the side
        // where reading starts.
        var letter = letters[Math.Max(count - 1, 0)];
        var runsLeft = hasArabic && order!.LevelOf(letter.Source) == 1;
        // The far side in reading is right for a letter that runs right and left for one that runs
        // left; at count 0 the sides swap. So count 0 gives Pen for Latin and Pen + Room for
        // Arabic.
        return new Vector2(letter.Pen + (runsLeft == (count == 0) ? letter.Room : 0), letter.Base + font.CapHeight * letter.Em / 2);
    }

    void Place(ReadOnlySpan<char> text, TextStyle style, Font font, float usual, float wrap, bool breakWords)
    {
        letterCount = lineCount = lineStart = wordFirst = 0;
        pen = wordStart = widestWord = widthBefore = 0;
        em = usual;
        BeginLine();
        Span<float> sizes = stackalloc float[DeepestTags];
        Span<uint> colors = stackalloc uint[DeepestTags];
        int sizeCount = 0, colorCount = 0;
        Color? color = null;
        var before = '\0';
        for (var i = 0; i < text.Length; i++)
        {
            // Next copies source into each letter, which ties it to its place in the text for
            // levels and caret.
            var letter = text[source = i];
            if (letter == '<' && TextTag.Read(text[i..], out var tag))
            {
                // The loop's own step passes the closing bracket.
                i += tag.Length - 1;
                switch (tag.Kind)
                {
                    // The stack holds the outer size until the end tag. A tag nested too deep, or
                    // an end without a start, changes nothing but is still not shown.
                    case TextTagKind.Size when sizeCount < DeepestTags:
                        sizes[sizeCount++] = em;
                        em = tag.Number * UnitsPerSize;
                        break;
                    case TextTagKind.EndSize when sizeCount > 0:
                        em = sizes[--sizeCount];
                        break;
                    case TextTagKind.Color when colorCount < DeepestTags:
                        // 0 on the stack stands for no outer colour, and its end tag brings back
                        // null, the style's own.
                        colors[colorCount++] = color is { } outer ? DrawList.Pack(outer) : 0;
                        color = tag.Color;
                        break;
                    case TextTagKind.EndColor when colorCount > 0:
                        color = colors[--colorCount] is var packed and not 0 ? DrawList.Unpack(packed) : null;
                        break;
                    case TextTagKind.Icon:
                        PlaceIcon((int)tag.Number, font, wrap, breakWords);
                        // Clearing the letter before keeps the next one from being kerned against
                        // what stood in front of the icon.
                        before = '\0';
                        break;
                }
                continue;
            }
            if (letter == '\n')
            {
                EndLine();
                before = '\0';
                continue;
            }
            if (Fonts.Shaped(letter) is { } shaped)
            {
                // The whole run of one script is shaped at once, since its letters change with
                // their neighbours.
                var word = text.Slice(i, Scripts.WordLength(text[i..]));
                PlaceWord(word, shaped, font, style.Width, color, wrap, breakWords);
                i += word.Length - 1;
                before = '\0';
                continue;
            }
            // The level is looked up by the place in the text, so i must still point at this very
            // letter.
            if (hasArabic)
                letter = order!.Facing(letter, i);
            if (style.Capitals)
                letter = char.ToUpperInvariant(letter);
            if (letter is ' ' or '\t' or '\u200B')
            {
                // If the word after this space moves down, the line's width goes back to this pen.
                widthBefore = pen;
                var space = (font.Get(' ').Advance * style.Width + style.Spacing) * em;
                // A tab goes to the next multiple of four spaces: with a space of 0.5, a pen at
                // 2.3 goes to 4, and one at exactly 2 goes to 4 too. The zero-width space moves
                // nothing but still starts a new word, where a line may break.
                var end = letter switch { ' ' => pen + space, '\t' => (MathF.Floor(pen / (space * TabSpaces)) + 1) * space * TabSpaces, _ => pen };
                Next(end - pen).IsBlank = true;
                pen = end;
                BeginWord();
                before = letter;
                continue;
            }
            var glyph = font.Get(letter);
            pen += font.Kerning(before, letter) * em * style.Width;
            before = letter;
            // A glyph without advance gets no spacing either, so it leaves the pen where it is.
            var advance = (glyph.Advance * style.Width + (glyph.Advance > 0 ? style.Spacing : 0)) * em;
            // The spacing behind a letter is left out of the fit, as it would be empty at the end
            // of a line.
            MakeRoom(advance - style.Spacing * em, wrap, breakWords);
            PlaceGlyph(glyph, default, new Vector2(em * style.Width, em), advance - style.Spacing * em, color);
            Advance(advance, style.Spacing * em);
        }
        EndLine();
    }

    void PlaceGlyph(Glyph glyph, Vector2 offset, Vector2 stretch, float room, Color? color)
    {
        ref var placed = ref Next(room);
        // The offset is in heights, so it is stretched like the shape before the pen is added.
        var at = offset * stretch + new Vector2(pen, 0);
        placed.Shape = new Rect(glyph.Shape.Min * stretch + at, glyph.Shape.Max * stretch + at);
        (placed.OnPage, placed.Color, placed.IsBlank) = (glyph.OnPage, color, !glyph.IsVisible);
    }

    void PlaceIcon(int number, Font font, float wrap, bool breakWords)
    {
        if (TextIcons.Get(number) is not { } art)
            return;
        var height = IconHeight * em;
        var width = height * art.Pixels.X / art.Pixels.Y;
        MakeRoom(width, wrap, breakWords);
        ref var placed = ref Next(width + IconSpace * em);
        // Centres the icon on the capitals: with capitals of 0.7 and an icon of 1.1 it reaches
        // from -0.2 to 0.9.
        var corner = new Vector2(pen, (font.CapHeight * em - height) / 2);
        var perPixel = height / art.Pixels.Y;
        // The trimmed place counts down from the top of the picture, but units count up. In a
        // picture of 64 pixels, a part 40 high that starts at 10 lies 14 above the bottom.
        var from = corner + new Vector2(art.TrimmedAt.X, art.Pixels.Y - art.TrimmedAt.Y - art.TrimmedSize.Y) * perPixel;
        placed.Shape = new Rect(from, from + art.TrimmedSize * perPixel);
        placed.OnPage = art.OnPage;
        placed.Icon = art;
        Advance(width + IconSpace * em, IconSpace * em);
    }

    ref Letter Next(float room)
    {
        if (letterCount == letters.Length)
            Array.Resize(ref letters, letterCount * 2);
        // The reference points into the present array; the next call may replace that array, so
        // finish with the letter first.
        ref var letter = ref letters[letterCount++];
        letter = new Letter { Em = em, Source = source, Pen = pen, Room = room, Line = lineCount - 1 };
        lines[lineCount - 1].Em = Math.Max(lines[lineCount - 1].Em, em);
        return ref letter;
    }

    void Advance(float by, float without)
    {
        pen += by;
        // What trails behind the piece moves the pen but counts neither for the line nor for the
        // word.
        lines[lineCount - 1].Width = Math.Max(lines[lineCount - 1].Width, pen - without);
        widestWord = Math.Max(widestWord, pen - without - wordStart);
    }

    /// <summary>Moves the word to the next line when it does not fit, or breaks it when it fits on none.</summary>
    void MakeRoom(float width, float wrap, bool breakWords)
    {
        if (wrap <= 0 || pen + width <= wrap + Tolerance)
            return;
        // A word that already starts the line gains nothing by moving.
        if (wordStart > 0)
        {
            // BeginLine resets these fields, so they are saved first. With a word from 8 and the
            // pen at 9.5, its letters shift by -8 and the new line goes on at 1.5.
            var (from, start) = (wordFirst, wordStart);
            lines[lineCount - 1].Width = widthBefore;
            var rest = pen - start;
            BeginLine();
            for (var i = from; i < letterCount; i++)
            {
                ref var letter = ref letters[i];
                letter.Shift(new Vector2(-start, 0));
                letter.Line = lineCount - 1;
                lines[lineCount - 1].Em = Math.Max(lines[lineCount - 1].Em, letter.Em);
            }
            // BeginLine took the line to start behind the last letter, but the moved letters
            // belong to it.
            lineStart = wordFirst = from;
            pen = rest;
            lines[lineCount - 1].Width = rest;
            if (pen + width <= wrap + Tolerance)
                return;
        }
        // Without a letter on the line a break would only leave it empty, so a glyph wider than
        // the wrap stays and sticks out.
        if (breakWords && letterCount > lineStart)
            EndLine();
    }

    void BeginWord()
    {
        wordStart = pen;
        wordFirst = letterCount;
    }

    void BeginLine()
    {
        if (lineCount == lines.Length)
            Array.Resize(ref lines, lineCount * 2);
        lines[lineCount++] = default;
        pen = wordStart = widthBefore = 0;
        lineStart = wordFirst = letterCount;
    }

    void EndLine()
    {
        // An empty line has no letter to give it a height, so it takes the size in force.
        if (lines[lineCount - 1].Em == 0)
            lines[lineCount - 1].Em = em;
        BeginLine();
    }

    // Capitals of a single line lie centred on the label's height; several lines are centred as a block.
    void Align(Font font, Align align, float lineHeight)
    {
        // Drops the line that the last EndLine began.
        lineCount--;
        var size = Vector2.Zero;
        float top = font.CapHeight * lines[0].Em, lowest = 0;
        for (var i = 0; i < lineCount; i++)
        {
            size = new Vector2(Math.Max(size.X, lines[i].Width), size.Y + (i == 0 ? font.LineHeight : lineHeight) * lines[i].Em);
            if (i > 0)
                lowest -= lineHeight * lines[i].Em;
        }
        var start = -(top + lowest) / 2 + (hasArabic ? ArabicLift * lines[0].Em : 0);
        var from = align == Engine.Align.Left ? 0 : align == Engine.Align.Centre ? -size.X / 2 : -size.X;
        Size = size;
        Area = new Rect(new Vector2(from, -size.Y / 2), new Vector2(from + size.X, size.Y / 2));
        // A text that runs left is flush right inside its block even when the block itself starts
        // at the label.
        var endsRight = align == Engine.Align.Right || hasArabic && order!.IsRightToLeft;
        var line = 0;
        for (var i = 0; i < letterCount; i++)
        {
            ref var letter = ref letters[i];
            // Letters come in line order, but empty lines have none, so several heights may be due
            // at once.
            while (line < letter.Line)
                start -= lineHeight * lines[++line].Em;
            var width = lines[line].Width;
            letter.Shift(new Vector2(align == Engine.Align.Centre ? -width / 2 : endsRight ? from + size.X - width : 0, start));
            letter.Base = start;
        }
    }
}
