using System.Runtime.InteropServices;
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The mail to the support. The player's own mail program shows it, and the player sends it.</summary>
public static class Mail
{
    /// <summary>Addresses with ";" between them. A button for the mail is hidden while there is none.</summary>
    public static string SupportRecipients => OutsideSettings.Get(nameof(SupportRecipients));

    static string SupportTitle => OutsideSettings.Get(nameof(SupportTitle));
    static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public static void SendMail()
    {
        if (SupportRecipients == "")
            return;
        var gigabytes = Math.Round(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (double)(1 << 30));
        var body = $"DeviceName: {Environment.MachineName} - DeviceModel: {RuntimeInformation.OSDescription} - Platform: {Platform}"
            + $" - System Language: {Languages.NameOf(App.Language)} - SystemMemorySize: {gigabytes}Gb - Version: {App.Version}"
            + $" - Screen size: {Screen.Width}x{Screen.Height} - ID: {ServiceManager.user.id}";
        var subject = $"[{Platform}] {SupportTitle}";
        App.OpenLink($"mailto:{SupportRecipients.Replace(" ", "")}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
    }
}
