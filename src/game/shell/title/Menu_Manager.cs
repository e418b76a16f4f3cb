using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The title: prepares the home scene behind it, then waits for the player.</summary>
public sealed partial class Menu_Manager : Widget
{
    const float FadeInSpeed = 5, FadeOutSpeed = 8, Ready = 0.9f, BarLength = 9;

    LoadOperation? asyncOperationHome;
    bool isLoading;

    public override void OnStart()
    {
        ShowMusic();
        textVersion.Text = $"{LanguageManager.GetText("txt_menu_version")} {App.Version}";
        FadeScreen.Reveal(FadeInSpeed, () => StartRoutine(Checking()));

        var picture = Store.GetInt("SflashIndex") == 1 ? 1 : 0;
        Store.Set("SflashIndex", 1 - picture);
        splashes[picture].SetActive(true);
    }

    public void OnPressedButtonStart()
    {
        if (isLoading)
            return;
        isLoading = true;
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

    IEnumerable<Wait> Checking()
    {
        yield return Wait.Frame;
        parentProgress.SetActive(true);
        textStatus.SetText("txt_sceneloading");
        ShowProgress(0);
        yield return Wait.Seconds(0.2f);
        asyncOperationHome = Scenes.LoadAsync((int)LoadingManager.Scene.Home);
        asyncOperationHome.Hold = true;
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
}
