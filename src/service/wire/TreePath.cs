using System.Buffers;

namespace Quorvane.Service;

/// <summary>A checked place in the tree of records: keys joined by "/".</summary>
public sealed class TreePath
{
    public const string Rooms = "Rank/PVP/Rooms", GiftCodes = "GiftCode";

    const int MostKeys = 16, RoomKeys = 4;

    static readonly SearchValues<char> allowed = SearchValues.Create("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_");

    TreePath(string text, string[] keys) => (Text, Keys) = (text, keys);

    /// <summary>Without a trailing "/".</summary>
    public string Text { get; }
    public string[] Keys { get; }

    /// <summary>The path of the room that this is, or lies in; null outside rooms.</summary>
    public string? Room => Keys.Length >= RoomKeys && IsAtOrBelow(Rooms) ? string.Join('/', Keys, 0, RoomKeys) : null;

    /// <summary>The keys that lead from <see cref="Room"/> down to here.</summary>
    public ReadOnlySpan<string> InRoom => Keys.AsSpan(RoomKeys);

    /// <summary>Null for what is no path.</summary>
    public static TreePath? Parse(string? text)
    {
        if (text == null)
            return null;
        if (text.EndsWith('/'))
            text = text[..^1];
        var keys = text.Split('/', MostKeys + 1);
        return keys.Length <= MostKeys && keys.All(IsKey) ? new TreePath(text, keys) : null;
    }

    public static bool IsKey(string key) => key.Length is > 0 and <= Lengths.Key && !key.AsSpan().ContainsAnyExcept(allowed);

    public bool IsAtOrBelow(string other) => Text.StartsWith(other, StringComparison.Ordinal) && (Text.Length == other.Length || Text[other.Length] == '/');

    public override string ToString() => Text;
}
