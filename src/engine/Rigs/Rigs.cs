using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>Builds the nodes and animators of a rig file.</summary>
public static class Rigs
{
    public static Rig Build(string name, SceneObject root) => new(root);
}

/// <summary>The nodes a rig file has made below an object, and the part of the file that is the game's.</summary>
public sealed class Rig(SceneObject root)
{
    public SceneObject Root { get; } = root;
    public JsonElement Data { get; }
    public SceneObject Node(string name) => Root;
}
