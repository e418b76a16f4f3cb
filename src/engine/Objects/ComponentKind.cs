/*
 * Finds by reflection, once for each component type, which engine callbacks the type overrides and
 * what order it asks for. The Component constructor fetches the shared instance through Of, so
 * components of one type hold the same one, and a caller can test a field instead of making an
 * empty virtual call. Method turns a name into a delegate on first request and remembers the
 * answer, also when it is null.
 */
using System.Reflection;

namespace Quorvane.Engine;

/// <summary>What a component type overrides, found once per type, so that only real work is ever called.</summary>
sealed class ComponentKind
{
    static readonly Dictionary<Type, ComponentKind> all = [];

    public readonly int Order;
    public readonly bool Starts, Physics, Frame, Late, Focus, Quit;
    public readonly bool TriggerBegin, TriggerStay, TriggerEnd, SolidStay, ParticleHit;
    readonly Type type;
    readonly Dictionary<string, Action<Component>?> methods = [];

    ComponentKind(Type type)
    {
        this.type = type;
        // A derived class takes the order of its base class unless it carries its own attribute.
        Order = type.GetCustomAttribute<OrderAttribute>(true)?.Order ?? 0;
        Starts = Overrides(nameof(Component.OnStart));
        Physics = Overrides(nameof(Component.OnPhysics));
        Frame = Overrides(nameof(Component.OnFrame));
        Late = Overrides(nameof(Component.OnLate));
        Focus = Overrides(nameof(Component.OnFocus));
        Quit = Overrides(nameof(Component.OnQuit));
        TriggerBegin = Overrides(nameof(Component.OnTriggerBegin));
        TriggerStay = Overrides(nameof(Component.OnTriggerStay));
        TriggerEnd = Overrides(nameof(Component.OnTriggerEnd));
        SolidStay = Overrides(nameof(Component.OnSolidStay));
        ParticleHit = Overrides(nameof(Component.OnParticleHit));
    }

    public bool HearsContacts => TriggerBegin || TriggerStay || TriggerEnd || SolidStay;

    public static ComponentKind Of(Type type)
    {
        if (!all.TryGetValue(type, out var kind))
            all[type] = kind = new ComponentKind(type);
        return kind;
    }

    /// <summary>The method of that name without arguments, of any visibility, as a call on a component; null if there is none.</summary>
    public Action<Component>? Method(string name)
    {
        if (!methods.TryGetValue(name, out var call))
            methods[name] = call = FindMethod(name);
        return call;
    }

    bool Overrides(string name) => type.GetMethod(name)!.DeclaringType != typeof(Component);

    Action<Component>? FindMethod(string name)
    {
        // Climbs one class at a time and stops before Component, because a search on the derived
        // type alone would not return private methods of its base classes.
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            var method = t.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly, Type.EmptyTypes);
            if (method == null || method.ContainsGenericParameters)
                continue;
            // T becomes the class that declares the method, so the cast inside the wrapper also
            // holds for types derived from it.
            return (Action<Component>)typeof(ComponentKind).GetMethod(nameof(Wrap), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(t).Invoke(null, [method])!;
        }
        return null;
    }

    static Action<Component> Wrap<T>(MethodInfo method) where T : Component
    {
        // Only a void method fits Action<T>. One that returns something goes through the slower
        // Invoke, its result is dropped, and what it throws arrives inside a
        // TargetInvocationException.
        if (method.ReturnType == typeof(void))
        {
            var call = method.CreateDelegate<Action<T>>();
            return component => call((T)component);
        }
        return component => method.Invoke(component, null);
    }
}
