using System.Runtime.InteropServices;
using System.Text.Json;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>One handler on a node of a room. The service sends whole rooms; this works out what of them is news to the handler.</summary>
sealed class RoomListener(TreePath path, Action<DbSnapshot> handler, bool children)
{
    JsonElement known;

    public bool HasHeard { get; private set; }
    public bool IsRemoved { get; set; }

    public bool Is(TreePath other, Action<DbSnapshot> otherHandler, bool ofChildren) =>
        other.Text == path.Text && otherHandler == handler && ofChildren == children;

    /// <summary>Undefined for no state, and for one that a sound service can't have sent.</summary>
    public static JsonElement Parse(Json state)
    {
        try
        {
            return state.Text == null ? default : JsonElement.Parse(state.Text, new JsonDocumentOptions { AllowDuplicateProperties = false });
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or ArgumentException)
        {
            return default;
        }
    }

    public void Hear(JsonElement room)
    {
        var node = room;
        foreach (var key in path.InRoom)
            node = Child(node, key);
        var (before, isFirst) = (known, !HasHeard);
        (known, HasHeard) = (node, true);
        if (!isFirst && AreSame(before, node))
            return;
        if (!children)
            Tell(node);
        else if (node.ValueKind == JsonValueKind.Object)
            foreach (var child in node.EnumerateObject())
                if (Child(before, child.Name) is var was && HasValue(was) && !AreSame(was, child.Value))
                    Tell(child.Value);
    }

    static JsonElement Child(JsonElement node, string key) =>
        node.ValueKind == JsonValueKind.Object && node.TryGetProperty(key, out var child) ? child : default;

    static bool HasValue(JsonElement node) => node.ValueKind is not (JsonValueKind.Undefined or JsonValueKind.Null);

    // States arrive in the middle of a battle, so they are compared as they were written, without a copy.
    static bool AreSame(JsonElement one, JsonElement other) => Bytes(one).SequenceEqual(Bytes(other));

    static ReadOnlySpan<byte> Bytes(JsonElement node) => HasValue(node) ? JsonMarshal.GetRawUtf8Value(node) : [];

    void Tell(JsonElement node)
    {
        if (!IsRemoved)
            handler(new DbSnapshot(HasValue(node) ? node.GetRawText() : null));
    }
}
