using System.Globalization;
using System.Linq;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>Gift codes in the online database, and what their actions mean.</summary>
public static class GiftCode
{
    public const string path = "GiftCode/";

    /// <summary>Begins the saved keys of redemptions whose answer has not come.</summary>
    internal const string NoteStem = "GiftCodePending ";

    /// <summary>Only letters and digits, so that what is typed can't reach another path.</summary>
    public static bool IsCode(string text) => text.Length is > 0 and <= Lengths.Key && text.All(char.IsAsciiLetterOrDigit);

    /// <summary>Answers null when there is no such code, or the read fails.</summary>
    public static void Get(string? codeId, Action<GiftCodeStruct?>? complete)
    {
        var code = codeId?.Trim() ?? "";
        if (!IsCode(code))
            complete?.Invoke(null);
        else
            FirebaseDatabaseManager.Instance.DownloadDatabse(path + code,
                snapshot => complete?.Invoke(snapshot?.Read<GiftCodeStruct>() is { } record && record.idCode == code ? record : null));
    }

    /// <summary>Replaces a code with all its receivers, which only the administrator may.</summary>
    public static void Push(GiftCodeStruct record, Action<bool>? complete)
    {
        if (!IsCode(record.idCode))
            complete?.Invoke(false);
        else
            FirebaseDatabaseManager.Instance.UploadDatabase(path + record.idCode, JsonParse.ToJson(record), complete);
    }

    /// <summary>Takes a place of the code, in one step. Answers why it was refused, or null.</summary>
    public static void InsertId(string codeId, string id, Action<Refusal?>? complete) => FirebaseDatabaseManager.Instance.Write(
        $"{path}{codeId}/listReceived/{id}/", JsonParse.ToJson(id), answer => complete?.Invoke(answer.Ok ? null : answer.Error ?? Refusal.Unavailable));

    /// <summary>What an action grants, in its order. A part without a known name or an amount above 0 is skipped.</summary>
    public static IEnumerable<(GiftCodeAction Kind, int Amount)> Grants(string action)
    {
        foreach (var part in action.Split(';'))
            if (Enum.GetNames<GiftCodeAction>().FirstOrDefault(part.Contains) is { } name && part.Split(':') is [_, var text, ..]
                && int.TryParse(text, CultureInfo.InvariantCulture, out var amount) && amount > 0)
                yield return (Enum.Parse<GiftCodeAction>(name), amount);
    }
}
