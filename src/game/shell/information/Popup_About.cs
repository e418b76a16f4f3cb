/*
 * Layout makes the window with an empty text, and OnCreate fills that text with the credits, so
 * Layout has to come first. The credits are put together once, in the language set at that moment.
 */
using System.Text;
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The game's name, its version and the credits.</summary>
public sealed class Popup_About : Popup
{
    const string Team = "Quorvane Team";

    public string productManager = Team, gameDesigner = Team, gameBalance = Team;
    /// <summary>
    /// Each entry of a list gets its own line under the shared heading.
    /// </summary>
    public string[] gameProgramers = [Team, ".NET, SDL, HarfBuzz"], gameArtists = [Team, "Roboto, Noto Sans Arabic, Noto Sans Thai"],
        gameSoundSources = [Team];

    Label textAbout = null!;

    /// <summary>
    /// Pairs each heading's text key with its names; single names are wrapped in a list so that one
    /// loop serves both kinds.
    /// </summary>
    public override void OnCreate()
    {
        (string Key, string[] Names)[] credits =
        [
            ("txt_productmanager", [productManager]), ("txt_gamedesigner", [gameDesigner]), ("txt_gameprogramer", gameProgramers),
            ("txt_gameartist", gameArtists), ("txt_gamebalance", [gameBalance]), ("txt_soundsources", gameSoundSources),
        ];
        var text = new StringBuilder();
        foreach (var (key, names) in credits)
        {
            // Each name already ends its line, so the extra break before every heading but the
            // first leaves an empty line between sections.
            text.Append(text.Length > 0 ? "\n" : "").Append($"<color=#6DF3EC><size=5.5>{LanguageManager.GetText(key).ToUpperInvariant()}</color></size>\n");
            foreach (var name in names)
                text.Append(name).Append('\n');
        }
        textAbout.Text = text.ToString();
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 16.2f);
        window.Picture(0, 6.7f, "ui/logo", 6);
        window.Caption(0, 5.45f, App.Version, 3.2f);
        textAbout = window.Body(0, -0.7f, "", 3.6f, align: Align.Centre);
        window.Button(0, -7, 3.8f, 1.2f, Look.Gold, "txt_close", OnPressedButtonExit);
    }
}
