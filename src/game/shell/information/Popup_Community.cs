/*
 * Layout hands two ways to LayoutWays and hangs a bonus label on each button it gets back.
 * OnEnable refreshes those labels at each showing, and OffBoard tells whoever set eventExit that
 * the popup has gone. A way with an empty link has neither button nor label, which is why both
 * labels may be null.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>The ways to the game's page and to its players' group. A desktop has no app for them, so the web addresses serve.</summary>
public sealed class Popup_Community : LinksPopup
{
    /// <summary>No bonus is offered for a visit.</summary>
    public static readonly bool hasBonus1, hasBonus2, hasBonus3;

    public int bonus = 50;
    public Action? eventExit;

    Label? textBonus1, textBonus2;

    /// <summary>
    /// The bonus flags are readonly and get no value, so they are false and this is too.
    /// </summary>
    public static bool HasBonus => hasBonus1 || hasBonus2;
    /// <summary>
    /// One link is enough; the popup then has a single button.
    /// </summary>
    public static bool HasLinks => GameHyperlinks.LinkFacebookPageAddress != "" || GameHyperlinks.LinkFacebookGroupAddress != "";

    public override void OnEnable()
    {
        base.OnEnable();
        ShowBonus(textBonus1, hasBonus1);
        ShowBonus(textBonus2, hasBonus2);
    }

    public override void OffBoard()
    {
        base.OffBoard();
        eventExit?.Invoke();
    }

    void OnPressedButtonFanpage() => App.OpenLink(GameHyperlinks.LinkFacebookPageAddress);
    void OnPressedButtonFBGroup() => App.OpenLink(GameHyperlinks.LinkFacebookGroupAddress);

    void ShowBonus(Label? text, bool offered)
    {
        // The amount is written even when the label is then hidden.
        text?.SetText($"+{bonus} <sprite=1>");
        text?.SetActive(offered);
    }

    protected override void Layout(SceneObject window)
    {
        // The buttons come back in the order of the ways, with null for a gap, so index 0 stays
        // the page and 1 the group.
        var buttons = LayoutWays(window, "community", "txt_community", "txt_community_desc",
            new("language", "txt_fanpage", GameHyperlinks.LinkFacebookPageAddress, OnPressedButtonFanpage),
            new("community", "txt_playergroup", GameHyperlinks.LinkFacebookGroupAddress, OnPressedButtonFBGroup));
        textBonus1 = buttons[0]?.Object.Coins(3.3f, 0, "", 3.6f, align: Align.Right);
        textBonus2 = buttons[1]?.Object.Coins(3.3f, 0, "", 3.6f, align: Align.Right);
    }
}
