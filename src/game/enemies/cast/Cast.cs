using System.Linq;
using Quorvane.Bosses;
using static Quorvane.Enemies.EnemyExtras;

namespace Quorvane.Enemies;

/// <summary>All ordinary enemies, one row each. Layouts call them by name.</summary>
public static class Cast
{
    const Mover Way = Mover.Way, Path = Mover.Path, Pin = Mover.Pin, Air = Mover.Air;
    const int Never = -1;

    static readonly EnemyKind[] all =
    [
        // Small machines that come in numbers.
        new(30003, "dart", 0, Path, 2),
        new(30021, "needle", 2, Path, 2.5f) { Scale = 0.9f },
        new(31017, "swift", 20, Path, 2.2f, "spikes") { Scale = 1.1f },
        new(33005, "ram", 30, Way, 3) { Scale = 1.25f, Armor = 150 },
        new(30000, "scout", 0, Way, 2, "single"),
        new(34001, "interceptor", 2, Way, 2.5f, "single"),
        new(31010, "juggler", 16, Way, 1.8f, "bounce") { Scale = 1.15f },
        new(30002, "fighter", 1, Way | Path, 2, "twin"),
        new(34002, "striker", 4, Way, 2.3f, "fan3"),
        new(31018, "hornet", 24, Way, 2, "seeker") { Scale = 1.1f },
        new(31019, "ghost", 36, Path, 1.9f, "swirl") { Scale = 1.1f },
        new(30011, "wasp", 5, Path, 1.7f, "spikes"),
        new(31006, "swirler", 26, Way, 1.4f, "swirl") { Scale = 1.3f },
        new(31016, "weaver", 42, Way, 1.4f, "weave") { Scale = 1.4f },

        // Gun platforms.
        new(30001, "gunship", 3, Way, 1.8f, Turret("fan3", 0, 0)) { Armor = 100 },
        new(31002, "corvette", 10, Path, 1.6f, Turret("fan3", 0, 0)) { Scale = 1.05f },
        new(31004, "minelayer", 18, Way, 1.4f, Turret("drift", 0, 0)) { Scale = 1.1f },
        new(31005, "gunboat", 22, Way, 1.4f, new("twin", 0, -0.5f), Turret("stream", 0, 0)) { Scale = 1.15f },
        new(30004, "bomber", 8, Way, 1.5f, "ring") { Armor = 50, Extras = [Burst] },
        new(30023, "sprayer", 14, Way, 1.6f, "spray"),
        new(30012, "burster", 40, Way, 2) { Extras = [Kamikaze] },
        new(34003, "trooper", 12, Way, 1.8f, "spray") { Armor = 50 },
        new(34004, "dragoon", 16, Way, 1.8f, "fan3") { Armor = 50 },
        new(33002, "guard", 20, Way, 1.4f, "fan3") { Armor = 50, Scale = 1.1f },
        new(33003, "knight", 28, Way, 1.2f, "stream") { Armor = 100, Scale = 1.15f },
        new(33004, "aegis", 34, Way, 1.2f, "twin") { Scale = 1.15f, Extras = [Plate] },
        new(31007, "bulwark", 28, Way, 1.2f, "opener") { Scale = 1.2f, Extras = [Cover] },
        new(30013, "lancer", 32, Way, 1.2f, new Mount("laser", 0, -0.9f)),
        new(31013, "sniper", 38, Way, 1.2f, new Mount("laser", 0, -0.9f)) { Scale = 1.05f },
        new(31015, "siege", 48, Path, 0.8f, new Mount("seeker", 0, -0.9f), "fan5") { Scale = 1.2f },

        // Heavy machines.
        new(30005, "cruiser", 12, Path, 1, Turret("stream", 0, -0.46f)) { Extras = [Shake] },
        new(30025, "destroyer", 20, Path, 1, Turret("fan3", 0, 0.54f), Turret("stream", 0, -0.46f)) { Scale = 1.1f, Extras = [Shake] },
        new(30006, "frigate", 30, Path, 0.8f, Turret("fan5", 0, 0.54f), Turret("stream", 0, -0.46f)) { Scale = 1.2f, Extras = [Shake] },
        new(31008, "broadside", 30, Path, 1, Turret("side", 0, 0.54f), Turret("side", 0, -0.46f)) { Scale = 1.15f },
        new(30028, "dreadnought", 50, Path, 0.7f, Turret("ring", 0, 0.54f), Turret("fan5", 0, -0.46f)) { Scale = 1.5f, Extras = [Shake, Gold] },
        new(30008, "carrier", 15, Way, 0.8f) { Extras = [Carrier] },
        new(30014, "hulk", 45, Path, 0.8f, new Mount("spray", 0, -0.8f)) { Extras = [Plate] },
        new(31011, "freighter", 35, Path, 0.7f) { Extras = [Gold] },
        new(36001, "leviathan", 50, Path, 0.6f, Turret("ring", 0, 0.91f), Turret("ring", 0, -0.38f)) { Extras = [Gold, Harmless] },
        new(36002, "titan", 60, Path, 0.6f, Turret("fan5", 0, 0.88f), Turret("rocket", 0, -0.67f)) { Extras = [Gold] },
        new(36003, "colossus", 55, Path, 0.7f, Turret("stream", -1.06f, 0.44f), Turret("stream", 1.06f, 0.44f)) { Extras = [Gold, Plate] },
        new(36004, "behemoth", 70, Path, 0.6f, Turret("laser", 0, -0.48f), Turret("spray", 0, 1.07f)) { Extras = [Gold] },
        new(38001, "courier", 2, Way, 1.6f),

        new(38002, "crate", Never, Way, 0.8f) { Extras = [Supply] },

        // Those that hover, chase or dive.
        new(30018, "copter", 15, Mover.Hover, 2, Turret("stream", 0, 0.1f)) { Extras = [Helicopter] },
        new(30027, "gyro", 22, Mover.Hover, 2, Turret("rocket", 0, 0.1f)) { Scale = 1.1f, Extras = [Helicopter] },
        new(30030, "jelly", 25, Air, 0) { Scale = 0.8f, Explosions = [91013], DiesSlowly = true, Extras = [Jelly] },
        new(30059, "volt", 30, Air, 0) { Scale = 0.8f, Explosions = [91013], Extras = [Volt] },
        new(30017, "missile", 6, Mover.Rocket0, 4) { Extras = [Rocket(TypeRocket.MoveInThenCheckPlayer)] },
        new(30019, "torpedo", 6, Mover.Rocket1, 4) { Extras = [Rocket(TypeRocket.AttackAfterEffect)] },
        new(30024, "hunter", 8, Mover.Rocket2, 4) { Extras = [Rocket(TypeRocket.AttackAfterCheck)] },
        new(30058, "javelin", 12, Mover.Rocket3, 4) { Extras = [Rocket(TypeRocket.AttackAfterEffectHasAngle)] },

        // What stands on the ground and shoots.
        new(30007, "turret", 3, Pin, 0, Turret("stream", 0, 0)) { Armor = 50 },
        new(30022, "sentry", 5, Pin, 0, Aimed("twin")) { Armor = 50 },
        new(30010, "bastion", 35, Pin, 0, Turret("ring", 0, 0.37f), Turret("stream", 0, -0.45f)),
        new(30020, "battery", 25, Pin, 0, Turret("seeker", -0.55f, 0), Turret("seeker", 0.55f, 0)),
        new(30026, "launcher", 18, Pin, 0, Aimed("rocket")),
        new(31009, "howitzer", 33, Pin, 0, Turret("ring", 0, 0)),
        new(31012, "station", 45, Pin, 0, Turret("ring", 0, 0)) { Extras = [Gold] },
        new(31014, "silo", 40, Pin, 0, Turret("rocket", -0.39f, -0.06f), Turret("rocket", 0.39f, -0.06f)),
        new(31003, "mount", Never, Pin, 0, Turret("stream", 0, 0)),

        // What lies in the way.
        new(30009, "mine", 10, Pin, 0) { Body = 0.9f, Explosions = [91012], Extras = [Sleeper] },
        new(30015, "wreck", 3, Pin, 0) { Extras = [Coin, Solid, Bump] },
        new(30016, "rock", 3, Pin, 0) { Armor = 100, Extras = [Burst, Solid, Bump] },
        new(30029, "buoy", 6, Pin, 0) { Armor = 100, Extras = [Swing(1.6f, 3.2f), Bump] },
        new(30031, "boulder", 20, Pin, 0) { Scale = 1.2f, Extras = [Roll, Solid, Bump] },
        new(30032, "thorn", 25, Pin, 0) { Extras = [Spin(40), Lethal] },
        new(30033, "grille", 30, Pin, 0) { Extras = [Lethal] },
        new(30034, "slab", 14, Pin, 0) { IsWall = true, Extras = [SlideAside] },
        new(30035, "rotor", 24, Pin, 0) { Body = 0.3f, IsWall = true, Extras = [Blades] },
        new(30036, "fence", 34, Pin, 0) { IsWall = true, Extras = [Fence] },
        new(30037, "vent", 44, Pin, 0) { IsWall = true, Extras = [Vent] },
        new(30038, "drum", 12, Pin, 0) { Explosions = [91012], Extras = [Bomb, Solid, Bump] },
        new(30039, "ruin", 40, Pin, 0) { Extras = [Gold, Bump] },
        new(30040, "pillar", 40, Pin, 0, Turret("single", 0, 0)) { Scale = 1.2f },
        new(30041, "dome", 54, Pin, 0, Turret("stream", 0, 0)) { IsWall = true },

        // Machines of the road. Missions would count them, so no campaign layout lists one.
        new(30042, "piston", 20, Pin, 0) { IsWall = true, Extras = [Thrust] },
        new(30043, "crusher", 30, Pin, 0) { IsWall = true, Extras = [Jaws] },
        new(30044, "pendulum", 20, Pin, 0) { IsWall = true, Extras = [Swing(2.6f, 2.6f), Hazard(0.8f)] },
        new(30045, "sawrail", 30, Pin, 0) { IsWall = true, Extras = [Swing(3, 4), Spin(360), Hazard(0.8f)] },
        new(30046, "coil", 25, Pin, 0) { IsWall = true, Extras = [Arc] },
        new(30047, "beacon", 40, Pin, 0) { IsWall = true, Extras = [TurningLaser] },
        new(30048, "mortar", 25, Pin, 0, Turret("rocket", 0, 0)) { IsWall = true },
        new(30049, "whirl", 35, Pin, 0, Turret("ring", 0, 0)) { IsWall = true },
        new(30050, "shutter", 20, Pin, 0) { IsWall = true, Extras = [SlideAside] },
        new(30051, "turbine", 35, Pin, 0, "swirl") { IsWall = true, Extras = [Spin(120)] },
        new(30052, "grinder", 25, Pin, 0) { IsWall = true, Extras = [Swing(1.2f, 3), Hazard(0.9f)] },
        new(30053, "flank", 30, Pin, 0, Turret("side", 0, 0)) { IsWall = true },
        new(30054, "nest", 45, Pin, 0) { IsWall = true, Extras = [Carrier] },
        new(30055, "sweeper", 40, Pin, 0, Aimed("laser")) { IsWall = true },
        new(30056, "bunker", 20, Pin, 0, Turret("fan5", 0, 0)) { IsWall = true },
        new(30057, "idol", 45, Pin, 0, Turret("weave", 0, 0)) { IsWall = true },
    ];

    // The templates of bosses are their own; layouts only need their names.
    static readonly Dictionary<string, EnemyKind> byName =
        all.Concat(BossKinds.All.Select(boss => new EnemyKind(boss.Id, boss.Rig, Never, Mover.Boss, 0))).ToDictionary(kind => kind.Name);

    public static IReadOnlyList<EnemyKind> All => all;

    /// <summary>An enemy by the name that layouts use; null when there is none.</summary>
    public static EnemyKind? Find(string name) => byName.GetValueOrDefault(name);

    static Mount Turret(string preset, float x, float y) => new(preset, x, y) { Drawn = true };
    static Mount Aimed(string preset) => new(preset, 0, 0, true) { Drawn = true };
}
