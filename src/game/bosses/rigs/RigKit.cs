using System.Linq;
using System.Text.Json;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Makes guns, hit boxes, hazards and parts with hit points of their own out of the nodes of a boss's rig, as their "kit" says.</summary>
sealed class RigKit(Rig rig, List<string> faults)
{
    const float BarWidth = 4.4f, BarHeight = 0.14f;

    static readonly ILookup<string, Type> classes =
        typeof(RigKit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract).ToLookup(type => type.Name);

    readonly List<(int Turn, Enemy_Datas Datas)> parts = [];
    readonly List<SceneObject> healths = [];
    readonly List<Obj_Collider> hitBoxes = [];

    /// <param name="hitPoints">Of the whole boss; the turns share them evenly, and the parts of a turn again.</param>
    /// <param name="bar">Height of the bar of hit points over the middle; 0 for none. Without health parts it shows those of the boss itself.</param>
    public void Equip(JsonElement nodes, float hitPoints, float bar)
    {
        foreach (var node in nodes.EnumerateArray())
        {
            if (!node.TryGetProperty("kit", out var kit))
                continue;
            var on = rig.Node(node.GetProperty("n").GetString()!);
            foreach (var one in kit.ValueKind == JsonValueKind.Array ? [.. kit.EnumerateArray()] : new[] { kit })
                if (!Equip(on, one.GetString()!.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
                    faults.Add($"{on.Name}: \"{one}\" is no kit");
        }

        var turns = parts.Select(part => part.Turn).Distinct().Count();
        foreach (var (turn, datas) in parts)
            datas.StartHealthPoint = hitPoints / turns / parts.Count(part => part.Turn == turn);
        if (bar != 0)
            foreach (var health in healths.DefaultIfEmpty(rig.Node("")))
                AddBar(health, bar);
        foreach (var box in hitBoxes)
            box.rootTransform = healths.Count > 0 ? healths[0] : rig.Node("");
    }

    /// <summary>The class of a component by its name alone.</summary>
    public static Type? ClassOf(string name) => classes[name].FirstOrDefault();

    bool Equip(SceneObject on, string[] words)
    {
        switch (words)
        {
            case ["point"]: return true;
            case ["part", var turn, var gun] when int.TryParse(turn, out var number) && (gun == "none" || GunPresets.Has(gun)): AddPart(on, number, gun); return true;
            case ["health", var turn] when int.TryParse(turn, out var number): AddHealth(on, number); return true;
            case ["hitbox", var width, var height] when ReadSize(width, height) is { } size: AddHitBox(on, size); return true;
            case ["gun", var gun] when GunPresets.Has(gun): AddGun(on, gun, GunType.Auto); return true;
            case ["gun", var gun, "sync"] when GunPresets.Has(gun): AddGun(on, gun, GunType.Sync); return true;
            case ["gun", var gun, "passive"] when GunPresets.Has(gun): AddGun(on, gun, GunType.Passive); return true;
            case ["aimer"]: on.Add<Enemy_LookAtPlayer>(); return true;
            case ["aimer", var from, var to] when ReadSize(from, to) is { } arc: AddAimer(on, arc); return true;
            case ["hazard", var width, var height] when ReadSize(width, height) is { } size: Hazards.AddBox(on, size, Hazards.Blade); return true;
            case ["hazard", var width, var height, var contact] when ReadSize(width, height) is { } size && ClassOf(contact) is { } part: Hazards.AddBox(on, size).Object.Add(part); return true;
            case ["flame"]: ParticleJets.Add(on, Layer.Player).AutoPlay = false; on.Add<FlameParticles>(); return true;
            case ["beam"]: AddBeam(on); return true;
            case ["laser"]: on.Add<BossLaser>().beamSize = 0; return true;
            case ["relay" or "add", var name] when ClassOf(name) is { } type: on.Add(type); return true;
            case ["unit", var name] when ClassOf(name) is { } type && type.IsSubclassOf(typeof(Enemy_Appear)): EnemySet.Equip(on, 0, type, typeof(Enemy_Destroy)); return true;
            default: return false;
        }
    }

    void AddPart(SceneObject on, int turn, string gun)
    {
        EnemySet.Equip(on, 0, typeof(Enemy_Appear), typeof(Enemy_Destroy));
        on.Tag = Tag.Boss;
        // Those of turn 0 decide no turn, and say in their values what they endure.
        if (turn > 0)
            parts.Add((turn, on.Get<Enemy_Datas>()!));

        var picture = on.Get<Sprite>();
        var hit = new SceneObject("hit", on) { SiblingIndex = 0 };
        var collider = hit.Add<BoxCollider>();
        collider.Size = picture?.Art?.Size * 0.8f ?? Vector2.One;
        hit.Add<Obj_Collider>().rootTransform = on;
        // What waits in the picture from the start is opened to shots by the director.
        var physics = on.Get<Enemy_Physics>()!;
        physics.autoCacheColliders = false;
        physics.allColliders = on.ActiveSelf ? [] : [collider];
        collider.Enabled = !on.ActiveSelf;
        if (picture != null)
            on.Get<Enemy_Display>()!.hitableRenderers = [picture];
        if (gun != "none")
            GunPresets.Mount(gun, new SceneObject("gun", on), drawn: picture == null);
        on.Add<PartWreck>().art = gun == "none" ? null : GunPresets.ArtOf(gun) + "-wreck";
    }

    void AddHealth(SceneObject on, int turn)
    {
        EnemySet.Equip(on, 0, typeof(Enemy_Appear), typeof(Enemy_Destroy));
        on.Tag = Tag.Boss;
        parts.Add((turn, on.Get<Enemy_Datas>()!));
        healths.Add(on);
        on.SetActive(false);
    }

    static void AddBar(SceneObject health, float above)
    {
        var display = health.Get<Enemy_Display>()!;
        display.size = new Vector2(BarWidth, BarHeight);
        display.appearOff = false;
        EnemySet.AddBar(health, above);
    }

    void AddHitBox(SceneObject on, Vector2 size)
    {
        var box = new SceneObject("box", on) { Tag = Tag.Boss };
        var collider = box.Add<BoxCollider>();
        (collider.Size, collider.Enabled) = (size, false);
        hitBoxes.Add(on.Add<HitBox>().target = box.Add<Obj_Collider>());
    }

    static void AddGun(SceneObject on, string preset, GunType type)
    {
        GunPresets.Mount(preset, on, type, drawn: on.Get<Sprite>() == null);
        if (type != GunType.Sync || on.Get<Gun_Attack>() is not { } gun)
            return;
        // Without a count of magazines a round would never end.
        foreach (var rhythm in gun.allGunDatas)
            rhythm.countMags = Math.Max(1, rhythm.countMags);
    }

    static void AddAimer(SceneObject on, Vector2 arc)
    {
        var aimer = on.Add<Enemy_LookAtPlayer>();
        (aimer.minAngle, aimer.maxAngle) = (arc.X, arc.Y);
    }

    static void AddBeam(SceneObject on)
    {
        var beam = on.Add<Beam>();
        (beam.isEnemy, beam.layerMask) = (true, Layer.Player);
    }

    static Vector2? ReadSize(string x, string y) => WavePoint.TryNumber(x, out var a) && WavePoint.TryNumber(y, out var b) ? new Vector2(a, b) : null;
}
