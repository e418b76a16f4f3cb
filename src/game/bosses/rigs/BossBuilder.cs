using System.Linq;
using System.Text.Json;
using Quorvane.Combat;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Builds a boss from its rig: the body, the enemy it is, its director, its weapons, and how they know each other.</summary>
public static class BossBuilder
{
    /// <summary>To be called from the builder of a template. All that is wrong with a rig is told in one message.</summary>
    public static SceneObject Build(string name)
    {
        var root = new SceneObject(name) { Layer = Layer.Enemy, Tag = Tag.Boss };
        var rig = Rigs.Build(name, root);
        if (rig.Data.ValueKind != JsonValueKind.Object)
            return root;

        var faults = new List<string>();
        var values = new RigSettings(rig.Data);
        AddEnemy(root, values, faults);
        new RigKit(rig, faults).Equip(rig.Data.GetProperty("nodes"), values.Number("hp"), [.. values.List("shares").Select(share => share.GetSingle())]);
        SetDamages(root, values);
        var binding = new RigBinding(rig, faults);
        binding.AddPaths(values);
        if (rig.Data.TryGetProperty("bind", out var bind))
            binding.Bind(bind);
        binding.Set(values);
        RigChecks.Run(rig, faults);
        if (faults.Count > 0)
            Log.Error($"The rig {name} is wrong:\n  {string.Join("\n  ", faults)}");
        return root;
    }

    // The director is the entrance of the enemy; other classes stand beside it.
    static void AddEnemy(SceneObject root, RigSettings values, List<string> faults)
    {
        var classes = new List<Type>();
        foreach (var name in values.List("director").Select(one => one.ToString()))
            if (RigKit.ClassOf(name) is { } type)
                classes.Add(type);
            else
                faults.Add($"values: there is no class {name}");

        var appear = classes.Find(type => type.IsSubclassOf(typeof(Enemy_Appear))) ?? typeof(Enemy_Appear);
        var destroy = classes.Find(type => type.IsSubclassOf(typeof(Enemy_Destroy))) ?? typeof(Enemy_Destroy);
        EnemySet.Equip(root, (int)values.Number("id"), appear, destroy);
        root.Get<Enemy_Datas>()!.StartHealthPoint = values.Number("hp");
        // Its body is hit through boxes and parts, which have colliders of their own.
        var physics = root.Get<Enemy_Physics>()!;
        physics.autoCacheColliders = false;
        physics.allColliders = [];
        root.Add<SortGroup>();
        foreach (var type in classes)
            if (type != appear && type != destroy)
                root.Add(type);
    }

    // What a bullet of any of its guns and a touch of any of its blades cost, unless the values name that one.
    static void SetDamages(SceneObject root, RigSettings values)
    {
        var (shot, blade) = (values.Number("shotDamage"), values.Number("bladeDamage"));
        var components = new List<Component>();
        root.GetAll(components, true);
        foreach (var component in components)
            if (component is Gun_Attack gun && shot > 0)
                gun.bltDamage = shot;
            else if (component is Boss6_Sword edge && blade > 0)
                (edge.enterDamage, edge.stayDamage) = (blade, edge.stayDamage * blade / edge.enterDamage);
    }
}
