/*
 * Turns a JSON element into a boxed value of a wanted type, which a rig can then write to a field
 * or property. Read picks the branch by the type, and ReadList calls Read again for the items, so
 * arrays of arrays work too. A misfit comes back as null, either from a branch or through the
 * exceptions caught in Read.
 */
using System.Linq;
using System.Text.Json;
using Quorvane.Combat;

namespace Quorvane.Bosses;

/// <summary>Turns what stands in a rig into the value of a field.</summary>
static class RigValue
{
    /// <summary>Null when the text doesn't fit the type.</summary>
    public static object? Read(Type type, JsonElement from)
    {
        try
        {
            if (type == typeof(float))
                return from.GetSingle();
            if (type == typeof(int))
                return from.GetInt32();
            if (type == typeof(bool))
                return from.GetBoolean();
            if (type == typeof(string))
                return from.GetString();
            if (type == typeof(Color))
                return Color.Hex(from.GetString()!);
            if (type == typeof(Vector2))
                return new Vector2(from[0].GetSingle(), from[1].GetSingle());
            if (type == typeof(Vector3))
                return new Vector3(from[0].GetSingle(), from[1].GetSingle(), from[2].GetSingle());
            // ToString gives the text of a JSON string as well as of a JSON number, so an enum can
            // be written by its name or by its number.
            if (type.IsEnum)
                return Enum.TryParse(type, from.ToString(), out var named) ? named : null;
            // Shots, time between them, reload, pause after a round, magazines: the order of the presets.
            if (type == typeof(GunData))
                return new GunData(from[1].GetSingle(), from[2].GetSingle(), from[3].GetSingle(), from[4].GetInt32(), from[0].GetInt32());
            return type.IsArray ? ReadList(type.GetElementType()!, from) : null;
        }
        catch (Exception e) when (e is InvalidOperationException or FormatException or IndexOutOfRangeException or OverflowException)
        {
            return null;
        }
    }

    static Array? ReadList(Type element, JsonElement from)
    {
        var list = Array.CreateInstance(element, from.GetArrayLength());
        for (var i = 0; i < list.Length; i++)
        {
            // One bad item drops the whole list: [1, "x"] read as float[] gives null, not an array
            // of one.
            if (Read(element, from[i]) is not { } value)
                return null;
            list.SetValue(value, i);
        }
        return list;
    }
}
