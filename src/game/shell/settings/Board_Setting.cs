using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The ways to all that can be set.</summary>
[Board(BoardID.BoardSettings)]
public sealed class Board_Setting : Board
{
    const float RowPitch = 1.75f;

    Popup_GeneralSettings popupGeneral = null!;
    Popup_ChangeLanguages popupLanguages = null!;

    public override void Escape() => OnPressedButtonBack();

    void OnPressedButtonBack() => Open(BoardID.BoardHome);
    void OnPressedButtonGeneralSettings() => popupGeneral.SetActive(true);
    void OnPressedButtonLanguageSettings() => popupLanguages.SetActive(true);

    protected override void Layout()
    {
        Object.World("platforms");
        Object.Edge(Anchor.Top).Title(0, 7.2f, "txt_settings");
        var panel = Object.Panel(0, 0.2f, 8.6f, 4 * RowPitch + 0.9f);
        AddRow(panel, 0, "settings", "txt_general", OnPressedButtonGeneralSettings);
        AddRow(panel, 1, "language", "txt_language", OnPressedButtonLanguageSettings);
        AddRow(panel, 2, "user", "txt_profile", () => { }).Lock("txt_laterversion");
        AddRow(panel, 3, "gift", "txt_giftcode", () => { }).Lock("txt_laterversion");
        var foot = Object.Edge(Anchor.Bottom);
        foot.Button(-3.45f, -8.6f, 3, 1.2f, Look.Blue, "txt_back", OnPressedButtonBack, "menu/back");
        foot.Button(3.45f, -8.6f, 3, 1.2f, Look.Red, "txt_quit", Board_Home.AskToQuit, "menu/leave");
        popupGeneral = Popup.Make<Popup_GeneralSettings>(Object);
        popupLanguages = Popup.Make<Popup_ChangeLanguages>(Object);
    }

    static Button AddRow(SceneObject panel, int row, string icon, string text, Action click) =>
        panel.Button(0, (1.5f - row) * RowPitch, 7.4f, 1.4f, Look.Blue, text, click, "menu/" + icon, 5);
}
