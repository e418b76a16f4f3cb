namespace Quorvane.Core;

// Texts. With a width, a text that is too long shrinks a little and then breaks into lines.
public static partial class Ui
{
    public static Label Title(this SceneObject parent, float x, float y, string text, float size = 9, float width = 9.8f) =>
        parent.Text(x, y, text, TextStyles.Title, size, width);

    public static Label Heading(this SceneObject parent, float x, float y, string text, float size = 4, float width = 0, Align align = Align.Left) =>
        parent.Text(x, y, text, TextStyles.Heading, size, width, align);

    public static Label Body(this SceneObject parent, float x, float y, string text, float size = 3.6f, float width = 0, Align align = Align.Left) =>
        parent.Text(x, y, text, TextStyles.Body, size, width, align);

    public static Label SoftBody(this SceneObject parent, float x, float y, string text, float size = 3.4f, float width = 0, Align align = Align.Left) =>
        parent.Text(x, y, text, TextStyles.SoftBody, size, width, align);

    public static Label Caption(this SceneObject parent, float x, float y, string text, float size = 3, float width = 0, Align align = Align.Centre) =>
        parent.Text(x, y, text, TextStyles.Caption, size, width, align);

    public static Label Number(this SceneObject parent, float x, float y, string text, float size = 4.4f, float width = 0, Align align = Align.Centre) =>
        parent.Text(x, y, text, TextStyles.Number, size, width, align);

    /// <summary>Prices and coins.</summary>
    public static Label Coins(this SceneObject parent, float x, float y, string text, float size = 4.4f, float width = 0, Align align = Align.Centre) =>
        parent.Text(x, y, text, TextStyles.Coins, size, width, align);

    /// <summary>Any text. Aligned left it begins at x, aligned right it ends there.</summary>
    public static Label Text(this SceneObject parent, float x, float y, string text, TextStyle style, float size, float width = 0, Align align = Align.Centre)
    {
        var label = parent.Draw<Label>(x, y, text == "" ? "Text" : text);
        label.Style = style;
        label.Size = size;
        label.Align = align;
        label.SetText(text);
        if (width > 0)
            label.Add<TextFit>().width = width;
        return label;
    }

    /// <summary>Shows a text, or that of a key with values in its places; a value may be a key too.</summary>
    public static void SetText(this Label label, string text, params object[] values)
    {
        var language = label.Get<LanguageText>();
        if (LanguageManager.IsKey(text))
        {
            language ??= label.Add<LanguageText>();
            language.SetKey(text, values);
            return;
        }
        if (language != null)
            language.SetKey("");
        label.Text = text;
    }
}
