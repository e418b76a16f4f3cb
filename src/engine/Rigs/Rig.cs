using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>The nodes that a rig file has made below an object, and the file itself for what the game reads from it.</summary>
public sealed class Rig(SceneObject root, JsonElement data)
{
    readonly Dictionary<string, SceneObject> nodes = new() { [""] = root };

    public JsonElement Data { get; } = data;

    public SceneObject Node(string name)
    {
        if (nodes.TryGetValue(name, out var node))
            return node;
        Log.Error($"{nodes[""]} has no node {name}");
        return nodes[""];
    }

    public SceneObject? Find(string name) => nodes.GetValueOrDefault(name);

    internal void Add(SceneObject node) => nodes[node.Name] = node;
}
