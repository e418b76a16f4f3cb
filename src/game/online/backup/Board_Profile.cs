/*
 * Runs the profile popup as a small state machine that OnFrame evaluates anew on each call. The
 * service's user, the ids in DataUser and the two fields canRestore and question decide which face
 * is shown and which buttons work. Sign-in, backup and restore report through loadingObject, whose
 * waiting blocks further requests; the question about the version runs beside it and is guarded by
 * its own token. After a change of account, SetupDataUser has to run before the buttons can become
 * usable.
 */
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>Who the player is, the backup of the profile, and the key that takes both to another computer.</summary>
public sealed partial class Board_Profile : Popup
{
    internal const string WasSignedInKey = "FirstSignInGooglePlayGames";

    const float TimeOut = 5, FadeSpeed = 6;
    const int LongestVersion = 32, Unknown = -1;

    /// <summary>Whether the server has a backup: 1 or 0, once it has answered.</summary>
    int canRestore = Unknown;

    /// <summary>Stands for the question about the backup's version; an answer to any other is out of date.</summary>
    object? question;

    static bool FirstSignInGooglePlayGames => Store.GetInt(WasSignedInKey) == 1 && FirebaseDatabaseManager.CanActive();
    /// <summary>
    /// Being signed in is not enough: the profile must also carry the same id. After a sign-in to
    /// another account this stays false until SetupDataUser has copied the new id.
    /// </summary>
    static bool IsKnown => ServiceManager.IsSignInService() && DataUser.userID == ServiceManager.user.id;

    bool IsFree => IsKnown && !config.isRunning && !loadingObject.IsWaiting;
    bool isActiveBackup => IsFree && GameConfig.backupAvailable;
    bool isActiveRestore => IsFree && GameConfig.restoreAvailable && canRestore == 1;

    public override void OnEnable()
    {
        base.OnEnable();
        textAppVersion.SetText("txt_menu_version", App.Version);
        textPlace.Text = OnlineServer.IsRemote ? LanguageManager.GetText("txt_backup_remote", Markup.Escape(OnlineServer.Name))
            : LanguageManager.GetText(OnlineServer.IsLocal ? "txt_backup_local" : "txt_offline");
        (canRestore, question) = (Unknown, null);
        SetProfile();
        if (FirstSignInGooglePlayGames)
            SignIn();
        // Sets faces and buttons at once, from the state that was just reset.
        OnFrame();
    }

    public override void OnFrame()
    {
        // While an answer is awaited the user's face stays up, so a repeated sign-in does not
        // flash the other one. If that sign-in fails and the account is not known, the sign-in
        // face returns.
        var isSignedIn = FirstSignInGooglePlayGames && (IsKnown || loadingObject.IsWaiting);
        parentUserInfo.SetActive(isSignedIn);
        textSignIn.SetActive(!isSignedIn);
        // Unknown with no open question is the one state that sends a request. AskForVersion
        // leaves it at once, so later frames do not ask again.
        if (canRestore == Unknown && question == null && IsKnown && GameConfig.restoreAvailable)
            AskForVersion();
        busy.SetActive(!loadingObject.IsCovering && (loadingObject.IsWaiting || config.isRunning || question != null));
        if (btnBackup.Usable != isActiveBackup)
            btnBackup.Usable = isActiveBackup;
        if (btnRestore.Usable != isActiveRestore)
            btnRestore.Usable = isActiveRestore;
    }

    public override void OnPressedButtonExit()
    {
        loadingObject.Drop();
        Hide();
    }

    void OnPressedButtonSignInGooglePlayGames()
    {
        if (MayAsk())
            SignIn();
    }

    void OnPressedButtonEnterKey()
    {
        if (MayAsk())
            popupKey.SetActive(true);
    }

    void OnPressedButtonBackup()
    {
        // The button shows the state of the last frame, so the press checks it again. The upload
        // itself starts in the prompt's callback.
        if (MayAsk() && isActiveBackup)
            AccountPrompts.Ask(this, "txt_backup_attention", "txt_backup_attention_info",
                () => CloudBackup.Upload(loadingObject.For<CloudBackup.Made>(OnBackup)));
    }

