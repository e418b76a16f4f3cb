/*
 * Layout describes three ways and leaves it to LayoutWays to drop those with an empty link; if
 * none is left, the popup shows another text and just the close button.
 */
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>Asks a player who isn't quite content to say why.</summary>
public sealed class Popup_Support : LinksPopup
{
    void GoToGroup() => App.OpenLink(GameHyperlinks.LinkFacebookGroupApp);
    void GoToFanpage() => App.OpenLink(GameHyperlinks.LinkFacebookPageApp);

    protected override void Layout(SceneObject window)
    {
        // The mail's recipients stand in the place of a link only to show whether mail is set up;
        // the press calls Mail.SendMail.
        Way[] ways =
        [
            new("mail", "txt_sendmail", Mail.SupportRecipients, Mail.SendMail),
            new("community", "txt_playergroup", GameHyperlinks.LinkFacebookGroupApp, GoToGroup),
            new("language", "txt_fanpage", GameHyperlinks.LinkFacebookPageApp, GoToFanpage),
        ];
        LayoutWays(window, "mail", "txt_thankyou", Array.Exists(ways, way => way.Link != "") ? "txt_support_desc" : "txt_support_none", ways);
    }
}
