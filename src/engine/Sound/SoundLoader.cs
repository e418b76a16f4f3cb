/*
 * Registers a Sound under "Audio/" plus its key for each entry of the folder's sounds.json.
 * Without that index it returns and registers nothing.
 */
using System.IO;
using System.Text.Json;

namespace Quorvane.Engine;

static class SoundLoader
{
    public static void Load(string folder)
    {
        var index = Path.Combine(folder, "sounds.json");
        if (!File.Exists(index))
            return;
        using var json = JsonDocument.Parse(File.ReadAllBytes(index));
        foreach (var entry in json.RootElement.EnumerateObject())
        {
            // All five properties must be there, or GetProperty throws and the remaining entries
            // are not loaded. The family check is case-sensitive: "boomBig" is an explosion,
            // "Boom" is not.
            Assets.Put("Audio/" + entry.Name, new Sound
            {
                Name = entry.Name,
                File = Path.Combine(folder, entry.Value.GetProperty("file").GetString()!),
                Length = entry.Value.GetProperty("length").GetSingle(),
                Limit = entry.Value.GetProperty("limit").GetInt32(),
                IsLoop = entry.Value.GetProperty("loop").GetBoolean(),
                IsExplosion = entry.Value.GetProperty("family").GetString()!.StartsWith("boom", StringComparison.Ordinal),
            });
        }
    }
}
