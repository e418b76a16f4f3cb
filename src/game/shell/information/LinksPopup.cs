using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Base of the popups that lead out of the game: a picture, a few words, and a button for each link that is set.</summary>
public abstract class LinksPopup : Popup
{
    const float Head = 4.6f, RowPitch = 1.45f, Foot = 2;

    protected readonly record struct Way(string Icon, string Text, string Link, Action Click);

    /// <summary>Gives the button of each way; null for one whose link is empty.</summary>
    protected Button?[] LayoutWays(SceneObject window, string icon, string heading, string text, params Way[] ways)
    {
        var height = Head + Array.FindAll(ways, way => way.Link != "").Length * RowPitch + Foot;
        var y = height / 2;
        window.Panel(0, 0, 8.4f, height);
        window.Icon(0, y - 1.2f, "menu/" + icon, 1.5f);
        window.Heading(0, y - 2.5f, heading, 5, 7.6f, Align.Centre);
        window.Body(0, y - 3.55f, text, 3.8f, 7.4f, Align.Centre);
        window.Button(0, -y + 1.1f, 3.8f, 1.2f, Look.Gold, "txt_close", OnPressedButtonExit);
        y -= Head - RowPitch / 2;
        return Array.ConvertAll(ways, way =>
            way.Link == "" ? null : window.Button(0, y -= RowPitch, 7.2f, 1.2f, Look.Blue, way.Text, way.Click, "menu/" + way.Icon));
    }
}
