using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;

namespace Quorvane.Online;

/// <summary>The way out of the first lessons for a player who has a backup.</summary>
public sealed class SkipTutorial : Widget
{
    const float FadeSpeed = 2, AppearStep = 0.1f;

    /// <summary>Its screen may hang it beside its own buttons.</summary>
    public Button btnObject = null!;

    WaitCover loadingObject = null!;
    Popup_AccountKey popupKey = null!;

    /// <summary>Whether the player has so little that a restore needs no warning.</summary>
    public static bool IsOffered => Stage_Datas.StageTarget <= 1;

    public override void OnFrame()
    {
        btnObject.SetActive(GameConfig.restoreAvailable);
        btnObject.Object.Fade = GameConfig.restoreAvailable ? Math.Min(btnObject.Object.Fade + AppearStep, 1) : 0;
    }

    // A key that this computer still has is tried first; signing in without one would only make an empty account.
    void OnPressedButtonIPlayedBefore()
    {
        if (loadingObject.IsWaiting || !AccountPrompts.HasNetwork(this))
            return;
        if (ServiceManager.IsSignInService())
            Restore(mayAskForKey: true);
        else if (!ServiceManager.HasSavedKey)
            popupKey.SetActive(true);
        else
            ServiceManager.SignInService(loadingObject.For<bool>(OnSignIn));
    }

    void OnSignIn(bool isIn)
    {
        if (isIn)
            Restore(mayAskForKey: true);
        else if (ServiceManager.Failure == Service.Refusal.Denied)
            popupKey.SetActive(true);
        else
            FloatingText.Show("SignIn Failed!");
    }

    void Restore(bool mayAskForKey)
    {
        CloudBackup.SetupDataUser();
        CloudBackup.Find(loadingObject.For<CloudBackup.Found>(found =>
        {
            if (CloudBackup.Restore(found))
                Leave();
            else if (mayAskForKey && found.Problem == CloudBackup.NoData)
                popupKey.SetActive(true);
            else
                FloatingText.Show(found.Problem);
        }));
    }

    static void Leave()
    {
        Home_Loader.defaultBoard = BoardID.BoardHome;
        LoadingManager.FadeToScene(Exists(FadeScreen.instance) ? LoadingManager.Scene.Menu : LoadingManager.Scene.Home, FadeSpeed);
    }

    protected override void Layout()
    {
        btnObject = Object.Button(0, -8.8f, 5.6f, 0.85f, Look.Blue, "txt_playedbefore", OnPressedButtonIPlayedBefore, "menu/cloud");
        btnObject.SetActive(false);
        Object.Add<ConfigFetch>();
        loadingObject = Object.Part<WaitCover>(0, 0);
        popupKey = Popup.Make<Popup_AccountKey>(Object);
        popupKey.onAccepted = () => Restore(mayAskForKey: false);
    }
}
