using System.Linq;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>All ships by id: one row a ship, with its weapon and how far a shot pushes it back.</summary>
static class ShipKinds
{
    const string InBattle = "Prefabs/Players/Player_", OnDisplay = "Prefabs/HomePlayers/Player_";
    const int HunterSawId = 88007;

    /// <summary>From the ship to the edge of the picture, when it can go no farther.</summary>
    const float FieldEdge = 0.38f;

    sealed record Kind(int Id, Func<SceneObject, Player_Attack> Weapon, float Kick = 0.03f)
    {
        /// <summary>Where its shots light up: at both wings, or for those that fire along the middle, at the nose.</summary>
        public bool FromNose { get; init; }

        /// <summary>Whether a shot shakes the whole ship.</summary>
        public bool IsHeavy { get; init; }
    }

    static readonly string[] pieces = ["hull", "wingL", "wingR", "cannon", "engine", "flame"];
    static readonly Color spark = Color.Hex("FFD890"), thrust = Color.Hex("3FB4FF"), heart = Color.Hex("E59BFF"), air = Color.Hex("BFEFFF").WithAlpha(0.5f);

    static readonly Kind[] all =
    [
        new(10001, Add<Player_Attack_1>, 0.16f) { FromNose = true, IsHeavy = true },
        new(10002, Add<Player_Attack_2>),
        new(10003, Add<Player_Attack_3>),
        new(10004, Add<Player_Attack_4>, 0.02f) { FromNose = true },
        new(10005, Homing<Player_Attack_5>),
        new(10006, Saw),
        new(10007, Homing<Player_Attack_7>),
        new(10008, Blades) { FromNose = true },
        new(10009, Hearts),
        new(10010, Add<Player_Attack_10>),
        new(10011, Add<Player_Attack_11>),
    ];

    public static IEnumerable<int> Ids => all.Select(kind => kind.Id);

    [Registers]
    static void Register()
    {
        foreach (var kind in all)
        {
            Templates.Add(InBattle + kind.Id, () => Build(kind));
            Templates.Add(OnDisplay + kind.Id, () => BuildFigure(kind.Id));
        }
        Templates.Add(HunterSawId, BuildHunterSaw);
    }

    static SceneObject Build(Kind kind)
    {
        var root = new SceneObject("Player_" + kind.Id) { Layer = Layer.Default };
        root.Add<SortGroup>();
        root.Add<Player_Size>();
        // The first child: its angle turns shots, so it never leans.
        _ = new SceneObject("muzzle", root);

        var skeleton = new SceneObject("skeleton", root);
        var rig = Dress(skeleton, kind.Id, "Idle");
        var engine = skeleton.Add<Player_Engine>();
        engine.maxAngle = 28;
        rig.Node("flame").Get<ShipFlame>()!.engine = engine;
        skeleton.Add<HurtFlash>();
        foreach (var side in (float[])[-1, 1])
        {
            AddWake(root, 0.14f * side, -0.95f, 0.3f, 0.16f, thrust.WithAlpha(0.7f));
            AddWake(root, 0.86f * side, -0.4f, 0.1f, 0.24f, air);
        }
        AddEffects(engine);

        var weapon = kind.Weapon(root);
        weapon.id = kind.Id;
        weapon.recoils = kind.IsHeavy
            ? [Kicked(skeleton, 0, -kind.Kick), Kicked(rig.Node("cannon"), 0, -0.12f), Kicked(rig.Node("wingL"), 0.05f, -0.07f),
                Kicked(rig.Node("wingR"), -0.05f, -0.07f)]
            : [Kicked(skeleton, 0, -kind.Kick)];
        weapon.muzzles = kind.FromNose
            ? [Point("gun", rig.Node("cannon"), 0, 0.95f)]
            : [Point("gun", rig.Node("wingL"), -0.5f, 0.22f), Point("gun", rig.Node("wingR"), 0.5f, 0.22f)];
        if (kind.IsHeavy)
            weapon.blast = ShipEffects.AddBlast(weapon.muzzles[0]);
        return root;
    }

    static SceneObject BuildFigure(int id)
    {
        var root = new SceneObject("Player_" + id);
        root.Add<SortGroup>();
        Dress(new SceneObject("skeleton", root), id, "Idle2");
        return root;
    }

    static Rig Dress(SceneObject skeleton, int id, string start)
    {
        var rig = Rigs.Build("ship", skeleton, start);
        foreach (var piece in pieces)
            rig.Node(piece).Get<Sprite>()!.Art = Assets.Get<Art>($"ships/{id}/{piece}");
        rig.Node("flame").Add<ShipFlame>();
        return rig;
    }

    static Player_Attack Add<T>(SceneObject on) where T : Player_Attack, new() => on.Add<T>();

    static Player_Attack Homing<T>(SceneObject on) where T : HomingWeapon, new()
    {
        var weapon = on.Add<T>();
        weapon.posAttacks = Sides(on, 0.6f, 0.1f);
        return weapon;
    }

