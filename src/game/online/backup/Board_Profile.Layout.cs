/*
 * Builds the profile popup once and hands its parts to the rest of the class through shared
 * fields. Two faces lie on the same spot, one with the sign-in and one with the player's data, and
 * OnFrame shows one of them at a time. Labels that depend on the player or the server start empty
 * and are filled by OnEnable and SetProfile, so Layout has to run before either.
 */
using Quorvane.Core;

namespace Quorvane.Online;

public sealed partial class Board_Profile
{
    /// <summary>
    /// Coordinates run from the centre of an inset, so its left edge is at -4.3. Two buttons 3.9
    /// wide at 2.05 on either side of the centre leave 0.2 between them and 0.3 to the edges.
    /// </summary>
    const float Inner = 8.6f, Left = -Inner / 2, ButtonX = 2.05f, ButtonWidth = 3.9f;

    /// <summary>The two faces of the panel: before the sign-in and after it.</summary>
    SceneObject textSignIn = null!, parentUserInfo = null!;

    Label textUserName = null!, textUserID = null!, textDataVersion = null!, textAppVersion = null!, textPlace = null!;
    Button btnBackup = null!, btnRestore = null!;
    Sprite iconShip = null!;
    SceneObject busy = null!;
    WaitCover loadingObject = null!;
    ConfigFetch config = null!;
    Popup_AccountKey popupKey = null!;

    protected override void Layout(SceneObject window)
    {
        // Below the title of the settings, above the notices.
        window = window.Group(0, -0.35f);
        window.Panel(0, 0.2f, 9.4f, 13.6f);
        window.Heading(0, 6.1f, "txt_profile", 5.4f, 7, Align.Centre);
        window.IconButton(4.05f, 6.35f, 0.6f, "menu/close", OnPressedButtonExit);
        LayoutSignIn(textSignIn = window.Group(0, 0, "Sign In"));
        LayoutUser(parentUserInfo = window.Group(0, 0, "User"));
        textPlace = window.SoftBody(0, -5.4f, "", 3.3f, Inner, Align.Centre);
        textAppVersion = window.Caption(0, -6.1f, "", 2.8f, Inner);
        busy = window.BusyMark(-3.9f, 6.15f, 0.8f);

        config = Object.Add<ConfigFetch>();
        loadingObject = Object.Part<WaitCover>(0, 0);
        loadingObject.timeOut = TimeOut;
        popupKey = Make<Popup_AccountKey>(Object);
        // An accepted key takes the same path as a finished sign-in, so the account's data and the
        // state of its backup are read anew.
        popupKey.onAccepted = SetupDataUser;
    }

    void LayoutSignIn(SceneObject face)
    {
        var light = face.Picture(0, 3.3f, "ui/spot", 6.4f);
        (light.Color, light.Glow) = (Palette.Cyan.WithAlpha(0.3f), 1);
        face.Icon(0, 3.4f, "menu/cloud", 2.8f);
        // The text alone depends on the platform; the button below it calls the same handler on
        // both.
        face.Body(0, 0.9f, OperatingSystem.IsMacOS() ? "txt_signingamecenter" : "txt_signingoogle", 5, 7.8f, Align.Centre);
        face.Button(0, -1.1f, 5.6f, 1.5f, Look.Gold, "txt_signin", OnPressedButtonSignInGooglePlayGames, size: 6.4f);
        var other = face.Inset(0, -3.55f, Inner, 2.3f);
        other.SoftBody(0, 0.62f, "txt_key_haveone", 3.5f, Inner - 0.6f, Align.Centre);
        other.Button(0, -0.38f, 4.8f, 1, Look.Blue, "txt_key_enter", OnPressedButtonEnterKey, "menu/key", 3.8f);
    }

    void LayoutUser(SceneObject face)
    {
        var user = face.Inset(0, 4.15f, Inner, 2.4f);
        user.Sliced(Left + 1.2f, 0, 1.9f, 1.9f, "ui/cell").Color = Palette.Cyan;
        iconShip = user.Picture(Left + 1.2f, 0, "", 1.5f);
        textUserName = user.Body(Left + 2.4f, 0.52f, "", 4, 4.9f);
        user.Button(3.6f, 0.52f, 1, 0.9f, Look.Blue, "", EditName, "menu/edit");
        textUserID = user.SoftBody(Left + 2.4f, -0.52f, "", 3.2f, 4.9f);
        user.Button(3.6f, -0.52f, 1, 0.9f, Look.Blue, "", CopyToClipboard, "menu/copy");

        // The three insets of this face are stacked by hand with gaps of 0.25: this one spans 2.7
        // to -0.6, between the user's lower edge at 2.95 and the key's upper edge at -0.85. A new
        // height means moving the neighbours too.
        var backup = Section(face, 1.05f, 3.3f, "menu/cloud", "txt_backup");
        textDataVersion = backup.Body(Left + 1.6f, 0.45f, "", 3.6f, 6.7f);
        btnBackup = backup.Button(-ButtonX, -0.8f, ButtonWidth, 1.2f, Look.Gold, "txt_backup_attention", OnPressedButtonBackup);
        btnRestore = backup.Button(ButtonX, -0.8f, ButtonWidth, 1.2f, Look.Blue, "txt_restore_attention", OnPressedButtonRestore);

        var key = Section(face, -2.8f, 3.9f, "menu/key", "txt_accountkey");
        key.SoftBody(Left + 1.6f, 0.4f, "txt_key_info", 3.9f, 6.7f);
        key.Button(-ButtonX, -1.2f, ButtonWidth, 1, Look.Blue, "txt_key_copy", OnPressedButtonCopyKey, size: 3.8f);
        key.Button(ButtonX, -1.2f, ButtonWidth, 1, Look.Blue, "txt_key_enter", OnPressedButtonEnterKey, size: 3.8f);
    }

    /// <summary>
    /// Icon and heading are placed from the top edge, so they keep their distance from it at any
    /// height: 3.3 puts the icon at 0.8, 3.9 puts it at 1.1.
    /// </summary>
    static SceneObject Section(SceneObject face, float y, float height, string icon, string heading)
    {
        var section = face.Inset(0, y, Inner, height);
        section.Icon(Left + 0.85f, height / 2 - 0.85f, icon, 1);
        section.Heading(Left + 1.6f, height / 2 - 0.55f, heading, 4, 6.7f);
        return section;
    }
}
