using System.Reflection;

namespace Quorvane.Bosses;

/// <summary>A field or a property of a component, as rigs name it.</summary>
readonly record struct RigMember(Component Owner, MemberInfo Info)
{
    const BindingFlags Flags = BindingFlags.Instance | BindingFlags.Public;

    public Type Type => Info is FieldInfo known ? known.FieldType : ((PropertyInfo)Info).PropertyType;

    public object? Value
    {
        get => Info is FieldInfo known ? known.GetValue(Owner) : ((PropertyInfo)Info).GetValue(Owner);
        set
        {
            if (Info is FieldInfo known)
                known.SetValue(Owner, value);
            else
                ((PropertyInfo)Info).SetValue(Owner, value);
        }
    }

    /// <summary>
    /// Finds what a rig writes: "field" of a component of the root, "field.member" of what that field holds,
    /// "node:Class.member" of any other component, on the node or below it. Null when it isn't there.
    /// </summary>
    public static RigMember? Find(Rig rig, string place)
    {
        var colon = place.IndexOf(':');
        var dot = place.IndexOf('.', colon + 1);
        if (colon >= 0)
            return dot > 0 && rig.Find(place[..colon]) is { } node ? Find(node, place[(dot + 1)..], place[(colon + 1)..dot]) : null;
        if (dot < 0)
            return Find(rig.Node(""), place, null);
        return Find(rig.Node(""), place[..dot], null)?.Value is Component held ? Find(held, place[(dot + 1)..]) : null;
    }

    static RigMember? Find(SceneObject node, string name, string? type)
    {
        foreach (var component in type == null ? On(node) : Below(node))
            if ((type == null || IsA(component.GetType(), type)) && Find(component, name) is { } found)
                return found;
        return null;
    }

    /// <summary>The components of an object, without those below it.</summary>
    public static List<Component> On(SceneObject node) => Below(node).FindAll(component => component.Object == node);

    static List<Component> Below(SceneObject node)
    {
        var components = new List<Component>();
        node.GetAll(components, true);
        return components;
    }

    static RigMember? Find(Component on, string name)
    {
        var type = on.GetType();
        if (type.GetField(name, Flags) is { IsInitOnly: false } field)
            return new RigMember(on, field);
        return type.GetProperty(name, Flags) is { CanWrite: true } property ? new RigMember(on, property) : null;
    }

    static bool IsA(Type? type, string name)
    {
        for (; type != null; type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }
}
