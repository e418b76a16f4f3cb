using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>What screens that need an account or a network say to the player.</summary>
public static class AccountPrompts
{
    const float Nearer = -4;

    /// <summary>Signs in unless that is done. A saved key that the server doesn't know is no failure yet: the player is offered a new account.</summary>
    public static void SignIn(WaitCover wait, Action<bool> done)
    {
        if (ServiceManager.IsSignInService())
        {
            done(true);
            return;
        }
        ServiceManager.SignInService(wait.For<bool>(isIn =>
        {
            if (isIn || ServiceManager.Failure != Refusal.Denied)
                done(isIn);
            else
                Ask(wait, "txt_key_unknown", "txt_key_unknown_info", () => ServiceManager.SignInAsNewAccount(wait.For(done)));
        }));
    }

    /// <summary>Whether the service can be reached; if not, the player is told.</summary>
    public static bool HasNetwork(Component screen)
    {
        if (MyOnline.CheckInternetConnection())
            return true;
        Ask(screen, "txt_offline", "txt_offline_info", null);
        return false;
    }

    /// <summary>Shows a notice in front of a screen or popup.</summary>
    /// <param name="confirm">Without one the notice only tells.</param>
    public static void Ask(Component screen, string headerKey, string infoKey, Action? confirm)
    {
        var notice = Popup.Make<Popup_Notices>(null);
        notice.Position = notice.Position with { Z = Math.Min(notice.Position.Z, screen.Position.Z + Nearer) };
        notice.animEventCallback = notice.Object.Destroy;
        notice.SetPopup(LanguageManager.GetText(headerKey), LanguageManager.GetText(infoKey), confirm);
    }
}
