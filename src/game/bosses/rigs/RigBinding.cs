/*
 * Turns the names and settings in a rig's JSON into field values, with RigMember finding the field
 * that an entry means. BossBuilder calls AddPaths first, because Bind looks names up in the paths
 * it collects, then Bind for references and Set for plain values. The nodes and components must
 * already exist by then, since names are resolved against them. Wrong entries add a line to the
 * shared list of faults and the work goes on, so that one run reports them together.
 */
using System.Linq;
using System.Text.Json;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Fills the fields of a boss from the "bind" and "values" of its rig.</summary>
sealed class RigBinding(Rig rig, List<string> faults)
{
    /// <summary>
    /// BossBuilder reads these keys itself; without this list Set would look for fields of these
    /// names.
    /// </summary>
    static readonly HashSet<string> own = ["id", "director", "hp", "shares", "shotDamage", "bladeDamage"];

    const string PathStart = "path ";

    readonly Dictionary<string, BezierPath> paths = [];

    /// <summary>References: the names of nodes, or of the root's operations where the field is an event.</summary>
    public void Bind(JsonElement bind)
    {
        foreach (var entry in bind.EnumerateObject())
        {
            // A null from Refer leaves the field as it was. The reason is already among the faults
            // by then, except for an empty list of calls, which gives null without a fault.
            if (RigMember.Find(rig, entry.Name) is not { } member)
                faults.Add($"bind: there is no {entry.Name}");
            else if (Refer(member.Type, entry.Value, entry.Name) is { } value)
                member.Value = value;
        }
    }

    /// <summary>Paths, and settings that differ from those of the code.</summary>
    public void Set(RigSettings values)
    {
        foreach (var entry in values.All)
        {
            if (own.Contains(entry.Key) || entry.Key.StartsWith(PathStart, StringComparison.Ordinal))
                continue;
            if (RigMember.Find(rig, entry.Key) is not { } member)
                faults.Add($"values: there is no {entry.Key}");
            else if (RigValue.Read(member.Type, entry.Value) is { } value)
                member.Value = value;
            else
                faults.Add($"values: {entry.Key} can't be {entry.Value.GetRawText()}");
        }
    }

    /// <summary>Makes a node of each path, so that fields can refer to it.</summary>
    public void AddPaths(RigSettings values)
    {
        foreach (var entry in values.All)
        {
            if (!entry.Key.StartsWith(PathStart, StringComparison.Ordinal))
                continue;
            // Stored without the prefix: "path left" is referred to as "left" in the bindings.
            if (BezierPath.Parse(entry.Value.ToString()) is not { } path)
                faults.Add($"values: {entry.Key} is no path");
            else
                paths[entry.Key[PathStart.Length..]] = path;
        }
    }

    object? Refer(Type type, JsonElement value, string place)
    {
        if (typeof(Delegate).IsAssignableFrom(type))
            return ReferCalls(type, value, place);
        if (type.IsArray)
        {
            var element = type.GetElementType()!;
            var names = value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : new[] { value };
            // A name that can't be resolved leaves null at its index, so the entries after it keep
            // their places. A lone name without brackets makes an array of one.
            var list = Array.CreateInstance(element, names.Length);
            for (var i = 0; i < names.Length; i++)
                list.SetValue(ReferOne(element, names[i].ToString(), place), i);
            return list;
        }
        return ReferOne(type, value.ToString(), place);
    }

    object? ReferOne(Type type, string name, string place)
    {
        // A path wins over a node of the same name. Each reference gets a holder of its own under
        // the root, though the holders share one BezierPath; a name that is no path is tried as a
        // node below.
        if (type == typeof(Trellmark) && paths.TryGetValue(name, out var path))
        {
            var holder = new SceneObject("path " + name, rig.Node("")).Add<Trellmark>();
            holder.bezierPath = path;
            return holder;
        }
        if (rig.Find(name) is not { } node)
        {
            faults.Add($"bind: {place} names {name}, which is no node");
            return null;
        }
        if (type == typeof(SceneObject))
            return node;
        var below = new List<Component>();
        node.GetAll(below, true);
        // The first fitting component in the order of GetAll wins, so a node with several of one
        // type can only offer that one.
        foreach (var component in below)
            if (type.IsInstanceOfType(component))
                return component;
        faults.Add($"bind: {place} wants a {type.Name}, and {name} has none");
        return null;
    }

    // Each name is an operation without arguments of a component on the root.
    Delegate? ReferCalls(Type type, JsonElement names, string place)
    {
        Delegate? calls = null;
        var components = RigMember.On(rig.Node(""));
        foreach (var name in names.ValueKind == JsonValueKind.Array ? [.. names.EnumerateArray()] : new[] { names })
        {
            // With false as its last argument CreateDelegate returns null where the signature
            // doesn't suit the field, and the search moves on to the next component.
            var call = components.Select(component => component.GetType().GetMethod(name.ToString(), Type.EmptyTypes) is { } method
                ? Delegate.CreateDelegate(type, component, method, false) : null).FirstOrDefault(found => found != null);
            if (call == null)
                faults.Add($"bind: {place} calls {name}, which nobody on the root has");
            // Combine passes over null, so an unknown name drops out and the rest are still
            // called, in the order of the list.
            calls = Delegate.Combine(calls, call);
        }
        return calls;
    }
}