    static Player_Attack Blades(SceneObject on)
    {
        var weapon = on.Add<Player_Attack_8>();
        weapon.posAttacks = Sides(on, 0.05f, 0.8f);
        return weapon;
    }

    static Player_Attack Hearts(SceneObject on)
    {
        var weapon = on.Add<Player_Attack_9>();
        weapon.mainCannonPoints = [.. Sides(on, 1.5f, 0.9f), .. Sides(on, 2, 0)];
        var hearts = weapon.heartSpawner = Point("hearts", on, 0, 1).Add<Particles>();
        weapon.heartCollision = hearts.Add<FlameParticles>();
        (hearts.Art, hearts.Life, hearts.Speed, hearts.Spread, hearts.StartSize) =
            (Assets.Get<Art>("bullets/heart"), new Vector2(2.5f, 3.5f), new Vector2(3, 5), 70, new Vector2(0.4f, 0.6f));
        (hearts.EndSize, hearts.EndAlpha, hearts.StartColor, hearts.Glow, hearts.Hits, hearts.HitRadius) = (1.4f, 0.3f, heart, 0.6f, Layer.Enemy, 0.3f);
        return weapon;
    }

    static Player_Attack Saw(SceneObject on)
    {
        var weapon = on.Add<Player_Attack_6>();
        var saw = weapon.sawParent = Point("saw", on, 0, 0);
        saw.LocalPosition = new Vector3(0, 0, -0.2f);
        (weapon.sawRenderer, weapon.sawPhysics) = AddSaw(saw, "saw", 1.2f);
        weapon.sawRenderer.Order = -1;
        weapon.sawSprites = [weapon.sawRenderer.Art, Assets.Get<Art>("bullets/saw-super")];
        saw.SetActive(false);
        return weapon;
    }

    static SceneObject BuildHunterSaw()
    {
        var root = new SceneObject("Hunter Saw") { Layer = Layer.Default, Scale = new Vector2(1.1f) };
        root.Add<ObjectPool>().id = HunterSawId;
        root.Add<Sub_Effect>();
        AddSaw(root, "88007", 0.5f);
        root.Add<HunterSaw>();
        return root;
    }

    static (Sprite, Saw_Physics) AddSaw(SceneObject on, string art, float radius)
    {
        var disc = on.Add<Sprite>();
        (disc.Art, disc.Size) = (Assets.Get<Art>("bullets/" + art), new Vector2(2 * radius));
        on.Add<CircleCollider>().Radius = radius;
        return (disc, on.Add<Saw_Physics>());
    }

    static void AddEffects(Player_Engine engine)
    {
        engine.nitroObj = Light(engine.Object, "nitro", 0, -1.05f, 0.9f);
        engine.bootsFastObj = Light(engine.Object, "boost", 0, -1.3f, 1.8f);
        engine.brakeObj = Light(engine.Object, "brake", 0, 0.55f, 0.5f);
        engine.frictionLeftObj = Sparks(engine.Object, "friction left", -FieldEdge);
        engine.frictionRightObj = Sparks(engine.Object, "friction right", FieldEdge);
    }

    // What a quick turn draws into the air.
    static void AddWake(SceneObject on, float x, float y, float width, float life, Color color)
    {
        var wake = Point("wake", on, x, y).Add<Trail>();
        (wake.Art, wake.Width, wake.Life, wake.Color, wake.Glow, wake.Order) = (Assets.Get<Art>("effects/trail"), width * 2, life, color, 1, -1);
    }

    static SceneObject Light(SceneObject on, string name, float x, float y, float size)
    {
        var at = Point(name, on, x, y);
        var halo = at.Add<Sprite>();
        (halo.Art, halo.Glow, halo.Color, halo.Order) = (Assets.Get<Art>("effects/halo"), 1, thrust.WithAlpha(0.5f), -1);
        at.Scale = new Vector2(size);
        at.SetActive(false);
        return at;
    }

    static SceneObject Sparks(SceneObject on, string name, float x)
    {
        var at = Point(name, on, x, 0);
        at.LocalAngle = 180;
        var sparks = at.Add<Particles>();
        (sparks.Art, sparks.Rate, sparks.Life, sparks.Speed, sparks.Spread) =
            (Assets.Get<Art>("effects/streak"), 60, new Vector2(0.15f, 0.35f), new Vector2(5, 10), 50);
        (sparks.StartSize, sparks.EndSize, sparks.StartColor, sparks.Aligned, sparks.Glow) = (new Vector2(0.5f, 1), 0.4f, spark, true, 1);
        sparks.Order = 5;
        at.SetActive(false);
        return at;
    }

    static Recoil Kicked(SceneObject part, float x, float y)
    {
        var recoil = part.Add<Recoil>();
        recoil.way = new Vector2(x, y);
        return recoil;
    }

    static SceneObject[] Sides(SceneObject on, float x, float y) => [Point("left", on, -x, y), Point("right", on, x, y)];
    static SceneObject Point(string name, SceneObject on, float x, float y) => new(name, on) { LocalPosition = new Vector3(x, y, 0) };
}
