using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Quorvane.Core;

/// <summary>
/// The saved values of the player, and beside them a small enciphered file of free entries
/// that is read when a scene begins and written when the focus changes and at the end.
/// </summary>
public sealed class PlayerPreferences : Component
{
    /// <summary>Holds the pass phrase. It comes with the game and so hides nothing: nothing private goes into the file.</summary>
    const string PhraseFile = "settings/prefs-phrase.txt";

    static string? phrase;
    static Dictionary<string, object?> dictionary = [];
    static bool isRead, hasWarned;

    static string path => Path.Combine(App.DataFolder, "Prefs");
    static string Phrase => phrase ??= Assets.Text(PhraseFile)?.Trim() ?? throw new FileNotFoundException($"{PhraseFile} is missing");

    public static int GetInt(string key, int valueDefault = 0) => Store.GetInt(key, valueDefault);
    public static void SetInt(string key, int value) => Store.Set(key, value);
    public static float GetFloat(string key, float valueDefault = 0) => Store.GetFloat(key, valueDefault);
    public static void SetFloat(string key, float value) => Store.Set(key, value);
    public static string GetString(string key, string valueDefault = "") => Store.GetString(key, valueDefault);
    public static void SetString(string key, string value) => Store.Set(key, value);

    public static object? GetValue(string key) => dictionary.GetValueOrDefault(key);
    public static void SetValue(string key, object? value) => dictionary[key] = value;

    /// <summary>The default stands in only for a missing key; an entry without a value gives none.</summary>
    /// <exception cref="JsonException">The entry is of another type.</exception>
    public static T? GetValue<T>(string key, T? defaultValue = default) => !dictionary.TryGetValue(key, out var value) ? defaultValue : value switch
    {
        null => default,
        T typed => typed,
        _ => JsonParse.FromJson<T>(JsonParse.ToJson(value)), // what came from the file is still JSON
    };

    public static void SaveObj(string key, object? obj) => Store.Set(key, JsonParse.ToJson(obj));
    public static T? LoadObj<T>(string key) => Store.GetString(key) is { Length: > 0 } text ? JsonParse.FromJson<T>(text) : default;

    public static string GetRawData() => JsonParse.ToJson(dictionary);
    public static string Encrypt(string source) => CryptoScript.Encrypt(source, Phrase);
    public static string Decrypt(string source) => CryptoScript.Decrypt(source, Phrase);

    public static void DeleteAll()
    {
        Store.Clear();
        dictionary = [];
        SaveToDisk();
    }

    public static void LoadFromDisk()
    {
        isRead = true;
        if (App.DataFolder == "" || !File.Exists(path))
        {
            dictionary = [];
            return;
        }
        try
        {
            Read();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            isRead = false;
            WarnOnce($"The settings file can't be read: {e.Message}");
        }
    }

    public static void SaveToDisk()
    {
        // What was never read is never written over.
        if (App.DataFolder == "" || !isRead)
            return;
        try
        {
            var fresh = path + ".new";
            File.WriteAllText(fresh, Encrypt(GetRawData()), Encoding.ASCII);
            File.Move(fresh, path, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            WarnOnce($"The settings file can't be written: {e.Message}");
        }
    }

    public override void OnCreate() => LoadFromDisk();
    public override void OnFocus(bool gained) => SaveToDisk();
    public override void OnQuit() => SaveToDisk();

    // Every scene tries again, and so does every change of the focus.
    static void WarnOnce(string text)
    {
        if (!hasWarned)
            Log.Warning(text);
        hasWarned = true;
    }

    static void Read()
    {
        try
        {
            dictionary = JsonParse.FromJson<Dictionary<string, object?>>(Decrypt(File.ReadAllText(path, Encoding.ASCII))) ?? [];
        }
        catch (Exception e) when (e is FormatException or JsonException or CryptographicException)
        {
            var aside = $"{path}.damaged-{App.Now:yyyyMMdd-HHmmss}";
            File.Move(path, aside, true);
            Log.Warning($"The settings file can't be read ({e.Message}) and is kept as {Path.GetFileName(aside)}");
        }
    }

    [ProcessReset]
    static void ResetStatics()
    {
        dictionary = [];
        phrase = null;
        isRead = hasWarned = false;
    }
}
