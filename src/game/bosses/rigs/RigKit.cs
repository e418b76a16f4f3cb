/*
 * Reads the "kit" words of each node and adds the matching components, then settles what depends
 * on the whole rig. While nodes are read, parts, healths and hitBoxes only collect; afterwards
 * Equip divides the hit points, hands the health holders to the BossBar and points the hit boxes
 * at the first of them. BossBuilder runs it before it sets damages and binds fields, as both need
 * the components made here. Words that no case accepts become a fault and don't stop the build.
 */
using System.Linq;
using System.Text.Json;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Makes guns, hit boxes, hazards and parts with hit points of their own out of the nodes of a boss's rig, as their "kit" says.</summary>
sealed class RigKit(Rig rig, List<string> faults)
{
    /// <summary>
    /// A lookup bears two classes of the same name, where a dictionary would throw, and gives an
    /// empty sequence for an unknown one. ClassOf takes the first.
    /// </summary>
    static readonly ILookup<string, Type> classes =
        typeof(RigKit).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract).ToLookup(type => type.Name);

    /// <summary>
    /// What shares the boss's hit points: health holders, and parts whose turn is above 0.
    /// </summary>
    readonly List<(int Turn, Enemy_Datas Datas)> parts = [];
    readonly List<SceneObject> healths = [];
    readonly List<Obj_Collider> hitBoxes = [];

    /// <param name="hitPoints">Of the whole boss; the turns share them, and the parts of a turn again, evenly.</param>
    /// <param name="shares">The weight of each turn; without any they are equal.</param>
    public void Equip(JsonElement nodes, float hitPoints, float[] shares)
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

        // Counts different turn numbers, not parts. Turns must run from 1 without gaps, because
        // turn - 1 is the index into shares below.
        var turns = parts.Select(part => part.Turn).Distinct().Count();
        if (shares.Length != turns)
        {
            if (shares.Length > 0)
                faults.Add($"values: shares needs {turns} entries and has {shares.Length}");
            shares = [.. Enumerable.Repeat(1f, turns)];
        }
        // With 1000 hit points, shares 1 and 3, and two parts in turn 2, each of these gets 1000 *
        // 3 / 4 / 2 = 375, and a single part in turn 1 gets 250. This waits until all nodes are
        // read, since the number of parts in a turn isn't known earlier.
        foreach (var (turn, datas) in parts)
            datas.StartHealthPoint = hitPoints * shares[turn - 1] / shares.Sum() / parts.Count(part => part.Turn == turn);
        // Without health parts the boss itself is what shots wear down.
        if (healths.Count == 0)
            healths.Add(rig.Node(""));
        rig.Node("").Get<BossBar>()?.healths = [.. healths.Select(health => health.Get<Enemy_Datas>()!)];
        // Done last because a hit box may stand before the health holders in the rig. The first
        // holder is the first in node order, whatever its turn number.
        foreach (var box in hitBoxes)
            box.rootTransform = healths[0];
    }

    /// <summary>The class of a component by its name alone.</summary>
    public static Type? ClassOf(string name) => classes[name].FirstOrDefault();

    bool Equip(SceneObject on, string[] words)
    {
        // A case whose number, preset or class can't be read fails its guard and falls through to
        // default, so a misspelt word is reported with the whole kit text.
        switch (words)
        {
            // Adds nothing; it only keeps a bare marker node from being reported.
            case ["point"]: break;
            case ["part", var turn, var gun] when ReadPart(turn, gun) is { } number: AddPart(on, number, gun, 0); break;
            case ["part", var turn, var gun, var radius] when ReadPart(turn, gun) is { } number && WavePoint.TryNumber(radius, out var round):
                AddPart(on, number, gun, round);
                break;
            case ["health", var turn] when int.TryParse(turn, out var number): AddHealth(on, number); break;
            case ["hitbox", var width, var height] when ReadSize(width, height) is { } size: AddHitBox(on, size); break;
            case ["shield", var width, var height] when ReadSize(width, height) is { } size: AddShield(on, size); break;
            case ["gun", var gun] when GunPresets.Has(gun): AddGun(on, gun, GunType.Auto); break;
            case ["gun", var gun, "sync"] when GunPresets.Has(gun): AddGun(on, gun, GunType.Sync); break;
            case ["gun", var gun, "passive"] when GunPresets.Has(gun): AddGun(on, gun, GunType.Passive); break;
            case ["aimer"]: on.Add<Enemy_LookAtPlayer>(); break;
            case ["aimer", var from, var to] when ReadSize(from, to) is { } arc: AddAimer(on, arc); break;
            case ["hazard", var width, var height] when ReadSize(width, height) is { } size: Hazards.AddBox(on, size, Hazards.Blade); break;
            case ["hazard", var width, var height, var contact] when ReadSize(width, height) is { } size && ClassOf(contact) is { } part:
                Hazards.AddBox(on, size).Object.Add(part);
                break;
            case ["flame"]: ParticleJets.Add(on, Layer.Player).AutoPlay = false; on.Add<FlameParticles>(); break;
            case ["group", var order] when int.TryParse(order, out var number): on.Add<SortGroup>().Order = number; break;
            case ["beam"]: AddBeam(on); break;
            case ["laser"]: on.Add<BossLaser>().beamSize = 0; break;
            case ["relay" or "add", var name] when ClassOf(name) is { } type: on.Add(type); break;
            // The class must derive from Enemy_Appear, as it takes the place of the entrance that
            // EnemySet would otherwise be given.
            case ["unit", var name] when ClassOf(name) is { } type && type.IsSubclassOf(typeof(Enemy_Appear)):
                EnemySet.Equip(on, 0, type, typeof(Enemy_Destroy));
                break;
            default: return false;
        }
        return true;
    }

    /// <param name="radius">Of a round part; with 0 it is a box as large as its drawing.</param>
    void AddPart(SceneObject on, int turn, string gun, float radius)
    {
        EnemySet.Equip(on, 0, typeof(Enemy_Appear), typeof(Enemy_Destroy));
        on.Tag = Tag.Boss;
        // Those of turn 0 decide no turn, and say in their values what they endure.
        if (turn > 0)
            parts.Add((turn, on.Get<Enemy_Datas>()!));

        var picture = on.Get<Sprite>();
        var hit = new SceneObject("hit", on) { SiblingIndex = 0 };
        // The box is 0.8 times the drawing: one of 2 by 1 gives 1.6 by 0.8. Without a drawing it
        // is 1 by 1.
        Collider collider = radius > 0 ? hit.Add<CircleCollider>() : hit.Add<BoxCollider>();
        (collider as CircleCollider)?.Radius = radius;
        (collider as BoxCollider)?.Size = picture?.Art?.Size * 0.8f ?? Vector2.One;
        on.Add<WeakPoint>().target = collider;
        hit.Add<Obj_Collider>().rootTransform = on;
        // What waits in the picture from the start is opened to shots by the director.
        var physics = on.Get<Enemy_Physics>()!;
        physics.autoCacheColliders = false;
        // A part that is active now starts with its collider off and outside the list. An inactive
        // one has it on and listed, so Enemy_Physics knows it when the part comes in.
        physics.allColliders = on.ActiveSelf ? [] : [collider];
        collider.Enabled = !on.ActiveSelf;
        if (picture != null)
            on.Get<Enemy_Display>()!.hitableRenderers = [picture];
        // The gun sits on a child and is drawn only if the part has no picture, so that nothing is
        // drawn twice.
        if (gun != "none")
            GunPresets.Mount(gun, new SceneObject("gun", on), drawn: picture == null);
        // With "none" the art stays null, and PartWreck then shows its explosion but leaves no
        // wreck.
        on.Add<PartWreck>().art = gun == "none" ? null : GunPresets.ArtOf(gun) + "-wreck";
    }

    void AddHealth(SceneObject on, int turn)
    {
        EnemySet.Equip(on, 0, typeof(Enemy_Appear), typeof(Enemy_Destroy));
        on.Tag = Tag.Boss;
        parts.Add((turn, on.Get<Enemy_Datas>()!));
        healths.Add(on);
        // Switched off only after it is equipped and listed; the lists keep hold of it while it is
        // inactive.
        on.SetActive(false);
    }

    void AddHitBox(SceneObject on, Vector2 size)
    {
        var box = new SceneObject("box", on) { Tag = Tag.Boss };
        var collider = box.Add<BoxCollider>();
        (collider.Size, collider.Enabled) = (size, false);
        // The proxy sits on the child and the HitBox on the node itself. Its rootTransform is
        // still open here, and Equip fills it in once the health holders are known.
        hitBoxes.Add(on.Add<HitBox>().target = box.Add<Obj_Collider>());
    }

    static void AddShield(SceneObject on, Vector2 size)
    {
        (on.Layer, on.Tag) = (Layer.Enemy, Tag.Shield);
        on.Add<BoxCollider>().Size = size;
        on.Add<Obj_Collider>().rootTransform = on;
        on.Add<Shield_Sub>();
    }

    static void AddGun(SceneObject on, string preset, GunType type)
    {
        // Unlike the gun of a part, this one is mounted on the node itself, and is drawn only
        // where the node has no sprite.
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

    /// <summary>
    /// Null makes the guard in the switch fail, so a part with an unknown gun isn't half built.
    /// </summary>
    static int? ReadPart(string turn, string gun) => int.TryParse(turn, out var number) && (gun == "none" || GunPresets.Has(gun)) ? number : null;

    /// <summary>
    /// Also reads the two angles of an aimer, where X is the smallest and Y the largest.
    /// </summary>
    static Vector2? ReadSize(string x, string y) => WavePoint.TryNumber(x, out var a) && WavePoint.TryNumber(y, out var b) ? new Vector2(a, b) : null;
}
