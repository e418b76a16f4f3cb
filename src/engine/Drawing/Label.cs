namespace Quorvane.Engine;

public enum Align { Left, Centre, Right }

/// <summary>How letters look: one record for each style of the game, defined once.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Plain = new();

    /// <summary>"Black" or "Medium".</summary>
    public string Weight { get; init; } = "Medium";

    /// <summary>Share of the font's own width.</summary>
    public float Width { get; init; } = 1;

    /// <summary>Extra space between letters, in heights.</summary>
    public float Spacing { get; init; }
    public Color Color { get; init; } = Color.White;

    /// <summary>Colour towards the bottom; null is one colour.</summary>
    public Color? LowerColor { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>World units.</summary>
    public float Outline { get; init; }
    public Color GlowColor { get; init; } = Color.Clear;
    public float GlowSize { get; init; }
    public bool Capitals { get; init; }
}

/// <summary>A text on its object, centred on it vertically. A size of 10 is one world unit.</summary>
public sealed class Label : Drawable
{
    string text = "";

    public string Text
    {
        get => text;
        set => text = value ?? "";
    }

    public float Size { get; set; } = 4;
    public Align Align { get; set; } = Align.Centre;

    /// <summary>0: no wrapping.</summary>
    public float WrapWidth { get; set; }
    public TextStyle Style { get; set; } = TextStyle.Plain;
    public float PreferredWidth => 0;
    public float PreferredHeight => 0;

    /// <summary>As <see cref="Text"/>, without making a string when nothing has changed or for numbers that run.</summary>
    public void Set(ReadOnlySpan<char> value)
    {
        if (!value.SequenceEqual(text)) Text = value.ToString();
    }

    public override Rect Bounds => Rect.Around(Position.XY(), new Vector2(PreferredWidth, PreferredHeight) * Vector2.Abs(Object.WorldScale));

    internal override void Draw(DrawList list, in View view) { }
}
