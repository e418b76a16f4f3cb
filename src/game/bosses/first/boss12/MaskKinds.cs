/*
 * Registers the builders for what the mask throws, its clones and its four kinds of minion. The
 * ids have to match those that Boss12_Director takes from the pool, and the components added here
 * are the ones it then asks for without a null test. Make and Draw hold what the hand-built
 * objects share.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>What the horned mask throws, and who fights for it.</summary>
static class MaskKinds
{
    const int Marker = 80146, Staff = 80147, Clone = 90049;
    const float CloneHealth = 15_000, CloneScale = 0.42f;

    static readonly Color hot = Color.Hex("FF8FB8");

    [Registers]
    static void Register()
    {
        Templates.Add(Marker, BuildMarker);
        Templates.Add(Staff, BuildStaff);
        Templates.Add(Clone, BuildClone);
        // Each pass of the loop has its own id, so every builder keeps the one it was registered
        // with.
        foreach (var id in (int[])[90047, 90048, 90050, 90051])
            Templates.Add(id, () => BuildMinion(id));
    }

    static SceneObject BuildMarker()
    {
        var root = Make("mark", Marker);
        var mark = root.Add<Wukong_Shoot>();
        mark.line = new SceneObject("line", root).Add<BeamLine>();
        mark.line.isEnemy = true;
        // The width comes from the strike radius, 1.5 x 2 = 3, so the picture grows with it. This
        // is why the component is added before the picture.
        var picture = Draw(root, "effects/marker", Vector2.Zero, mark.radiusAttack * 2);
        picture.Color = Color.Hex("FF5A4AB0");
        picture.Add<Pulse>();
        return root;
    }

    static SceneObject BuildStaff()
    {
        var root = Make("staff", Staff);
        var rig = Rigs.Build("staff", root);
        rig.Node("way").Add<ThrownStaff>();
        rig.Node("lane").Add<WarningLine>().length = 16;
        Hazards.AddBox(rig.Node("staff"), new Vector2(4.2f, 0.4f), Hazards.Rock);
        return root;
    }

    static SceneObject BuildClone()
    {
        var root = EnemySet.Make("clone", Clone);
        root.Tag = Tag.Boss;
        root.Get<Enemy_Datas>()!.StartHealthPoint = CloneHealth;
        var body = EnemySet.AddBody(root, Assets.Get<Art>("bosses/12/mask"), CloneScale, 0.8f, Tag.Boss);
        // One horn for each side: side gives the place, and -side mirrors the picture.
        foreach (var side in (int[])[-1, 1])
        {
            var horn = Draw(body, "bosses/12/horn", new Vector2(0.8f * side, 0.85f), 1);
            (horn.Scale, horn.Order) = (new Vector2(-side, 1), -1);
        }
        Hazards.AddBox(new SceneObject("touch", body), new Vector2(1.6f, 2), Hazards.Blade);
        root.Add<Wukong_Child2>();
        return root;
    }

    static SceneObject BuildMinion(int id)
    {
        var root = BossBuilder.Build("maskguard");
        root.Get<ObjectPool>()!.id = id;
        var boxes = new List<Obj_Collider>();
        root.GetAll(boxes, true);
        // Taken from the objects that carry an Obj_Collider, so other colliders of the rig stay
        // out.
        root.Get<Enemy_Physics>()!.allColliders = [.. boxes.ConvertAll(box => box.Get<Collider>()!)];
        // True for 90047 and 90050, which keep their colours. 90048 and 90051 go on, and their
        // pictures that do not glow are tinted.
        if (id % 2 == 0 != id < 90050)
            return root;
        var pictures = new List<Sprite>();
        root.GetAll(pictures, true);
        foreach (var picture in pictures)
            if (picture.Glow == 0)
                picture.Color *= hot;
        return root;
    }

    static SceneObject Make(string name, int id)
    {
        var root = new SceneObject(name);
        root.Add<ObjectPool>().id = id;
        root.Add<SortGroup>().Order = 1;
        return root;
    }

    static Sprite Draw(SceneObject on, string art, Vector2 at, float size)
    {
        var sprite = new SceneObject(art, on) { LocalPosition = at.WithZ(), Scale = new Vector2(size) }.Add<Sprite>();
        sprite.Art = Assets.Get<Art>(art);
        return sprite;
    }
}
