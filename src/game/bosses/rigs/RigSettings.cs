using System.Text.Json;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Bosses;

/// <summary>
/// The "values" of a rig as they hold in this run. Runs make enemies tougher far faster than ships grow, so a boss that comes again
/// may have other values there: "late" for the second half of the campaign, "fight" for the boss fights.
/// </summary>
sealed class RigSettings
{
    const int FirstLateStage = 52;

    readonly Dictionary<string, JsonElement> all = [];

    public RigSettings(JsonElement rig)
    {
        Take(rig, "values");
        if (GameMode.playMode == PlayMode.FightBoss)
            Take(rig, "fight");
        else if (GameMode.IsCampaign && GP_Setup.stageIndex >= FirstLateStage)
            Take(rig, "late");
    }

    public IReadOnlyDictionary<string, JsonElement> All => all;

    /// <summary>0 when it isn't given.</summary>
    public float Number(string name) => all.TryGetValue(name, out var value) ? value.GetSingle() : 0;

    /// <summary>A list, or one thing as a list of one.</summary>
    public JsonElement[] List(string name) =>
        !all.TryGetValue(name, out var value) ? [] : value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : [value];

    void Take(JsonElement rig, string section)
    {
        if (rig.TryGetProperty(section, out var values))
            foreach (var entry in values.EnumerateObject())
                all[entry.Name] = entry.Value;
    }
}
