using System.Linq;
using System.Text.Json;
using System.Text.Json.Nodes;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>One handler on a node of a room. The service sends whole rooms; this works out what of them is news to the handler.</summary>
sealed class RoomListener(TreePath path, Action<DbSnapshot> handler, bool children)
{
    JsonNode? known;

    public bool HasHeard { get; private set; }
    public bool IsRemoved { get; set; }

    public bool Is(TreePath other, Action<DbSnapshot> otherHandler, bool ofChildren) =>
        other.Text == path.Text && otherHandler == handler && ofChildren == children;

    /// <summary>Null for a state that a sound service can't have sent.</summary>
    public static JsonNode? Parse(Json state)
    {
        try
        {
            var room = state.Text == null ? null : JsonNode.Parse(state.Text, null, new JsonDocumentOptions { AllowDuplicateProperties = false });
            // Broken texts show only when they are written out.
            room?.ToJsonString();
            return room;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    public void Hear(JsonNode? room)
    {
        var node = room;
        foreach (var key in path.InRoom)
            node = (node as JsonObject)?[key];
        var (before, isFirst) = (known, !HasHeard);
        (known, HasHeard) = (node, true);

        if (!children && (isFirst || !JsonNode.DeepEquals(before, node)))
            Tell(node);
        if (children && before is JsonObject old && node is JsonObject now)
            foreach (var child in now.Where(child => old.TryGetPropertyValue(child.Key, out var was) && !JsonNode.DeepEquals(was, child.Value)))
                Tell(child.Value);
    }

    void Tell(JsonNode? node)
    {
        if (!IsRemoved)
            handler(new DbSnapshot(node?.ToJsonString()));
    }
}
