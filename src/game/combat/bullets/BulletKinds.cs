using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Combat;

/// <summary>
/// All bullets by pool id: one row a kind, with its drawing, the size of what touches, and its motion.
/// Speed, life and damage belong to whoever fires.
/// </summary>
static class BulletKinds
{
    const int EnemyBulletsOrder = 1;

    static readonly Color coolTrail = Color.Hex("3FB4FF"), hotTrail = Color.Hex("FF5A3C");

    public sealed record Kind(int Id, float Width, float Height, Func<SceneObject, Bullet_Object> Motion, string? Art = null, float Scale = 1)
    {
        /// <summary>Whether it is a heavy bolt that leaves a trail of light.</summary>
        public bool IsRail { get; init; }

        /// <summary>Whether it draws its way although it doesn't steer.</summary>
        public bool HasTrail { get; init; }

        /// <summary>Whether its picture turns round in flight.</summary>
        public bool Spins { get; init; }

        /// <summary>The player's fast bullets look ahead from their tip, wide ones from both sides of it.</summary>
        public readonly Vector2[] Points = Width > 0.35f
            ? [new Vector2(-Width / 2, Height / 2), new Vector2(Width / 2, Height / 2)]
            : [new Vector2(0, Height / 2)];
    }

    public static readonly Kind[] Ally =
    [
        new(80159, 0.42f, 1.5f, Heavy) { IsRail = true },
        new(80160, 1.1f, 0, Add<Bullet_Bumerang>) { Spins = true },
        new(80007, 0.14f, 0.6f, Straight, Scale: 1.5f),
        new(80008, 0.16f, 0.7f, Straight, Scale: 1.6f),
        new(80156, 0.5f, 0.9f, Straight, Scale: 1.25f),
        new(80009, 0.4f, 0.8f, Straight),
        new(80123, 0.4f, 0.8f, Straight),
        new(88001, 0.3f, 0.5f, Add<Bullet_Player3>),
        new(80001, 0.12f, 0.4f, Straight, Scale: 1.5f),
        new(80002, 0.14f, 0.45f, Straight, Scale: 1.5f),
        new(80003, 0.5f, 0.7f, Straight),
        new(88004, 0.3f, 0.9f, Light<Homing_Missile2>, Scale: 1.4f),
        new(82001, 0.3f, 1.35f, Fanned, Scale: 1.4f),
        new(82002, 0.3f, 1.35f, Fanned, Scale: 1.4f),
        new(82003, 0.5f, 0, Add<Bullet_Blade>),
        new(82004, 0.5f, 0, Add<Bullet_Blade>),
        new(82005, 0.45f, 0, Straight),
        new(80124, 0.16f, 0.6f, Straight, Scale: 1.3f),
        new(80125, 0.18f, 0.65f, Straight, Scale: 1.3f),
        new(80126, 0.4f, 0.8f, Straight),
        new(80127, 0.4f, 0.8f, Straight),
        new(80128, 0.4f, 0.8f, Straight),
        new(82006, 0.28f, 0.6f, Light<Homing_Missile>, Scale: 1.4f),
        new(80152, 0.24f, 2, Plasma),
        new(80153, 0.26f, 2, Plasma),
        new(80154, 0.3f, 1, Fanned, Scale: 1.3f),
        new(80005, 0.3f, 0.8f, Add<Bullet_Rocket>),
        new(86012, 0.14f, 0.4f, Straight, Scale: 1.6f),
        new(80014, 0.16f, 0.5f, Straight, Scale: 1.5f),
        new(86001, 0.3f, 0, Straight),
        new(86002, 0.3f, 0, Straight),
        new(86003, 0.3f, 0, Straight),
        new(86004, 0.3f, 0, Straight),
        new(80053, 0.3f, 0.7f, Straight),
        new(80086, 0.34f, 0.75f, Straight),
        new(80087, 0.38f, 0.8f, Straight),
        new(80016, 0.3f, 0.7f, Straight),
        new(80107, 0.34f, 0.75f, Straight),
        new(80017, 0.3f, 0.7f, Straight),
        new(80018, 0.34f, 0.75f, Straight),
        new(80019, 0.38f, 0.8f, Straight),
        new(86006, 0.3f, 0.7f, Straight, "80017"),
        new(86007, 0.34f, 0.75f, Straight, "80018"),
        new(86008, 0.38f, 0.8f, Straight, "80019"),
        new(86009, 0.3f, 0, Straight, "86002"),
        new(86010, 0.3f, 0, Straight, "86003"),
        new(86011, 0.3f, 0, Straight, "86004"),
        new(80004, 0.6f, 0, Straight) { HasTrail = true },
        new(80006, 0.45f, 0, Straight, "82005"),
        new(82011, 0.16f, 0.4f, Straight),
        new(82012, 0.2f, 0.45f, Straight),
    ];

