namespace Quorvane.Core;

/// <summary>Keeps the label beside it within a width: it shrinks to four fifths at most, then it breaks into lines.</summary>
public sealed class TextFit : Component
{
    const float Smallest = 0.8f;

    public float width;

    Label? label;
    string? fitted;
    float size;

    public override void OnLate()
    {
        label ??= Get<Label>()!;
        if (ReferenceEquals(label.Text, fitted))
            return;
        if (fitted == null)
            size = label.Size;
        fitted = label.Text;
        label.WrapWidth = 0;
        label.Size = size;
        var wide = label.PreferredWidth;
        if (wide <= width)
            return;
        label.Size = size * Math.Max(Smallest, width / wide);
        if (wide * Smallest > width)
            label.WrapWidth = width;
    }
}
