/*
 * Builds guns from a fixed table in which each named record holds a drawing, rhythm, barrels,
 * bullet, speed, sound and a factory for the gun component. Mount looks up the record, adds the
 * drawing and barrel objects, runs the factory and passes the result to the SetUp overload for its
 * type. Bullet guns read their rhythm and damage when they are enabled, so the object must stay
 * inactive until Mount returns. An unknown name throws in ArtOf and Mount; Has tells beforehand.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Combat;

/// <summary>The guns that enemies and parts of bosses carry, by name.</summary>
public static class GunPresets
{
    const float BaseDamage = 400, HardPauses = 0.75f, BarrelLength = 0.4f, WarningScale = 1.5f;

    /// <param name="Rhythm">Shots, time between them, reload, pause after a round, magazines of a round.</param>
    /// <param name="Barrels">Angle of each barrel, 180 is down, and how far it sits to the side.</param>
    sealed record Preset(string Name, string Art, Func<SceneObject, Component> Kind, (int Shots, float Shot, float Reload, float Round, int Mags) Rhythm,
        (float Angle, float Side)[] Barrels, int Bullet, float Speed, AllClipName Sound)
    {
        public float Damage { get; init; } = BaseDamage;
        public bool Aimed { get; init; }
    }

    /// <summary>
    /// For a Gun_Attack, no time between shots empties the magazine at once, 0 shots means one for
    /// each barrel, and with 0 magazines the round pause is never reached. In the first mode
    /// "stream" fires 5 shots 0.1 s apart, waits 1 s, fires 5 more and rests 3 s. A name used twice
    /// throws while the table is built.
    /// </summary>
    static readonly Dictionary<string, Preset> all = new Preset[]
    {
        new("single", "single", Plain, (1, 0, 2.2f, 0, 0), Fan(180), 81001, 6, AllClipName.Sfx_EnemyShoot1),
        new("twin", "twin", Plain, (0, 0, 2.4f, 0, 0), [(180, -0.14f), (180, 0.14f)], 81001, 6, AllClipName.Sfx_EnemyShoot2),
        new("fan3", "heavy", Plain, (0, 0, 2.5f, 0, 0), Fan(165, 180, 195), 81001, 6, AllClipName.Sfx_EnemyShoot3),
        new("fan5", "heavy", Plain, (0, 0, 2.5f, 0, 0), Fan(150, 165, 180, 195, 210), 81001, 6, AllClipName.Sfx_EnemyShoot4),
        new("stream", "twin", Plain, (5, 0.1f, 1, 3, 2), Fan(180), 81002, 8, AllClipName.Sfx_EnemyShoot5) { Aimed = true },
        new("ring", "ring", Ring, (12, 0, 2.5f, 0, 0), Fan(180), 81003, 5, AllClipName.Sfx_EnemyShoot7),
        new("spray", "heavy", Spray, (8, 0.08f, 2, 0, 0), Fan(180), 81001, 7, AllClipName.Sfx_EnemyShoot1),
        new("spikes", "heavy", Plain, (0, 0, 3, 0, 0), Fan(150, 180, 210), 81004, 4, AllClipName.Sfx_EnemyShoot9),
        new("drift", "heavy", Plain, (0, 0, 3, 0, 0), Fan(150, 180, 210), 81005, 9, AllClipName.Sfx_EnemyShoot8),
        new("swirl", "heavy", Plain, (0, 0, 3, 0, 0), Fan(150, 180, 210), 81007, 5, AllClipName.Sfx_EnemyShoot10),
        new("bounce", "heavy", Plain, (0, 0, 3, 0, 0), Fan(150, 180, 210), 81008, 7, AllClipName.Sfx_EnemyShoot11),
        new("weave", "heavy", Plain, (0, 0, 3, 0, 0), Fan(150, 180, 210), 81009, 4, AllClipName.Sfx_EnemyShoot12),
        new("side", "twin", Plain, (0, 0, 2.8f, 0, 0), Fan(90, -90), 81006, 8, AllClipName.Sfx_EnemyShoot13),
        new("rocket", "rocket", Rocket, (1, 0, 3.5f, 0, 0), Fan(180), 81010, 10, AllClipName.Sfx_EnemyShoot19),
        new("seeker", "rocket", Rocket, (1, 0, 3.5f, 0, 0), Fan(180), 81011, 6, AllClipName.Sfx_EnemyShoot20) { Damage = 600 },
        new("opener", "heavy", Opener, (0, 0, 0.5f, 3, 3), Fan(165, 180, 195), 81001, 7, AllClipName.Sfx_EnemyShoot3),
        new("laser", "laser", Laser, default, Fan(180), 0, 0, AllClipName.Sfx_EnemyShoot25) { Damage = 10 },
    }.ToDictionary(preset => preset.Name);

    public static IEnumerable<string> Names => all.Keys;
    public static bool Has(string name) => all.ContainsKey(name);

    /// <summary>The path of the drawing; with "-wreck" behind it that of the destroyed gun.</summary>
    public static string ArtOf(string name) => "parts/" + all[name].Art;

    /// <summary>Makes an object that is not active yet a gun of the enemy's side, with its barrels. Streams also aim by themselves.</summary>
    /// <param name="drawn">Whether it gets its drawing, which jerks back at each shot.</param>
    /// <param name="kind">Adds another gun than the preset's own, which shoots as that one does.</param>
    public static void Mount(string name, SceneObject on, GunType type = GunType.Auto, bool drawn = true, Func<SceneObject, Component>? kind = null)
    {
        var preset = all[name];
        var recoil = drawn ? Draw(preset, on) : null;
        var barrels = new SceneObject("barrels", on);
        // The order of the barrels counts, since guns address them by child index. The two of
        // "twin" both point down and sit 0.14 to either side, so their bullets start 0.28 apart.
        foreach (var (angle, side) in preset.Barrels)
            new SceneObject("barrel", barrels) { LocalAngle = angle, LocalPosition = (Maths.Up(angle) * BarrelLength + Maths.Right(angle) * side).WithZ() };
        // Added before the gun, because the laser's SetUp looks for this component on the same
        // object.
        if (preset.Aimed)
            on.Add<Enemy_LookAtPlayer>();

        // Subclasses land in the case of their base, so rings, sprays and rockets are set up as
        // Gun_Attack. A component of another type stays as its factory left it.
        switch ((kind ?? preset.Kind)(on))
        {
            case Gun_Attack gun: SetUp(gun, preset, barrels, type, recoil); break;
            case VolleyGun gun: SetUp(gun, preset, barrels, recoil); break;
            case Laser_Gun_Attack gun: SetUp(gun, preset, barrels.Child(0)); break;
        }
    }

    static void SetUp(Gun_Attack gun, Preset preset, SceneObject barrels, GunType type, Recoil? recoil)
    {
        gun.gunType = type;
        // OnCreate searches from here upwards for an ICanAttack; if it finds none, nothing holds
        // the gun back.
        gun.iCanAttackParent = gun;
        gun.parentBarrels = barrels;
        gun.allGunDatas = RhythmsOf(preset);
        gun.targetLayer = Layer.Player;
        gun.bltId = preset.Bullet;
        gun.bltSpeed = preset.Speed;
        gun.bltDamage = preset.Damage;
        gun.shootAudioClipName = preset.Sound;
        gun.recoil = recoil;
    }

    static void SetUp(VolleyGun gun, Preset preset, SceneObject barrels, Recoil? recoil)
    {
        // The same numbers read differently here: reload parts the volleys, magazines count the
        // volleys of a turn, and shots are ignored. "opener" fires 3 volleys 0.5 s apart, then
        // rests 3 s. Other volley guns keep their own pauses.
        if (gun is Machine_Gun_Attack machine)
            machine.allGunDatas = RhythmsOf(preset);
        // OnPhysics returns at once while this is false, and a volley gun has no GunType to start
        // it.
        gun.isAttack = true;
        gun.parentBarrels = barrels;
        gun.targetLayer = Layer.Player;
        gun.idBlt = preset.Bullet;
        gun.bltSpeed = preset.Speed;
        gun.damage = preset.Damage;
        gun.shootAudioClipName = preset.Sound;
        gun.recoil = recoil;
    }

    static void SetUp(Laser_Gun_Attack gun, Preset preset, SceneObject muzzle)
    {
        gun.fxScale = WarningScale;
        gun.plasmaPoint = muzzle;
        gun.targetLayer = Layer.Player;
        gun.damage = preset.Damage;
        gun.lookAtPlayer = gun.Get<Enemy_LookAtPlayer>();
    }

    static GunData[] RhythmsOf(Preset preset)
    {
        var (shots, shot, reload, round, mags) = preset.Rhythm;
        // The index is the difficulty mode. "twin" reloads in 2.4 s in mode 0 and in 2.4 * 0.75 =
        // 1.8 s in mode 1; from mode 2 on, Pick returns the first record again. Time between shots
        // is not shortened.
        return [new(shot, reload, round, mags, shots), new(shot, reload * HardPauses, round * HardPauses, mags, shots)];
    }

    static Recoil Draw(Preset preset, SceneObject on)
    {
        // A sibling of the barrels, so moving the drawing leaves the muzzles in place.
        var body = new SceneObject("gun", on);
        body.Add<Sprite>().Art = Assets.Get<Art>("parts/" + preset.Art);
        return body.Add<Recoil>();
    }

    static (float, float)[] Fan(params float[] angles) => [.. angles.Select(angle => (angle, 0f))];

    static Component Plain(SceneObject on) => on.Add<Gun_Attack>();
    static Component Rocket(SceneObject on) => on.Add<Rocket_Attack>();
    static Component Opener(SceneObject on) => on.Add<OnOffShield_Attack>();
    static Component Laser(SceneObject on) => on.Add<Laser_Gun_Attack>();

    static Component Ring(SceneObject on)
    {
        var gun = on.Add<Gun_Circle_Attack>();
        // Must equal the shots in the "ring" rhythm: OnCreate makes it a step of 360 / 12 = 30
        // degrees, and 12 shots then close the circle.
        gun.number = 12;
        return gun;
    }

    static Component Spray(SceneObject on) => on.Add<Gun_RandomAngle_Attack>();
}
