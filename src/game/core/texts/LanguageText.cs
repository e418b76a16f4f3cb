namespace Quorvane.Core;

/// <summary>Keeps the label beside it at the text of a key, in whatever language is chosen.</summary>
public sealed class LanguageText : Component
{
    /// <summary>Empty: the label says what it is told.</summary>
    public string key = "";

    object[] values = [];

    public override void OnCreate()
    {
        LanguageManager.onChangeLanguage += Refresh;
        Refresh();
    }

    public override void OnDestroy() => LanguageManager.onChangeLanguage -= Refresh;

    public void SetKey(string newKey, params object[] newValues)
    {
        (key, values) = (newKey, newValues);
        Refresh();
    }

    void Refresh()
    {
        if (key != "" && Get<Label>() is { } label)
            label.Text = LanguageManager.GetText(key, values);
    }
}