    void OnPressedButtonRestore()
    {
        if (MayAsk() && isActiveRestore)
            AccountPrompts.Ask(this, "txt_restore_attention", "txt_restore_attention_info",
                () => CloudBackup.Find(loadingObject.For<CloudBackup.Found>(OnRestore)));
    }

    void CopyToClipboard() => Copy(DataUser.userID);
    void OnPressedButtonCopyKey() => Copy(ServiceManager.AccountKey);

    void EditName() => KeyBoard.Open("txt_yourname", ServiceManager.user.userName, name =>
    {
        // A name of blanks alone keeps the old one; otherwise the outer blanks are cut, so "  Ann
        // " becomes "Ann".
        if (name.Trim() == "")
            return;
        ServiceManager.user.userName = name.Trim();
        ShowUser();
    }, Lengths.Name);

    bool MayAsk() => !loadingObject.IsWaiting && AccountPrompts.HasNetwork(this);

    void SignIn() => AccountPrompts.SignIn(loadingObject, isIn =>
    {
        if (isIn)
            SetupDataUser();
        else
            SetEffect("Sign In Failed!");
    });

    /// <summary>
    /// The ids are copied first, because SetProfile shows them and IsKnown compares them. Clearing
    /// canRestore and question makes OnFrame ask about this account, and an answer meant for the
    /// previous one no longer matches.
    /// </summary>
    void SetupDataUser()
    {
        CloudBackup.SetupDataUser();
        (canRestore, question) = (Unknown, null);
        SetProfile();
    }

    void AskForVersion()
    {
        // The token is set before the call, so even an immediate answer finds it in place. It is
        // compared by reference, and a later reset or question makes this answer void.
        var mine = question = new object();
        CloudBackup.FindVersion(version =>
        {
            if (mine != question || !Exists(this))
                return;
            (canRestore, question) = (string.IsNullOrEmpty(version) ? 0 : 1, null);
            if (version != null)
                ShowVersion(version);
            if (canRestore == 0)
                Log.Message(version == null ? "Load fail" : "No data");
        });
    }

    void OnBackup(CloudBackup.Made backup)
    {
        // A backup that is too large also has a null version, so it must be handled before the
        // general failure.
        if (backup.IsTooLarge)
        {
            AccountPrompts.Ask(this, "txt_backup", "txt_backup_toolarge", null);
            return;
        }
        SetEffect(backup.Version == null ? "Failed to backup!" : "Backup success!");
        if (backup.Version == null)
            return;
        (canRestore, question) = (1, null);
        // A finished upload proves that there is a backup, so restore opens without asking.
        // Dropping the open question keeps its older answer from replacing this version.
        ShowVersion(DataUser.dataVersion = backup.Version);
    }

    void OnRestore(CloudBackup.Found found)
    {
        if (!CloudBackup.Restore(found))
        {
            SetEffect(found.Problem);
            return;
        }
        // By now the saved data is replaced; the scene is reloaded behind the fade so that its
        // objects start from the new values.
        SetProfile();
        this.PostEvent(EventID.GRUpdate);
        FadeScreen.Hide(LoadingManager.ReloadScene, FadeSpeed);
    }

    void SetProfile()
    {
        ShowUser();
        ShowVersion(DataUser.dataVersion);
        iconShip.Show(PlayerSurvivalItem.IconOf(Data.Player_Saved_Datas.GetPlayerUsed(0)));
    }

    void ShowUser()
    {
        // The closing tag stands before the name, so the tint opened in the next line ends there
        // and the name keeps the label's own colour.
        var name = "</color>" + ForeignText.Safe(DataUser.userName, Lengths.Name);
        textUserName.Text = $"<color=#7FB4E6>{LanguageManager.GetText("txt_pair", "txt_username", name)}";
        textUserID.Text = "ID: " + ForeignText.Safe(DataUser.userID, Lengths.Key);
    }

    void ShowVersion(string version)
    {
        var shown = version == "" ? LanguageManager.GetText("txt_nodatabackup") : ForeignText.Safe(version, LongestVersion);
        textDataVersion.SetText("txt_pair", "txt_version", shown);
    }

    void Copy(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        App.Clipboard = text;
        FloatingText.Show("Copied!", Palette.Cyan);
    }

    static void SetEffect(string text) => FloatingText.Show(text);
}