    public static readonly Kind[] Enemy =
    [
        new(81001, 0.25f, 0, Straight, "pellet"),
        new(81002, 0.16f, 0.44f, Rotating, "bolt"),
        new(81003, 0.5f, 0, Straight, "orb"),
        new(81004, 0.14f, 0.5f, SpeedingUp, "spike"),
        new(81005, 0.3f, 0.4f, Add<Bullet_SlowDown>, "drifter"),
        new(81006, 0.26f, 0.4f, Add<Bullet_DropDown>, "dropper"),
        new(81007, 0.3f, 0, Curving, "swirl"),
        new(81008, 0.32f, 0, Add<Bullet_Reflex>, "bouncer"),
        new(81009, 0.4f, 0.2f, Weaving, "weaver"),
        new(81010, 0.24f, 0.7f, Add<Bullet_Rocket>, "rocket"),
        new(81011, 0.28f, 0.6f, Seeking, "seeker"),
        new(81012, 0.18f, 0, Straight, "fragment"),
        new(81013, 0.25f, 0, Add<Bullet_SineWave>, "pellet"),
        new(81014, 0.45f, 0, Add<Bullet_Static>, "orb"),
        new(81015, 0.4f, 0, Blooming, "drifter", 1.4f),
        new(81016, 0.45f, 0, Add<Bullet_EMP>, "orb", 1.2f),
        new(81017, 0.24f, 0.7f, Destructible, "rocket", 1.2f),

        new(80081, 0.24f, 1.6f, Sword, "sword"),
        new(80166, 0.3f, 0.9f, Straight, "bolt", 1.6f),
        new(81038, 0.24f, 0.7f, Rotating, "rocket"),
        new(80091, 0.24f, 0.7f, Rotating, "rocket"),
        new(80095, 0.3f, 0.6f, Aimed, "lightning"),
        new(80101, 0.16f, 0.44f, Straight, "lightning", 1.3f),
        new(80102, 0.3f, 0.6f, Add<Bullet_Held>, "spike", 1.4f),
        new(80133, 0.25f, 0, Straight, "pellet"),
        new(80135, 0.25f, 0, Straight, "pellet"),
        new(80136, 0.5f, 0, Straight, "orb"),
        new(80144, 0.5f, 0, Straight, "orb"),
        new(80145, 0.25f, 0, Straight, "pellet"),
        new(80130, 0.6f, 0, Straight, "orb", 1.3f),
        new(80129, 0.16f, 0.6f, Rotating, "spike", 1.3f),
        new(81125, 0.25f, 0, Straight, "pellet"),
        new(81126, 0.16f, 0.44f, Rotating, "bolt"),
        new(81127, 0.25f, 0, Straight, "pellet"),
        new(81128, 0.5f, 0, Straight, "orb"),
        new(81134, 0.25f, 0, Straight, "pellet"),
        new(80137, 0.25f, 0, Straight, "pellet"),
        new(80138, 0.16f, 0.44f, Rotating, "bolt"),
        new(80139, 0.25f, 0, Straight, "pellet"),
        new(80140, 0.16f, 0.44f, Rotating, "bolt"),
        new(81135, 0.25f, 0, Rotating, "pellet"),
        new(81136, 0.16f, 0.44f, Rotating, "bolt"),
        new(80034, 0.25f, 0, Straight, "pellet"),
        new(80035, 0.5f, 0, Straight, "orb"),
        new(80036, 0.25f, 0, Straight, "pellet"),
        new(80148, 0.28f, 0.6f, Add<Homing_Missile2>, "seeker", 1.2f),
        new(80112, 0.25f, 0, Straight, "pellet"),
        new(80113, 0.24f, 0.7f, Rotating, "rocket"),
    ];

    [Registers]
    static void Register()
    {
        foreach (var kind in Ally)
            Templates.Add(kind.Id, () => Build(kind, false));
        foreach (var kind in Enemy)
            Templates.Add(kind.Id, () => Build(kind, true));
    }

    static SceneObject Build(Kind kind, bool isEnemy)
    {
        var root = new SceneObject(kind.Id.ToString()) { Layer = Layer.Bullet };
        root.Add<ObjectPool>().id = kind.Id;
        AddCollider(root, kind);
        var bullet = kind.Motion(root);
        if (bullet is Bullet_Flight flight && !isEnemy)
            flight.checkPoints = kind.Points;

        var body = (kind.IsRail || kind.Spins ? new SceneObject("body", root) { Layer = root.Layer } : root).Add<Sprite>();
        body.Art = Assets.Get<Art>("bullets/" + (kind.Art ?? root.Name));
        if (kind.Scale != 1)
            body.Size = body.Art?.Size * kind.Scale;
        if (kind.HasTrail || bullet is Missile or Bullet_Rocket)
            AddTrail(root, kind, isEnemy);
        if (isEnemy)
            root.Add<SortGroup>().Order = EnemyBulletsOrder;
        else
        {
            body.Order = 1;
            body.Glow = 1;
            root.Add<PlayerLight>().body = body;
            if (kind.IsRail)
                root.Add<RailBolt>().body = body.Object;
            if (kind.Spins)
                body.Add<Spin>();
        }
        return root;
    }

