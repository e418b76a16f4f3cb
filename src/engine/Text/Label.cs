namespace Quorvane.Engine;

public enum Align { Left, Centre, Right }

/// <summary>A text on its object, centred on it vertically. A size of 10 is one world unit.</summary>
public sealed class Label : Drawable
{
    const float Edge = 0.5f, LeastEdge = 0.03f;

    readonly TextLayout layout = new();
    char[] letters = [];
    int length;
    string? text = "";
    float size = 4, wrapWidth;
    Align align = Align.Centre;
    TextStyle style = TextStyle.Plain;
    bool changed = true;

    public string Text
    {
        get => text ??= new string(letters, 0, length);
        set
        {
            value ??= "";
            if (Put(value))
                text = value;
        }
    }

    public float Size
    {
        get => size;
        set => changed |= Assign(ref size, value);
    }

    public Align Align
    {
        get => align;
        set => changed |= Assign(ref align, value);
    }

    /// <summary>0: no wrapping. A word that is too long shrinks the text a little before it is broken.</summary>
    public float WrapWidth
    {
        get => wrapWidth;
        set => changed |= Assign(ref wrapWidth, value);
    }

    public TextStyle Style
    {
        get => style;
        set => changed |= Assign(ref style, value);
    }

    /// <summary>How many characters are seen of a text that is typed out; each has its last place and form from the start. A new text is seen whole.</summary>
    public int Shown { get; set; } = int.MaxValue;

    /// <summary>At scale 1; valid at once, also without a window.</summary>
    public float PreferredWidth => Layout.Size.X;
    public float PreferredHeight => Layout.Size.Y;

    public override Rect Bounds
    {
        get
        {
            var area = Layout.Area;
            return new Placing(Object).BoundsOf(area.Min, area.Max);
        }
    }

    TextLayout Layout
    {
        get
        {
            if (changed)
            {
                changed = false;
                layout.Arrange(letters.AsSpan(0, length), style, size, align, wrapWidth);
            }
            return layout;
        }
    }

    /// <summary>As <see cref="Text"/>, without making a string: for numbers that run.</summary>
    public void Set(ref NumberText value)
    {
        if (Put(value.Written))
            text = null;
    }

    /// <summary>The middle of a caret before that character, from the label's place at scale 1.</summary>
    public Vector2 CaretAt(int index) => Layout.CaretAt(index, Fonts.Get(style.Weight));

    // A glow lies below all outlines, and these below all letters, so that no letter darkens its neighbour.
    internal override void Draw(DrawList list, in View view)
    {
        if (length == 0 || !view.Sees(Bounds) || !Begin(out var quad, view))
            return;
        var placing = new Placing(Object);
        placing.Into(view);
        quad.Kind = QuadKind.Glyph;
        if (style.GlowSize > 0 && style.GlowColor.A > 0)
            DrawAround(list, placing, quad, style.GlowColor, style.GlowSize, true);
        if (style.Outline > 0 && style.OutlineColor.A > 0)
            DrawAround(list, placing, quad, style.OutlineColor, style.Outline, false);
        quad.Amount = DrawList.FineShare(Edge);
        var upper = style.Color * Color;
        var lower = (style.LowerColor ?? style.Color) * Color;
        var cap = Fonts.Get(style.Weight).CapHeight;
        var fade = Fade;
        foreach (ref readonly var letter in layout.Letters)
        {
            if (!IsSeen(letter))
                continue;
            if (letter.Icon is { } icon)
            {
                ref var picture = ref list.Next(icon.Page, quad);
                picture.Kind = QuadKind.Picture;
                picture.Lower = picture.Upper = DrawList.Pack(new Color(1, 1, 1, Color.A * fade));
                picture.OnPage = letter.OnPage;
                placing.Put(ref picture, letter.Shape.Min, letter.Shape.Max);
                continue;
            }
            ref var drawn = ref list.Next(Fonts.Page, quad);
            drawn.OnPage = letter.OnPage;
            placing.Put(ref drawn, letter.Shape.Min, letter.Shape.Max);
            if (letter.Color is { } own)
                drawn.Lower = drawn.Upper = DrawList.Pack(own.Faded(Color.A * fade));
            else if (style.LowerColor == null)
                drawn.Lower = drawn.Upper = DrawList.Pack(upper.Faded(fade));
            else
            {
                drawn.Lower = DrawList.Pack(Between(lower, upper, (letter.Shape.Min.Y - letter.Base) / (cap * letter.Em)).Faded(fade));
                drawn.Upper = DrawList.Pack(Between(lower, upper, (letter.Shape.Max.Y - letter.Base) / (cap * letter.Em)).Faded(fade));
            }
        }
    }

    void DrawAround(DrawList list, in Placing placing, Quad quad, Color color, float width, bool soft)
    {
        quad.Lower = quad.Upper = DrawList.Pack(color.Faded(Color.A * Fade));
        foreach (ref readonly var letter in layout.Letters)
        {
            if (letter.Icon != null || !IsSeen(letter))
                continue;
            var edge = Math.Max(Edge - width / (letter.Em * Fonts.Reach), LeastEdge);
            ref var drawn = ref list.Next(Fonts.Page, quad);
            drawn.Amount = DrawList.FineShare(edge);
            if (soft)
                drawn.Softness = DrawList.FineShare(Edge - edge);
            drawn.OnPage = letter.OnPage;
            placing.Put(ref drawn, letter.Shape.Min, letter.Shape.Max);
        }
    }

    bool IsSeen(in TextLayout.Letter letter) => !letter.IsBlank && letter.Source < Shown;

    // Goes on beyond both colours, since a letter's picture is taller than its capitals.
    static Color Between(Color lower, Color upper, float share) => new(lower.R + (upper.R - lower.R) * share,
        lower.G + (upper.G - lower.G) * share, lower.B + (upper.B - lower.B) * share, lower.A + (upper.A - lower.A) * Math.Clamp(share, 0, 1));

    bool Put(ReadOnlySpan<char> value)
    {
        if (value.SequenceEqual(letters.AsSpan(0, length)))
            return false;
        if (value.Length > letters.Length)
            letters = new char[Math.Max(value.Length, letters.Length * 2)];
        value.CopyTo(letters);
        length = value.Length;
        Shown = int.MaxValue;
        return changed = true;
    }

    static bool Assign<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        return true;
    }
}
