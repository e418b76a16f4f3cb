namespace Quorvane.Core;

/// <summary>A bar that fills from the left, with a text on it.</summary>
public sealed class Bar : Component
{
    public Sprite fill = null!;
    public Label? label;

    public float Value
    {
        get => fill.Fill;
        set => fill.Fill = Math.Clamp(value, 0, 1);
    }

    public Color Color { set => fill.Color = value; }
    public string Text { set => label?.SetText(value); }
}
