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
        var values = Section(rig, "values");
        AddEnemy(root, values, faults);
        new RigKit(rig, faults).Equip(rig.Data.GetProperty("nodes"), Number(values, "hp"));
        SetShotDamage(root, Number(values, "shotDamage"));
        var binding = new RigBinding(rig, faults);
        binding.AddPaths(values);
        binding.Bind(Section(rig, "bind"));
        binding.Set(values);
        RigChecks.Run(rig, faults);
        if (faults.Count > 0)
            Log.Error($"The rig {name} is wrong:\n  {string.Join("\n  ", faults)}");
        return root;
    }

    // The director is the entrance of the enemy; other classes stand beside it.
    static void AddEnemy(SceneObject root, JsonElement values, List<string> faults)
    {
        var names = values.TryGetProperty("director", out var director)
            ? director.ValueKind == JsonValueKind.Array ? director.EnumerateArray().Select(one => one.ToString()).ToArray() : [director.ToString()]
            : [];
        var classes = new List<Type>();
        foreach (var name in names)
            if (RigKit.ClassOf(name) is { } type)
                classes.Add(type);
            else
                faults.Add($"values: there is no class {name}");

        var appear = classes.Find(type => type.IsSubclassOf(typeof(Enemy_Appear))) ?? typeof(Enemy_Appear);
        var destroy = classes.Find(type => type.IsSubclassOf(typeof(Enemy_Destroy))) ?? typeof(Enemy_Destroy);
        EnemySet.Equip(root, (int)Number(values, "id"), appear, destroy);
        root.Get<Enemy_Datas>()!.StartHealthPoint = Number(values, "hp");
        // Its body is hit through boxes and parts, which have colliders of their own.
        var physics = root.Get<Enemy_Physics>()!;
        physics.autoCacheColliders = false;
        physics.allColliders = [];
        root.Add<SortGroup>();
        foreach (var type in classes)
            if (type != appear && type != destroy)
                root.Add(type);
    }

    // What a bullet of any of its guns costs, unless the values name that gun.
    static void SetShotDamage(SceneObject root, float damage)
    {
        if (damage == 0)
            return;
        var guns = new List<Gun_Attack>();
        root.GetAll(guns, true);
        foreach (var gun in guns)
            gun.bltDamage = damage;
    }

    static JsonElement Section(Rig rig, string name) => rig.Data.TryGetProperty(name, out var section) ? section : default;

    static float Number(JsonElement values, string name) =>
        values.ValueKind == JsonValueKind.Object && values.TryGetProperty(name, out var value) ? value.GetSingle() : 0;
}