    // Whatever steers draws its way, so that the eye can follow it.
    static void AddTrail(SceneObject root, Kind kind, bool isEnemy)
    {
        var trail = root.Add<Trail>();
        (trail.Art, trail.Color, trail.Width, trail.Life, trail.Glow) =
            (Assets.Get<Art>("effects/trail"), isEnemy ? hotTrail : coolTrail, kind.Width * (isEnemy ? 2.6f : 2), isEnemy ? 0.45f : 0.26f, 1);
    }

    static void AddCollider(SceneObject root, Kind kind)
    {
        if (kind.Height > 0)
            root.Add<BoxCollider>().Size = new Vector2(kind.Width, kind.Height);
        else
            root.Add<CircleCollider>().Radius = kind.Width / 2;
    }

    static Bullet_Object Add<T>(SceneObject root) where T : Bullet_Object, new() => root.Add<T>();
    static Bullet_Object Straight(SceneObject root) => root.Add<Bullet_Linearly>();

    static Bullet_Object Heavy(SceneObject root)
    {
        var bullet = root.Add<Bullet_Linearly>();
        bullet.idDestroyEfx = Effects.RailHit;
        return bullet;
    }

    // Missiles of the player come in salvos, so each explodes but little.
    static Bullet_Object Light<T>(SceneObject root) where T : Missile, new()
    {
        var missile = root.Add<T>();
        missile.allDestroyEffects = [91001];
        return missile;
    }

    // A fast fan that leaves backwards has to turn before it crosses the border behind the ship.
    static Bullet_Object Fanned(SceneObject root)
    {
        var missile = (Missile)Light<Homing_Missile>(root);
        missile.timeDelay = 0.1f;
        return missile;
    }

    static Bullet_Object Rotating(SceneObject root)
    {
        var bullet = root.Add<Bullet_Linearly>();
        bullet.rotate = true;
        return bullet;
    }

    static Bullet_Object Plasma(SceneObject root)
    {
        var bullet = root.Add<Bullet_Plasma>();
        bullet.delay = 0.3f;
        return bullet;
    }

    static Bullet_Object SpeedingUp(SceneObject root)
    {
        var bullet = root.Add<Bullet_SpeedUp>();
        bullet.delta = 6;
        bullet.maxSpeed = 14;
        return bullet;
    }

    static Bullet_Object Curving(SceneObject root)
    {
        var bullet = root.Add<Bullet_Curve>();
        bullet.randomCurve = true;
        return bullet;
    }

    static Bullet_Object Weaving(SceneObject root)
    {
        var bullet = root.Add<Bullet_Sine>();
        bullet.MoveSpeed = 4;
        return bullet;
    }

    static Bullet_Object Seeking(SceneObject root)
    {
        var bullet = root.Add<Homing_Missile>();
        bullet.lerpAngle = 2;
        bullet.isLocked = true;
        bullet.timeToBlock = 2;
        return bullet;
    }

    static Bullet_Object Destructible(SceneObject root)
    {
        var bullet = root.Add<Bullet_Linearly>();
        bullet.rotate = true;
        root.Layer = Layer.Enemy;
        root.Add<Bullet_Life>();
        root.Add<Obj_Collider>().rootTransform = root;
        return bullet;
    }

    static Bullet_Object Aimed(SceneObject root)
    {
        AddAimer(root);
        return Straight(root);
    }

    static Bullet_Object Sword(SceneObject root)
    {
        var bullet = root.Add<Bullet_Sword>();
        bullet.lookatPlayer = AddAimer(root);
        bullet.col2d = root.Get<Collider>();
        Rigs.Build("sword", root);
        bullet.animator = root.Get<Animator>();
        return bullet;
    }

    static Bullet_Object Blooming(SceneObject root)
    {
        var bullet = root.Add<Bullet_Flower>();
        var bloom = root.Add<Flower_Bloom>();
        bloom.numberFragment = 8;
        bloom.bltSpeed = 6;
        bloom.damage = 200;
        bloom.targetLayer = Layer.Player;
        Rigs.Build("flower", root);
        bullet.anim = root.Get<Animator>();
        return bullet;
    }

    // A bullet points with its upper side.
    static Enemy_LookAtPlayer AddAimer(SceneObject root)
    {
        var aimer = root.Add<Enemy_LookAtPlayer>();
        aimer.offsetAngle = -90;
        return aimer;
    }
}
