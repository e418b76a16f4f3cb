/*
 * Registers named gallery entries that put shell screens and popups on view. Register only hands
 * over names and actions; a screen is built when its action runs. The local Add wraps an action so
 * that example links and a support address are set first, and AddPopup builds on it. Entries
 * passed straight to Gallery.Add leave those settings alone.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>What the shell shows only once the links of the game are set, or when something has gone wrong.</summary>
static class ShellGallery
{
    const string Link = "https://example.org/quorvane";

    /// <summary>
    /// OutsideSettings is given these by name; nameof makes a renamed member fail to compile rather
    /// than go unset.
    /// </summary>
    static readonly string[] links =
    [
        nameof(GameHyperlinks.LinkFacebookPageApp), nameof(GameHyperlinks.LinkFacebookGroupApp), nameof(GameHyperlinks.LinkFacebookPageAddress),
        nameof(GameHyperlinks.LinkFacebookGroupAddress), nameof(GameHyperlinks.LinkRateUs), nameof(GameHyperlinks.LinkMoreGames),
        nameof(GameHyperlinks.LinkTideWarden),
    ];

    [Registers]
    static void Register()
    {
        Add("settings, all links", () => Gallery.Show(nameof(Board_Setting)));
        Gallery.Add("settings, one panel", () =>
        {
            SceneParts.Add();
            Board.Make<Board_Settings>();
        });
        Add("home, all links", () =>
        {
            Pilot.Presets.Apply("veteran");
            // Comes after the preset, so that the count is zero whatever the preset holds, and
            // before the load, since home shows its tutorial only below three.
            GameDatas.countShowTutorial = 0;
            Scenes.Load((int)LoadingManager.Scene.Home);
        });
        Add("banners", () => GalleryPage.Make().Part<AdsView>(0, 0).Scale = new Vector2(2.4f));
        Gallery.Add("second start", StartNotice.TellRunning);
        Gallery.Add("damaged save", () => StartNotice.TellDamage(new StoreDamage("Quorvane/profile.sav.damaged-20250101-120000-000", true), App.Quit));
        AddPopup<Popup_About>("popup, about");
        AddPopup<Popup_Community>("popup, community");
        AddPopup<Popup_Rate>("popup, rate");
        AddPopup<Popup_ConfirmRate>("popup, confirm rate");
        AddPopup<Popup_Support>("popup, support");
        AddPopup<Popup_Notices>("popup, unsaved progress", notice =>
            notice.SetPopup(LanguageManager.GetText("txt_unsaved"), LanguageManager.GetText("txt_unsaved_desc"), null));
        AddPopup<Popup_Notice>("popup, notice", notice => notice.Show("One sentence that says why not"));
    }

    static void Add(string name, Action build) => Gallery.Add(name, () =>
    {
        // Must precede build: home, for one, adds its community button during Layout and only if
        // the group link is not empty.
        foreach (var link in links)
            OutsideSettings.Set(link, Link);
        OutsideSettings.Set(nameof(Mail.SupportRecipients), "support@example.org");
        build();
    });

    static void AddPopup<T>(string name, Action<T>? fill = null) where T : Popup, new() => Add(name, () =>
    {
        var popup = Popup.Make<T>(GalleryPage.Make());
        // The popup is active before fill runs, so fill has the last word on what it shows.
        popup.SetActive(true);
        fill?.Invoke(popup);
    });
}
