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
    // Part of the file's format. It hides nothing, so nothing private goes into the file.
    const string FormatPhrase = "wq.lin";

    static Dictionary<string, object?> dictionary = [];
    static bool isRead;

    static string path => Path.Combine(App.DataFolder, "Prefs");

    public static int GetInt(string key, int valueDefault = 0) => Store.GetInt(key, valueDefault);
    public static void SetInt(string key, int value) => Store.Set(key, value);
    public static float GetFloat(string key, float valueDefault = 0) => Store.GetFloat(key, valueDefault);
    public static void SetFloat(string key, float value) => Store.Set(key, value);
    public static string GetString(string key, string valueDefault = "") => Store.GetString(key, valueDefault);
    public static void SetString(string key, string value) => Store.Set(key, value);

    public static object? GetValue(string key) => dictionary.GetValueOrDefault(key);
    public static void SetValue(string key, object? value) => dictionary[key] = value;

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
            var text = CryptoScript.Decrypt(File.ReadAllText(path, Encoding.ASCII), FormatPhrase);
            dictionary = JsonParse.FromJson<Dictionary<string, object?>>(text) ?? [];
        }
        catch (Exception e) when (e is FormatException or JsonException or CryptographicException or IOException)
        {
            var aside = $"{path}.damaged-{App.Now:yyyyMMdd-HHmmss}";
            Log.Warning($"The settings file can't be read ({e.Message}) and is kept as {Path.GetFileName(aside)}");
            File.Move(path, aside, true);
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
            File.WriteAllText(fresh, CryptoScript.Encrypt(JsonParse.ToJson(dictionary), FormatPhrase), Encoding.ASCII);
            File.Move(fresh, path, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings file can't be written: {e.Message}");
        }
    }

    public override void OnCreate() => LoadFromDisk();
    public override void OnFocus(bool gained) => SaveToDisk();
    public override void OnQuit() => SaveToDisk();

    [ProcessReset]
    static void ResetStatics()
    {
        dictionary = [];
        isRead = false;
    }
}
