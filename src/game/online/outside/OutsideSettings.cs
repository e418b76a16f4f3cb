using System.Text.Json;
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>What whoever ships the game fills in: links, the support address, the file for analytics. What is missing is empty.</summary>
public static class OutsideSettings
{
    const string FileName = "settings/outside.json";

    static Dictionary<string, string?>? values;

    public static string Get(string name) => (values ??= Read()).GetValueOrDefault(name)?.Trim() ?? "";

    /// <summary>Replaces a value until the program ends, for showing a screen as it is with that setting.</summary>
    public static void Set(string name, string value) => (values ??= Read())[name] = value;

    static Dictionary<string, string?> Read()
    {
        try
        {
            return JsonParse.FromJson<Dictionary<string, string?>>(Assets.Text(FileName) ?? "{}") ?? [];
        }
        catch (JsonException e)
        {
            Log.Warning($"{FileName} can't be read and counts as empty: {e.Message}");
            return [];
        }
    }

    [ProcessReset]
    static void ResetStatics() => values = null;
}
