/*
 * Offers the languages that have texts in two columns. Layout fills rows with each language and
 * its bar; a press on a bar only stores the choice and recolours the bars, and the OK button
 * commits it and reloads the scene behind a fade. From then on isApplying blocks choosing,
 * applying and leaving, until the popup is enabled again.
 */
using System.Linq;
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The languages that have texts. The chosen one counts once it is applied, which begins the scene anew.</summary>
public sealed class Popup_ChangeLanguages : Popup
{
    const float RowPitch = 1.6f, ColumnPitch = 4.6f, BarWidth = 4.4f, Head = 1.9f, Foot = 2.1f, FadeSpeed = 8;

    readonly List<(Language Language, Sprite Bar)> rows = [];
    Language defaultLanguage;
    bool isApplying;

    public override void OnEnable()
    {
        base.OnEnable();
        isApplying = false;
        // Falls back to English if the current language is not offered. isApplying has to be
        // cleared before this call, or the choice would be ignored.
        OnPressedButtonChooseLanguage(LanguageManager.IsOffered(LanguageManager.language) ? LanguageManager.language : Language.English);
    }

    public override void OnPressedButtonExit()
    {
        if (!isApplying)
            base.OnPressedButtonExit();
    }

    void OnPressedButtonChooseLanguage(Language language)
    {
        if (isApplying)
            return;
        defaultLanguage = language;
        foreach (var (one, bar) in rows)
            bar.Art = Assets.Get<Art>(one == defaultLanguage ? "ui/button-blue" : "ui/inset");
    }

    void OnPressedButtonApplyLanguage()
    {
        if (isApplying)
            return;
        isApplying = true;
        LanguageManager.language = defaultLanguage;
        FadeScreen.Hide(LoadingManager.ReloadScene, FadeSpeed);
    }

    protected override void Layout(SceneObject window)
    {
        var offered = Languages.All.Where(one => LanguageManager.IsOffered(one.Language)).ToArray();
        // Rounds up to whole rows: five languages need (5 + 1) / 2 = 3, so the height is 1.9 + 3 *
        // 1.6 + 2.1 = 8.8.
        var height = Head + (offered.Length + 1) / 2 * RowPitch + Foot;
        window.Panel(0, 0, 9.8f, height);
        window.Heading(0, height / 2 - 0.95f, "txt_language", 5, 7.6f, Align.Centre);
        for (var i = 0; i < offered.Length; i++)
        {
            // A fresh variable for each pass, which the click handler captures. Reading offered[i]
            // in the handler would use the final i, past the end of the array.
            var language = offered[i].Language;
            // The columns lie at -2.3 and 2.3; a last language without a neighbour goes to the
            // middle.
            var x = i == offered.Length - 1 && i % 2 == 0 ? 0 : (i % 2 - 0.5f) * ColumnPitch;
            var row = window.Sliced(x, height / 2 - Head - (i / 2 + 0.5f) * RowPitch, BarWidth, 1.35f, "ui/inset");
            row.Object.Pressable(BarWidth, 1.35f, () => OnPressedButtonChooseLanguage(language));
            row.Object.Picture(-1.45f, 0.02f, "flags/" + language, 1);
            row.Object.Text(0.55f, 0.02f, offered[i].OwnName, TextStyles.ButtonBlue, 4, 2.8f);
            rows.Add((language, row));
        }
        window.Button(-1.95f, -height / 2 + 1.1f, 3.5f, 1.2f, Look.Blue, "txt_back", OnPressedButtonExit);
        window.Button(1.95f, -height / 2 + 1.1f, 3.5f, 1.2f, Look.Gold, "txt_ok", OnPressedButtonApplyLanguage);
    }
}
