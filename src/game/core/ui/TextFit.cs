namespace Quorvane.Core;

/// <summary>Keeps the label beside it within a width: it shrinks to four fifths at most, then it breaks into lines of about one length.</summary>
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
            Break(label);
    }

    // The narrowest width that needs no further line leaves no lonely word at the end.
    void Break(Label label)
    {
        label.WrapWidth = width;
        var height = label.PreferredHeight;
        var (tooNarrow, enough) = (width / 2, width);
        while (enough - tooNarrow > 0.1f)
        {
            label.WrapWidth = (tooNarrow + enough) / 2;
            if (label.PreferredHeight > height)
                tooNarrow = label.WrapWidth;
            else
                enough = label.WrapWidth;
        }
        label.WrapWidth = enough;
    }
}
