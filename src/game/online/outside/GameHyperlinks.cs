/*
 * Looks each link up in OutsideSettings under the property's own name, so renaming a property also
 * changes the key that the settings must hold. Nothing is kept here: a value replaced through
 * OutsideSettings.Set shows at the next read, and a missing one reads as empty.
 */
namespace Quorvane.Online;

/// <summary>The links that screens hand to <see cref="App.OpenLink"/>. A button is hidden while its link is empty.</summary>
public static class GameHyperlinks
{
    public static string LinkFanpageBrenquist => OutsideSettings.Get(nameof(LinkFanpageBrenquist));
    public static string LinkFacebookPageApp => OutsideSettings.Get(nameof(LinkFacebookPageApp));
    public static string LinkFacebookGroupApp => OutsideSettings.Get(nameof(LinkFacebookGroupApp));
    public static string LinkFacebookPageAddress => OutsideSettings.Get(nameof(LinkFacebookPageAddress));
    public static string LinkFacebookGroupAddress => OutsideSettings.Get(nameof(LinkFacebookGroupAddress));
    public static string LinkRateUs => OutsideSettings.Get(nameof(LinkRateUs));
    public static string LinkMoreGames => OutsideSettings.Get(nameof(LinkMoreGames));
    public static string LinkTideWarden => OutsideSettings.Get(nameof(LinkTideWarden));
}
