/*
 * Adds named pages to the gallery, one for the maintainer's gift code screen and the others for
 * popups. Nothing is built at registration: each callback makes its objects when it runs.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The maintainer's screen, and the popups that need a service in a certain state.</summary>
static class AccountGallery
{
    [Registers]
    static void Register()
    {
        Gallery.Add("gift code tool", () =>
        {
            SceneParts.Add();
            Widget.Make<GiftCodeGUI>(null, root => root.Add<SortGroup>());
        });
        AddPopup<Board_Profile>("popup, profile", popup => popup.SetActive(true));
        AddPopup<Popup_AccountKey>("popup, account key", popup => popup.SetActive(true));
        AddPopup<BoardGiftCode>("popup, gift code", popup => popup.SetActive(true));
        AddPopup<Shell.Popup_Update>("popup, update", popup =>
        {
            OutsideSettings.Set(nameof(GameHyperlinks.LinkRateUs), "https://example.org/quorvane");
            popup.Show(isRequired: false);
        });
    }

    /// <summary>
    /// Makes the popup on a new gallery page and leaves the opening to show, since Popup_Update
    /// needs an argument.
    /// </summary>
    static void AddPopup<T>(string name, Action<T> show) where T : Popup, new() => Gallery.Add(name, () => show(Popup.Make<T>(GalleryPage.Make())));
}
