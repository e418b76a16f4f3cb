/*
 * Registers a builder under each id, by which other code gets these objects from the pool. Every
 * builder starts with Make, which gives the root its pool id, its main component and its sorting
 * order, and then hangs drawings below it with Picture. Components that need each other are linked
 * here, while the tree is built.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>What lies on the road or warns of what comes: barriers, the speed-boost gate, meteors, arrows, lanes and orbs.</summary>
static class RoadTemplates
{
    const float PostGap = 1.25f, LaneLength = 20;

    // Places of the posts, in gaps from the middle.
    static readonly (int Id, Vector2[] Posts)[] barriers =
    [
        (95011, [new(-1, 0), new(0, 0), new(1, 0)]),
        (95012, [new(-2, 0), new(-1, 0), new(0, 0), new(1, 0), new(2, 0)]),
        (95013, [new(-2, 0), new(-1, 1), new(0, 0), new(1, 1), new(2, 0)]),
        (95014, [new(-3, 0), new(-2, 0), new(-1, 0), new(0, 0), new(1, 0), new(2, 0), new(3, 0)]),
    ];

    [Registers]
    static void Register()
    {
        foreach (var (id, posts) in barriers)
            Templates.Add(id, () => BuildBarrier(id, posts));
        Templates.Add(95001, BuildGate);
        Templates.Add(90009, BuildArrow);
        Templates.Add(90011, BuildLane);
        Templates.Add(90038, BuildOrb);
        for (var i = 0; i < 10; i++)
        {
            // The loop has a single i, which would be 10 by the time a builder runs; each builder
            // needs a copy of its own.
            var kind = i;
            Templates.Add(92000 + i, () => BuildMeteor(kind));
        }
    }

    static SceneObject BuildBarrier(int id, Vector2[] posts)
    {
        var root = Make<Barrier>("barrier", id, -1);
        foreach (var post in posts)
        {
            // Posts are given in gaps: -2 to 2 in 95012 becomes -2.5 to 2.5 units.
            var on = new SceneObject("node", root) { LocalPosition = (post * PostGap).WithZ(), Layer = Layer.Enemy };
            on.Add<CircleCollider>().Radius = 0.5f;
            on.Get<Collider>()!.Hears = Layer.Player | Layer.Enemy;
            on.Add<Obj_Collider>().rootTransform = on;
            var node = on.Add<BarrierNode>();
            // Both drawings must be set before the barrier is switched on, because Barrier then
            // calls Init, which uses them at once.
            node.activeObj = Picture("post", on, "road/post");
            node.dieObj = Picture("stump", on, "road/stump");
        }
        return root;
    }

    static SceneObject BuildGate()
    {
        var root = Make<SpeedBoost>("speed boost", 95001, -1);
        root.Tag = Tag.SpeedBoost;
        root.Add<CircleCollider>().Radius = 1.1f;
        root.Get<Collider>()!.Hears = Layer.Player;
        Picture("ring", root, "road/boost").Add<Rotate>().speedRotate = 30;
        for (var i = 0; i < 3; i++)
        {
            var arrow = Picture("arrow", root, "road/boost-arrow");
            // The three start at 0, 1/3 and 2/3, evenly spread over the run.
            arrow.Add<RunningArrow>().place = i / 3f;
        }
        return root;
    }

    static SceneObject BuildArrow()
    {
        var root = Make<Sub_Effect>("arrow", 90009, 1);
        root.Add<Effect_Timer>().SetLifeTime(1.5f);
        var arrow = Picture("picture", root, "effects/arrow");
        // The turn and the pulse sit on the picture, so the root keeps the angle and fade that its
        // user gives it.
        arrow.Add<EdgeArrow>();
        arrow.Add<Blinking>();
        return root;
    }

    static SceneObject BuildLane()
    {
        var root = Make<Sub_Effect>("lane", 90011, 1);
        var lane = Picture("picture", root, "effects/lane");
        // Half the length down, 10 units, so that a centred drawing hangs from the root instead of
        // reaching above it.
        lane.LocalPosition = new Vector3(0, -LaneLength / 2, 0);
        // Tiled once across and 20 / 1.28 = 15.625 times along, so a new length keeps the size of
        // each tile.
        var picture = lane.Get<Sprite>()!;
        (picture.Fit, picture.Size, picture.Tiling) = (Fit.Tiled, new Vector2(0.96f, LaneLength), new Vector2(1, LaneLength / 1.28f));
        picture.Color = Color.Hex("FF5A4A");
        lane.Add<Blinking>();
        return root;
    }

    static SceneObject BuildOrb()
    {
        var root = Make<Sub_Object>("orb", 90038, 1);
        root.Add<EMP>();
        root.Add<CircleCollider>().Radius = 0.4f;
        root.Get<Collider>()!.Hears = Layer.Player;
        var halo = Picture("halo", root, "effects/halo").Get<Sprite>()!;
        (halo.Color, halo.Glow) = (Color.Hex("93A8FF"), 1);
        var arc = Picture("arc", root, "effects/arc");
        arc.Get<Sprite>()!.Glow = 1;
        arc.Add<Rotate>().speedRotate = 200;
        return root;
    }

    static SceneObject BuildMeteor(int kind)
    {
        var root = Make<Meteorite>("meteor", 92000 + kind, -2);
        // It has to be the first child, as Meteorite colours and spins child 0.
        var rock = Picture("rock", root, kind % 2 == 0 ? "enemies/rock" : "enemies/boulder");
        // From 0.25 for kind 0 to 1.15 for kind 9. The size belongs to the picture because
        // MeteoriteGenerator overwrites the scale of the root.
        rock.Scale = new Vector2(0.25f + 0.1f * kind);
        return root;
    }

    static SceneObject Make<T>(string name, int id, int order) where T : Sub_Object, new()
    {
        var root = new SceneObject(name);
        // Has to be the id under which the template is registered.
        root.Add<ObjectPool>().id = id;
        root.Add<T>();
        root.Add<SortGroup>().Order = order;
        return root;
    }

    static SceneObject Picture(string name, SceneObject parent, string art)
    {
        var on = new SceneObject(name, parent) { Layer = Layer.Default };
        on.Add<Sprite>().Art = Assets.Get<Art>(art);
        return on;
    }
}
