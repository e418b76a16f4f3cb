using System.Text.Json;

namespace Quorvane.Service;

/// <summary>All that is read of a whole room that somebody writes who is not in it.</summary>
sealed record SeatRequest(int Size, string Name)
{
    /// <exception cref="ShapeException">It names no size that rooms have, or too long a name.</exception>
    public static SeatRequest Read(string? json, Account caller)
    {
        var room = Shapes.Check<JsonElement>(json);
        var size = Shapes.Check<int>(At(room, nameof(Room.max)));
        var name = At(room, nameof(Room.players), caller.id, nameof(Member.playerName)) is { } text ? Shapes.Check<string>(text) : caller.name;
        Shapes.Require(Room.Sizes.Contains(size) && Shapes.Fits(name, Lengths.Name));
        return new SeatRequest(size, name);
    }

    static string? At(JsonElement node, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (node.ValueKind != JsonValueKind.Object || !node.TryGetProperty(key, out node))
                return null;
        return node.ValueKind == JsonValueKind.Null ? null : node.GetRawText();
    }
}
