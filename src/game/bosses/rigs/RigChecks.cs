using System.Reflection;

namespace Quorvane.Bosses;

/// <summary>What the code of a boss asks of its rig: bound references, lists of a certain length, and clips with the event that ends them.</summary>
static class RigChecks
{
    public static void Run(Rig rig, List<string> faults)
    {
        var components = new List<Component>();
        rig.Node("").GetAll(components, true);
        foreach (var component in components)
            foreach (var field in component.GetType().GetFields())
                Check(rig, component, field, faults);
    }

    static void Check(Rig rig, Component component, FieldInfo field, List<string> faults)
    {
        var place = $"{component.GetType().Name}.{field.Name}";
        if (field.GetValue(component) == null && IsRequired(field))
            faults.Add($"bind: {place} is missing");

        if (field.GetCustomAttribute<NeedsAttribute>() is { } needs && (field.GetValue(component) as Array)?.Length is var length && length != needs.Count)
            faults.Add($"{place} needs {needs.Count} entries and has {length ?? 0}");

        foreach (var plays in field.GetCustomAttributes<PlaysAttribute>())
            CheckClip(rig, field.GetValue(component) as Animator, plays.Clip, plays.Ends, place, faults);

        if (field.GetCustomAttribute<ClipOfAttribute>() is { } clip && field.GetValue(component) is string name)
            CheckClip(rig, component.GetType().GetField(clip.Animator)!.GetValue(component) as Animator, name, null, place, faults);
    }

    // What may stay empty is declared with a question mark. Components of other areas fill some of their own references.
    static bool IsRequired(FieldInfo field) => field.DeclaringType!.Namespace!.StartsWith(typeof(RigChecks).Namespace!, StringComparison.Ordinal)
        && new NullabilityInfoContext().Create(field).ReadState == NullabilityState.NotNull;

    static void CheckClip(Rig rig, Animator? animator, string clip, string? ends, string place, List<string> faults)
    {
        if (animator == null)
            faults.Add($"{place} plays {clip}, but has no animator");
        else if (!animator.Has(clip))
            faults.Add($"{place} plays {clip}, which {animator.Object.Name} doesn't have");
        else if (ends != null && animator.EndOf(clip) != ends)
            faults.Add($"{place} waits for {ends}, with which {clip} must end");
    }
}
