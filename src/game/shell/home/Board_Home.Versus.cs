/*
 * Leads from home into versus, by a press or by a search wanted from the command line. Both ways
 * meet in OpenVersus: below the unlock stage it shows a notice, otherwise it signs in and, on
 * success, opens the popup and passes on any room size.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Shell;

// The way into versus.
public sealed partial class Board_Home
{
    public const int stageUnlockPVP = 16;

    /// <summary>The size of a room that the command line wants searched.</summary>
    internal static int? wantedVersus;

    internal Button btnPVP = null!;

    SceneObject lockPVP = null!;
    WaitCover signingIn = null!;
    Popup_Notice? popupNotice;
    PopupPVP? popupPVP;

    /// <summary>
    /// A target of 15 keeps versus closed, and 16 opens it.
    /// </summary>
    public static bool IsVersusOpen => Stage_Datas.StageTarget >= stageUnlockPVP;

    public void OnPressedButtonPlayPVP() => OpenVersus(null);

    void OpenVersus(int? search)
    {
        if (!IsVersusOpen)
            (popupNotice ??= Popup.Make<Popup_Notice>(Object)).Show(LanguageManager.GetText("txt_requireUnlockStage", stageUnlockPVP));
        else
            AccountPrompts.SignIn(signingIn, isIn =>
            {
                if (isIn)
                    ShowVersus(search);
                else
                    FloatingText.Show("Cannot sign in service");
            });
    }

    void ShowVersus(int? search)
    {
        (popupPVP ??= Popup.Make<PopupPVP>(Object)).SetActive(true);
        if (search is { } size)
            popupPVP.JoinOrCreateRandomRoom(size);
    }

    void ShowVersusGate()
    {
        btnPVP.Object.SetGrey(IsVersusOpen ? 0 : 1);
        // The padlock hangs under the button, so its own grey is cleared after the button's has
        // been set.
        lockPVP.SetGrey(0);
        lockPVP.SetActive(!IsVersusOpen);
    }

    // The board is still being opened when it is enabled.
    IEnumerable<Wait> SearchWantedVersus()
    {
        var size = wantedVersus;
        // Cleared before the wait, so that the next enabling does not start the same search again.
        wantedVersus = null;
        yield return Wait.Frame;
        OpenVersus(size);
    }

    [ProcessReset]
    static void ResetStatics() => wantedVersus = null;
}
