/*
 * Builds the templates of droids 101, 102 and 103. Each factory starts from Body, which gives the
 * parts that all three share, then adds a movement, a weapon and the child objects that these two
 * refer to. Arm and Barrels fit out the two droids with guns, while the flame droid is put
 * together in its own method.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>The three droids: one that fetches on a tether, one with a flame, one with two turrets.</summary>
static class DroidKinds
{
    const float ShieldSize = 0.8f, ShieldRadius = 1.22f;

    static readonly Color tether = Color.Hex("5CE3FF");

    [Registers]
    static void Register()
    {
        // A factory is handed over, not a finished object, so each call builds a tree of its own.
        Templates.Add(101, () => Fetcher(Body(101)));
        Templates.Add(102, () => Lantern(Body(102)));
        Templates.Add(103, () => Tower(Body(103)));
    }

    static SceneObject Body(int id)
    {
        var root = new SceneObject(id.ToString());
        // One number serves as the object's name, its pool id and the folder of its art, so the
        // three have to change together.
        root.Add<ObjectPool>().id = id;
        root.Add<Sub_Effect>();
        root.Add<SortGroup>();
        root.Add<Sprite>().Art = Assets.Get<Art>($"droids/{id}/body");
        return root;
    }

    static SceneObject Fetcher(SceneObject root)
    {
        var movement = root.Add<Droid_Movement1>();
        // Droid_Movement1 sets no layer of its own, unlike Droid_Movement2, whose constructor
        // picks enemies; without this line the droid would not look for items.
        movement.targetLayer = Layer.Item;
        var line = movement.lineRenderer = new SceneObject("tether", root).Add<Line>();
        line.Width = 0.06f;
        line.Color = line.EndColor = tether.WithAlpha(0.6f);
        line.Glow = 1;
        line.Order = -1;
        Arm(root.Add<Droid_Attack_1>(), Barrels(root, -0.22f, 0.22f), 82011, 14, new GunData(0.08f, 0.35f, 0.8f, 4, 0));
        return root;
    }

    static SceneObject Lantern(SceneObject root)
    {
        var movement = root.Add<Droid_Movement2>();
        var nozzle = new SceneObject("nozzle", root) { LocalPosition = new Vector3(0, 0.1f, 0) };
        // Only the nozzle is turned. The shield hangs on the root beside it and so does not follow
        // the aim.
        movement.parentRotates = [nozzle];

        ParticleJets.Add(nozzle, Layer.Enemy);
        var attack = root.Add<Droid_Attack_2>();
        attack.flameParticles = nozzle.Add<FlameParticles>();
        // Droid_Attack_2 switches this object on or off whenever it is enabled, depending on the
        // upgrade.
        var shield = attack.shieldObject = new SceneObject("shield", root) { Scale = new Vector2(ShieldSize) };
        var sphere = shield.Add<Sprite>();
        (sphere.Art, sphere.Glow, sphere.Color) = (Assets.Get<Art>("effects/shield"), 1, tether.WithAlpha(0.5f));
        shield.Add<CircleCollider>().Radius = ShieldRadius;
        shield.Add<BulletBreaker>().layerMask = Layer.Bullet;
        return root;
    }

    static SceneObject Tower(SceneObject root)
    {
        var movement = root.Add<Droid_Movement2>();
        var turret = new SceneObject("turret", root);
        movement.parentRotates = [turret];
        // The gun sits on the turret, so its barrels turn with the aim. It still finds the droid's
        // id for its damage, because it searches up through its parents.
        Arm(turret.Add<Droid_Attack_3>(), Barrels(turret, -0.16f, 0.16f), 82012, 18, new GunData(0.1f, 0.3f, 0.9f, 3, 0));
        return root;
    }

    static SceneObject Barrels(SceneObject on, params float[] sides)
    {
        // One child for each number given, all 0.55 ahead; -0.16 and 0.16 make a pair.
        var barrels = new SceneObject("barrels", on);
        foreach (var side in sides)
            new SceneObject("barrel", barrels) { LocalPosition = new Vector3(side, 0.55f, 0) };
        return barrels;
    }

    static void Arm(Droid_Attack gun, SceneObject barrels, int bullet, float speed, GunData rhythm)
    {
        gun.parentBarrels = barrels;
        gun.bltId = bullet;
        gun.bltSpeed = speed;
        gun.allGunDatas = [rhythm];
        gun.shootAudioClipName = AllClipName.Sfx_Shot1;
    }
}
