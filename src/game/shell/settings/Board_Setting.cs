/*
 * Lays out the settings screen as a column of buttons that open a popup, a mail or a link. Layout
 * makes the rows before the popups; this works because the click handlers read the popup fields
 * when pressed, not when the buttons are made. The dot on the community row is brought up to date
 * when the board is enabled and again when the community popup exits.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>The ways to all that can be set, and to the makers of the game. A way whose link is empty is left out.</summary>
[Board(BoardID.BoardSettings)]
public sealed class Board_Setting : Board
{
    const float WidestPitch = 1.75f, Room = 12.5f, Middle = -0.6f;

    /// <summary>A button whose popup is missing does nothing.</summary>
    public Popup? popupGeneral, popupLanguages, popupCommunity, popupProfile, popupRate, popupRedeem, popupAbout;

    /// <summary>
    /// Stays null when the community row is left out.
    /// </summary>
    SceneObject? focusCommunity;

    public override void Escape() => OnPressedButtonBack();
    public override void OnEnable() => ShowCommunityDot();

    void OnPressedButtonBack() => Open(BoardID.BoardHome);
    void OnPressedButtonGeneralSettings() => popupGeneral?.SetActive(true);
    void OnPressedButtonLanguageSettings() => popupLanguages?.SetActive(true);
    void OnPressedButtonProfile() => popupProfile?.SetActive(true);
    void OnPressedButtonRedeem() => popupRedeem?.SetActive(true);
    void OnPressedButtonCommunity() => popupCommunity?.SetActive(true);
    void OnPressButtonRate() => popupRate?.SetActive(true);
    void OnPressedButtonSupport() => Mail.SendMail();
    void OnPressedButtonOurGames() => App.OpenLink(GameHyperlinks.LinkMoreGames);
    void OnPressedButtonAbout() => popupAbout?.SetActive(true);

    void ShowCommunityDot() => focusCommunity?.SetActive(Popup_Community.HasBonus);

    protected override void Layout()
    {
        Object.World("platforms");
        Object.Edge(Anchor.Top).Title(0, 7.2f, "txt_settings");
        LayoutRows();
        var foot = Object.Edge(Anchor.Bottom);
        foot.Button(-3.45f, -8.6f, 3, 1.2f, Look.Blue, "txt_back", OnPressedButtonBack, "menu/back");
        foot.Button(3.45f, -8.6f, 3, 1.2f, Look.Red, "txt_quit", Board_Home.AskToQuit, "menu/leave");

        popupGeneral = Popup.Make<Popup_GeneralSettings>(Object);
        popupLanguages = Popup.Make<Popup_ChangeLanguages>(Object);
        popupProfile = Popup.Make<Board_Profile>(Object);
        popupRedeem = Popup.Make<BoardGiftCode>(Object);
        popupRate = Popup.Make<Popup_Rate>(Object);
        popupAbout = Popup.Make<Popup_About>(Object);
        // The exit event refreshes the dot while the board stays open, without waiting for its
        // next OnEnable.
        var community = Popup.Make<Popup_Community>(Object);
        (popupCommunity, community.eventExit) = (community, ShowCommunityDot);
    }

    void LayoutRows()
    {
        List<(string Icon, string Text, Action Click, bool Shown)> rows =
        [
            ("settings", "txt_general", OnPressedButtonGeneralSettings, true),
            ("language", "txt_language", OnPressedButtonLanguageSettings, true),
            ("user", "txt_profile", OnPressedButtonProfile, true),
            ("gift", "txt_giftcode", OnPressedButtonRedeem, true),
            ("community", "txt_community", OnPressedButtonCommunity, Popup_Community.HasLinks),
            ("star", "txt_rate", OnPressButtonRate, Popup_Rate.IsOffered),
            ("mail", "txt_support", OnPressedButtonSupport, Mail.SupportRecipients != ""),
            ("ships", "txt_ourgames", OnPressedButtonOurGames, GameHyperlinks.LinkMoreGames != ""),
            ("info", "txt_about", OnPressedButtonAbout, true),
        ];
        // Hidden rows go before anything is measured, so pitch, panel height and button places
        // count only what is shown.
        rows.RemoveAll(row => !row.Shown);
        // Up to seven rows keep the full pitch (7 * 1.75 = 12.25). Eight would need 14, so they
        // share the room at 12.5 / 8 = 1.5625 each.
        var pitch = Math.Min(WidestPitch, Room / rows.Count);
        var panel = Object.Panel(0, pitch < WidestPitch ? Middle : 0, 8.6f, rows.Count * pitch + 0.8f);
        for (var i = 0; i < rows.Count; i++)
        {
            var (icon, text, click, _) = rows[i];
            // Centres the column on the panel: with five rows the first lies at 2 * pitch, the
            // third at 0 and the last at -2 * pitch. The height follows the pitch too, so squeezed
            // rows keep a gap.
            var button = panel.Button(0, ((rows.Count - 1) / 2f - i) * pitch, 7.4f, 0.82f * pitch, Look.Blue, text, click, "menu/" + icon, 5);
            // Delegates of the same method on the same object are equal, so this finds the
            // community row wherever the removal has left it.
            if (click == OnPressedButtonCommunity)
                focusCommunity = button.Object.Dot(3.55f, 0.35f * pitch);
        }
    }
}
