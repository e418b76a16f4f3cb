/*
 * Reads a rig's JSON into nodes, machines and clips, and keeps each result by name. Get is the
 * only way in: it answers from the cache or parses the text and runs the constructor, which fills
 * the lists through the Read methods. Rigs.Build then makes objects from the result, so what is
 * stored here is shared between all rigs of that name and must not be changed for one of them.
 */
using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>A rig as its file describes it; read once and shared by all that are built from it.</summary>
sealed class RigFile
{
    /// <summary>
    /// Holds only rigs that were read completely; a failed one is tried and logged again at the
    /// next Get.
    /// </summary>
    static readonly Dictionary<string, RigFile> all = [];

    public readonly string Name;
    public readonly JsonElement Data;
    /// <summary>
    /// In file order, which matters: Rigs.Build looks for a parent among the nodes it has already
    /// made.
    /// </summary>
    public readonly List<RigNode> Nodes = [];
    public readonly Dictionary<string, RigMachine> Machines = [];
    /// <summary>
    /// By owner node, then by clip name; the owner "" is the object the rig is built on.
    /// </summary>
    public readonly Dictionary<string, Dictionary<string, Clip>> Clips = [];

    RigFile(string name, JsonElement data)
    {
        Name = name;
        Data = data;
        foreach (var node in Section("nodes", JsonValueKind.Array))
            Nodes.Add(ReadNode(node));
        foreach (var machine in Fields("machines"))
            Machines[machine.Name] = ReadMachine(machine.Value);
        foreach (var owner in Fields("clips"))
        {
            var clips = Clips[owner.Name] = [];
            foreach (var clip in owner.Value.EnumerateObject())
                clips[clip.Name] = Clip.Read(clip.Name, clip.Value);
            // Rigs.Build adds animators by going through Machines, so an owner with clips alone
            // needs an empty machine. Machines are read first, and TryAdd leaves a declared one in
            // place.
            Machines.TryAdd(owner.Name, new RigMachine());
        }
    }

    public static RigFile? Get(string name)
    {
        if (all.TryGetValue(name, out var file))
            return file;
        if (Assets.Text($"rigs/{name}.json") is not { } text)
        {
            Log.Error($"There is no rig {name}");
            return null;
        }
        try
        {
            var options = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
            // The document is not disposed, because Data and the rigs built from it go on reading
            // its elements. The cache entry is set only after the constructor has returned.
            return all[name] = new RigFile(name, JsonDocument.Parse(text, options).RootElement);
        }
        catch (Exception e) when (e is JsonException or FormatException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Error($"The rig {name} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// A missing section, or one of another kind, gives a default enumerator, which yields nothing.
    /// </summary>
    JsonElement.ArrayEnumerator Section(string name, JsonValueKind kind) =>
        Data.TryGetProperty(name, out var section) && section.ValueKind == kind ? section.EnumerateArray() : default;

    /// <summary>
    /// Only a missing section counts as empty here; one that is no object throws, and Get reports
    /// it.
    /// </summary>
    JsonElement.ObjectEnumerator Fields(string name) =>
        Data.TryGetProperty(name, out var section) ? section.EnumerateObject() : default;

    /// <summary>
    /// Only "n" is required, and its absence throws. Everything else has a default.
    /// </summary>
    static RigNode ReadNode(JsonElement node)
    {
        var place = Vector3.Zero;
        if (node.TryGetProperty("xy", out var xy))
            place = new Vector3(xy[0].GetSingle(), xy[1].GetSingle(), 0);
        place.Z = Number(node, "z", 0);
        // Multiplies both axes: "s" 2 with "sx" 0.5 and no "sy" gives a scale of (1, 2).
        var size = Number(node, "s", 1);
        return new RigNode(
            node.GetProperty("n").GetString()!,
            Text(node, "p"),
            place,
            Number(node, "a", 0),
            new Vector2(Number(node, "sx", 1), Number(node, "sy", 1)) * size,
            !node.TryGetProperty("on", out var on) || on.GetBoolean(),
            Text(node, "art"),
            (int)Number(node, "order", 0),
            Number(node, "glow", 0),
            Text(node, "color") is { } color ? Color.Hex(color) : Color.White);
    }

    static RigMachine ReadMachine(JsonElement from)
    {
        var machine = new RigMachine { Start = Text(from, "start") };
        if (from.TryGetProperty("next", out var next))
            foreach (var pair in next.EnumerateObject())
                machine.Next[pair.Name] = pair.Value.GetString()!;
        if (from.TryGetProperty("triggers", out var triggers))
            foreach (var pair in triggers.EnumerateObject())
                machine.Triggers[pair.Name] = pair.Value.GetString()!;
        // Each value is a pair of names, the one for On first and the one for Off second.
        if (from.TryGetProperty("bools", out var bools))
            foreach (var pair in bools.EnumerateObject())
                machine.Bools[pair.Name] = (pair.Value[0].GetString()!, pair.Value[1].GetString()!);
        if (from.TryGetProperty("heard", out var heard))
            foreach (var name in heard.EnumerateArray())
                machine.Heard.Add(name.GetString()!);
        return machine;
    }

    /// <summary>
    /// The fallback is for a missing property only; a JSON null throws here, while Text returns
    /// null for it.
    /// </summary>
    static float Number(JsonElement node, string name, float otherwise) => node.TryGetProperty(name, out var value) ? value.GetSingle() : otherwise;
    static string? Text(JsonElement node, string name) => node.TryGetProperty(name, out var value) ? value.GetString() : null;

    [ProcessReset]
    static void ResetStatics() => all.Clear();
}
