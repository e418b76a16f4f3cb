using System.Globalization;
using System.Linq;
using System.Security.Cryptography;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The maintainer's screen: makes gift codes, tries one, and publishes the configuration. It works only with the administrator's key.</summary>
public sealed partial class GiftCodeGUI : Widget
{
    const string Alphabet = "123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    const int CodeLength = 8;

    readonly GiftCodeStruct giftCodeStruct = new();
    readonly ConfigStruct config = new();

    public override void OnStart()
    {
        ServiceManager.SignInAsAdministrator(loading.For<bool>(_ =>
        {
            work.SetActive(ServiceManager.IsAdministrator);
            locked.SetActive(!ServiceManager.IsAdministrator);
            status.Text = ServiceManager.IsAdministrator ? "Signed in as the administrator."
                : ServiceManager.Failure == Refusal.Unavailable ? "The server can't be reached." : "Not signed in as the administrator.";
        }));
    }

    // Who knows the game's random numbers must not know the codes.
    void OnPressedButtonGenerate() => inputCode.Text = giftCodeStruct.idCode = RandomNumberGenerator.GetString(Alphabet, CodeLength);

    void OnPressedButtonUpload()
    {
        if (!GiftCode.IsCode(giftCodeStruct.idCode))
            status.Text = "A code consists of letters and digits.";
        else if (!GiftCode.Grants(giftCodeStruct.action).Any())
            status.Text = "This action grants nothing.";
        else
            GiftCode.Push(giftCodeStruct, loading.For<bool>(isDone => Log.Message(status.Text = $"Upload gift code: {isDone}")));
    }

    /// <summary>Takes a place of the code, as a player would, and grants nothing.</summary>
    void OnPressedButtonGet() => GiftCode.Get(idCode.Text, loading.For<GiftCodeStruct?>(record =>
    {
        if (record == null)
            status.Text = "Unavailable";
        else if (record.listReceived.ContainsKey(ServiceManager.user.id))
            status.Text = "You are received!";
        else if (record.listReceived.Count >= record.max)
            status.Text = "The giftcode is outdated";
        else
        {
            status.Text = "Processing...";
            GiftCode.InsertId(record.idCode, ServiceManager.user.id,
                loading.For<Refusal?>(refusal => status.Text = refusal == null ? ForeignText.Safe(record.action, Lengths.Action) : "Have something errors!"));
        }
    }));

    void OnPressedButtonPublish() =>
        GameConfig.SetGameConfig(config, loading.For<bool>(isDone => status.Text = isDone ? "SetGameConfig Success!" : "SetGameConfig Failed!"));

    /// <summary>A text that is no whole number leaves the value as it was.</summary>
    static int Number(string text, int before) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : before;
}
