/*
 * Turns one clip entry of a rig file into a length, a loop flag, timed events and one curve per
 * moved value. Read takes the plain fields and events first, then walks "keys" by node and channel
 * and hands each key list to ReadCurve. A value of the wrong JSON kind throws
 * InvalidOperationException, which RigFile.Get turns into a failure of the whole rig.
 */
using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>A piece of animation: its length, its moving values, and what it tells the game at which time.</summary>
sealed class Clip
{
    public required string Name;
    public float Length;
    public bool Loop;

    /// <summary>The event that comes last of all.</summary>
    public string? End;
    public readonly List<(float Time, string Name)> Events = [];
    public readonly List<Curve> Curves = [];

    public static Clip Read(string name, JsonElement from)
    {
        var clip = new Clip
        {
            Name = name,
            Length = from.TryGetProperty("len", out var length) ? length.GetSingle() : 0,
            Loop = from.TryGetProperty("loop", out var loop) && loop.GetBoolean(),
            End = from.TryGetProperty("end", out var end) ? end.GetString() : null,
        };
        if (from.TryGetProperty("ev", out var events))
            foreach (var one in events.EnumerateArray())
                clip.Events.Add((one[0].GetSingle(), one[1].GetString()!));
        // The file may list events in any order. List.Sort is not stable, so events with equal
        // times have no guaranteed order.
        clip.Events.Sort((a, b) => a.Time.CompareTo(b.Time));
        if (!from.TryGetProperty("keys", out var nodes))
            return clip;
        foreach (var node in nodes.EnumerateObject())
            foreach (var channel in node.Value.EnumerateObject())
            {
                // A curve holds one channel, so uniform scale is read twice: the key [0.5, 2] puts
                // 2 at time 0.5 into both "sx" and "sy".
                if (channel.Name == "s")
                {
                    clip.Curves.Add(ReadCurve(node.Name, "sx", channel.Value));
                    clip.Curves.Add(ReadCurve(node.Name, "sy", channel.Value));
                }
                else
                    clip.Curves.Add(ReadCurve(node.Name, channel.Name, channel.Value));
            }
        return clip;
    }

    /// <summary>
    /// Keys are [time, value] and keep their file order; Curve.KeyAt stops at the first later time,
    /// so times must rise.
    /// </summary>
    static Curve ReadCurve(string node, string channel, JsonElement keys)
    {
        var count = keys.GetArrayLength();
        var curve = new Curve
        {
            Node = node,
            Channel = channel,
            Times = new float[count],
            Values = new float[count],
            Soft = new bool[count],
            Arts = channel == "art" ? new string?[count] : null,
            Jumps = channel is "art" or "on",
        };
        for (var i = 0; i < count; i++)
        {
            var key = keys[i];
            curve.Times[i] = key[0].GetSingle();
            if (curve.Arts != null)
                curve.Arts[i] = key[1].GetString();
            else
                curve.Values[i] = key[1].ValueKind switch
                {
                    JsonValueKind.True => 1,
                    JsonValueKind.False => 0,
                    _ => key[1].GetSingle(),
                };
            // Any third element counts, even 0 or false. Curve.At checks the key it is heading
            // for, so this eases the stretch leading into this key.
            curve.Soft[i] = key.GetArrayLength() > 2;
        }
        return curve;
    }
}
