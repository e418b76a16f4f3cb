/*
 * Leads from the fade-in to the home scene. OnStart reveals the screen and then runs
 * CheckingForUpdates, which goes through GetGameConfig to CheckPopup; that either calls Preload or
 * shows the update popup, whose callback is Preload. Checking loads home on hold before it shows
 * the start button, so asyncOperationHome is set when OnPressedButtonStart releases it. Once start
 * is pressed, isLoading blocks the start, language and music buttons.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>The title: asks whether there is a newer version, prepares the home scene behind it, then waits for the player.</summary>
public sealed partial class Menu_Manager : Widget
{
    const float FadeInSpeed = 5, FadeOutSpeed = 8, Ready = 0.9f, BarLength = 9;
    const int CheckFrames = 50, PromptEvery = 3;

    /// <summary>Whether this process has made its check for updates.</summary>
    static bool isLoaded;

    LoadOperation? asyncOperationHome;
    bool isLoading;

    static int CountCheckUpdate
    {
        get => Store.GetInt("COUNT_CHECK_UPDATE");
        set => Store.Set("COUNT_CHECK_UPDATE", value);
    }

    public override void OnStart()
    {
        ShowMusic();
        textVersion.SetText("txt_menu_version", App.Version);
        popupUpdate.animEventCallback = Preload;
        FadeScreen.Reveal(FadeInSpeed, () => StartRoutine(CheckingForUpdates()));

        // The two splashes take turns: showing 0 stores 1 for the next time. Any stored value but
        // 1 counts as 0, which keeps the index inside the array.
        var picture = Store.GetInt("SflashIndex") == 1 ? 1 : 0;
        Store.Set("SflashIndex", 1 - picture);
        splashes[picture].SetActive(true);
    }

    public void OnPressedButtonStart()
    {
        if (isLoading)
            return;
        isLoading = true;
        // The hold is lifted only in the fade's callback, so home takes over behind a hidden
        // screen.
        FadeScreen.Hide(() => asyncOperationHome!.Hold = false, FadeOutSpeed);
    }

    public void OnPressedButtonLanguages()
    {
        if (!isLoading)
            popupLanguages.SetActive(true);
    }

    public void OnPressedButtonMusic()
    {
        if (isLoading)
            return;
        AudioManager.Mute = !AudioManager.Mute;
        ShowMusic();
    }

    IEnumerable<Wait> CheckingForUpdates()
    {
        yield return Wait.Frame;
        if (isLoaded)
        {
            Preload();
            yield break;
        }
        // Set before the check ends, so that coming back to the title goes straight to Preload.
        isLoaded = true;
        parentProgress.SetActive(true);
        textStatus.SetText("txt_checkforupdates");
        ShowProgress(0);
        yield return Wait.RealSeconds(0.2f);
        // The bar measures no work here: it grows by 2% a frame for 50 frames, and only then is
        // the config asked for.
        for (var frame = 1; frame <= CheckFrames; frame++)
        {
            ShowProgress(frame / (float)CheckFrames);
            yield return Wait.Frame;
        }
        busy.SetActive(true);
        GetGameConfig(CheckPopup);
    }

    static void GetGameConfig(Action callBack)
    {
        // Goes on at once if a config is already there or the database cannot be used. Otherwise
        // the callback waits for the download and runs even if that brought nothing, so the title
        // does not get stuck on an empty config.
        if (!GameConfig.isEmpty || !FirebaseDatabaseManager.CanActive())
        {
            callBack();
            return;
        }
        GameConfig.Download(_ =>
        {
            if (GameConfig.isEmpty)
                Log.Message("No Data!");
            callBack();
        });
    }

    /// <summary>A version that is listed always gets the title's own update button, and the prompt at every third start.</summary>
    void CheckPopup()
    {
        busy.SetActive(false);
        // Counts each check, listed or not: a version that is first listed at count 4 gets its
        // prompt at 6.
        var (count, isListed) = (++CountCheckUpdate, GameConfig.MustUpdate || GameConfig.ShouldUpdate);
        btnUpdateGame.SetActive(isListed && Popup_Update.HasLink);
        if (!isListed || count % PromptEvery != 0)
        {
            Preload();
            return;
        }
        parentProgress.SetActive(false);
        popupUpdate.Show(GameConfig.MustUpdate);
    }

    void Preload() => StartRoutine(Checking());

    IEnumerable<Wait> Checking()
    {
        yield return Wait.Frame;
        parentProgress.SetActive(true);
        textStatus.SetText("txt_sceneloading");
        ShowProgress(0);
        yield return Wait.Seconds(0.2f);
        asyncOperationHome = Scenes.LoadAsync((int)LoadingManager.Scene.Home);
        asyncOperationHome.Hold = true;
        // Ready counts as a full bar, so a progress of 0.45 shows 50%. The loop ends at 0.9 with
        // the scene still on hold.
        while (asyncOperationHome.Progress < Ready)
        {
            ShowProgress(asyncOperationHome.Progress / Ready);
            yield return Wait.Frame;
        }
        parentProgress.SetActive(false);
        btnStart.SetActive(true);
        choices.SetActive(true);
        AudioManager.PlayOneShot(AllClipName.Sfx_Menu);
    }

    void ShowProgress(float share)
    {
        progress.Fill = share;
        textProgress.Text = MathF.Round(share * 100) + "%";
    }

    void ShowMusic() => btnMusic.icon!.Show(AudioManager.Mute ? "icons/menu/sound-off" : "icons/menu/sound");

    [ProcessReset]
    static void ResetStatics() => isLoaded = false;
}
