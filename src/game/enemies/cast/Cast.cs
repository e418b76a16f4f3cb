/*
 * Holds the table of ordinary enemies and answers questions about it. Each row becomes one
 * EnemyKind, built when the class is initialised, and the bosses of BossKinds are then joined to
 * the rows in an index keyed by name. Find reads that index and so knows both, while All and
 * AllIgnoredBy see the rows alone. AllIgnoredBy collects the ids of rows that share at least one
 * flag with the asker, in a new set on every call. Turret and Aimed are shorthand for guns in the
 * rows, and the bare names in Extras and IgnoredBy come from the static usings.
 */
using System.Linq;
using Quorvane.Bosses;
using static Quorvane.Enemies.EnemyExtras;
using static Quorvane.Enemies.Ignorer;

namespace Quorvane.Enemies;

/// <summary>All ordinary enemies, one row each. Layouts call them by name.</summary>
public static class Cast
{
    /// <summary>
    /// Short names for the movers that the rows use most; the rarer ones, such as Mover.Hover, are
    /// written out. Movers can be combined as flags: the fighter has Way | Path. Rows with Pin or
    /// Air give 0 as the number after the mover.
    /// </summary>
    const Mover Way = Mover.Way, Path = Mover.Path, Pin = Mover.Pin, Air = Mover.Air;
    /// <summary>
    /// Stands in the fourth column for the crate, the mount and all boss entries. The other rows
    /// hold 0 to 70 there, and 0 is an ordinary value, as for the dart and the scout, so it can't
    /// serve as the mark. A plain test whether a count has reached this number would pass for -1 at
    /// any count from 0 up, so a reader has to tell it apart first.
    /// </summary>
    const int Never = -1;
    /// <summary>
    /// A large but finite amount for the third column, about 179 times the 560000 of the titan, the
    /// highest other value there. Floats of this size lie 8 apart, so in float arithmetic taking
    /// away less than 4 leaves the amount as it was. Every row that uses it also sets IsWall,
    /// except the grille.
    /// </summary>
    const float Indestructible = 1e8f;

    /// <summary>
    /// Must stay above byName: static initialisers run in the order of the text, and byName reads
    /// this array. Names must be unique, among the rows and against the rigs of the bosses, since
    /// ToDictionary throws on a repeated key and the whole class would then fail to initialise; a
    /// repeated id isn't noticed here. A gun may be a bare preset name, which converts to a Mount,
    /// so the siege can mix both forms. IgnoredBy = ~Drones means everyone but drones:
    /// AllIgnoredBy(Drones) leaves out the jelly and the mine.
    /// </summary>
    static readonly EnemyKind[] all =
    [
        // Small machines that come in numbers.
        new(30003, "dart", 650, 0, Path, 2),
        new(30021, "needle", 1000, 2, Path, 2.5f) { Scale = 0.9f },
        new(31017, "swift", 15000, 20, Path, 2.2f, "spikes") { Scale = 1.1f },
        new(33005, "ram", 28000, 30, Way, 3) { Scale = 1.25f, Armor = 150 },
        new(30000, "scout", 2400, 0, Way, 2, "single"),
        new(34001, "interceptor", 2500, 2, Way, 2.5f, "single"),
        new(31010, "juggler", 15000, 16, Way, 1.8f, "bounce") { Scale = 1.15f },
        new(30002, "fighter", 5000, 1, Way | Path, 2, "twin"),
        new(34002, "striker", 3500, 4, Way, 2.3f, "fan3"),
        new(31018, "hornet", 25000, 24, Way, 2, "seeker") { Scale = 1.1f },
        new(31019, "ghost", 15000, 36, Path, 1.9f, "swirl") { Scale = 1.1f },
        new(30011, "wasp", 4800, 5, Path, 1.7f, "spikes"),
        new(31006, "swirler", 32000, 26, Way, 1.4f, "swirl") { Scale = 1.3f },
        new(31016, "weaver", 48000, 42, Way, 1.4f, "weave") { Scale = 1.4f },

        // Gun platforms.
        new(30001, "gunship", 8000, 3, Way, 1.8f, Turret("fan3", 0, 0)) { Armor = 100 },
        new(31002, "corvette", 20000, 10, Path, 1.6f, Turret("fan3", 0, 0)) { Scale = 1.05f },
        new(31004, "minelayer", 31000, 18, Way, 1.4f, Turret("drift", 0, 0)) { Scale = 1.1f },
        new(31005, "gunboat", 40000, 22, Way, 1.4f, new("twin", 0, -0.5f), Turret("stream", 0, 0)) { Scale = 1.15f },
        new(30004, "bomber", 15000, 8, Way, 1.5f, "ring") { Armor = 50, Extras = [Burst] },
        new(30023, "sprayer", 15000, 14, Way, 1.6f, "spray"),
        new(30012, "burster", 5800, 40, Way, 2) { Extras = [Kamikaze] },
        new(34003, "trooper", 20000, 12, Way, 1.8f, "spray") { Armor = 50 },
        new(34004, "dragoon", 20000, 16, Way, 1.8f, "fan3") { Armor = 50 },
        new(33002, "guard", 36000, 20, Way, 1.4f, "fan3") { Armor = 50, Scale = 1.1f },
        new(33003, "knight", 48000, 28, Way, 1.2f, "stream") { Armor = 100, Scale = 1.15f },
        new(33004, "aegis", 48000, 34, Way, 1.2f, "twin") { Scale = 1.15f, Extras = [Plate] },
        new(31007, "bulwark", 48000, 28, Way, 1.2f, "opener") { Scale = 1.2f, Extras = [Cover] },
        new(30013, "lancer", 62000, 32, Way, 1.2f, new Mount("laser", 0, -0.9f)),
        new(31013, "sniper", 58000, 38, Way, 1.2f, new Mount("laser", 0, -0.9f)) { Scale = 1.05f },
        new(31015, "siege", 75000, 48, Path, 0.8f, new Mount("seeker", 0, -0.9f), "fan5") { Scale = 1.2f },

        // Heavy machines.
        new(30005, "cruiser", 30000, 12, Path, 1, Turret("stream", 0, -0.46f)) { Extras = [Shake] },
        new(30025, "destroyer", 40000, 20, Path, 1, Turret("fan3", 0, 0.54f), Turret("stream", 0, -0.46f)) { Scale = 1.1f, Extras = [Shake] },
        new(30006, "frigate", 68000, 30, Path, 0.8f, Turret("fan5", 0, 0.54f), Turret("stream", 0, -0.46f)) { Scale = 1.2f, Extras = [Shake] },
        new(31008, "broadside", 53000, 30, Path, 1, Turret("side", 0, 0.54f), Turret("side", 0, -0.46f)) { Scale = 1.15f },
        new(30028, "dreadnought", 130000, 50, Path, 0.7f, Turret("ring", 0, 0.54f), Turret("fan5", 0, -0.46f)) { Scale = 1.5f, Extras = [Shake, Gold] },
        new(30008, "carrier", 80000, 15, Way, 0.8f) { Extras = [Carrier] },
        new(30014, "hulk", 88800, 45, Path, 0.8f, new Mount("spray", 0, -0.8f)) { Extras = [Plate] },
        new(31011, "freighter", 160000, 35, Path, 0.7f) { IgnoredBy = Missions, Extras = [Gold] },
        new(36001, "leviathan", 500000, 50, Path, 0.6f, Turret("ring", 0, 0.91f), Turret("ring", 0, -0.38f)) { Extras = [Gold, Harmless] },
        new(36002, "titan", 560000, 60, Path, 0.6f, Turret("fan5", 0, 0.88f), Turret("rocket", 0, -0.67f)) { Extras = [Gold] },
        new(36003, "colossus", 400000, 55, Path, 0.7f, Turret("stream", -1.06f, 0.44f), Turret("stream", 1.06f, 0.44f)) { Extras = [Gold, Plate] },
        new(36004, "behemoth", 480000, 70, Path, 0.6f, Turret("laser", 0, -0.48f), Turret("spray", 0, 1.07f)) { Extras = [Gold] },
        new(38001, "courier", 7200, 2, Way, 1.6f) { IgnoredBy = Missions },

        new(38002, "crate", 0, Never, Way, 0.8f) { IgnoredBy = Everyone, Extras = [Supply] },

        // Those that hover, chase or dive.
        new(30018, "copter", 32000, 15, Mover.Hover, 2, Turret("stream", 0, 0.1f)) { Extras = [Helicopter] },
        new(30027, "gyro", 35000, 22, Mover.Hover, 2, Turret("rocket", 0, 0.1f)) { Scale = 1.1f, Extras = [Helicopter] },
        new(30030, "jelly", 7150, 25, Air, 0) { IgnoredBy = ~Drones, Scale = 0.8f, Explosions = [91013], DiesSlowly = true, Extras = [Jelly] },
        new(30059, "volt", 12000, 30, Air, 0) { Scale = 0.8f, Explosions = [91013], Extras = [Volt] },
        new(30017, "missile", 2400, 6, Mover.Rocket0, 4) { Extras = [Rocket(TypeRocket.MoveInThenCheckPlayer)] },
        new(30019, "torpedo", 2400, 6, Mover.Rocket1, 4) { Extras = [Rocket(TypeRocket.AttackAfterEffect)] },
        new(30024, "hunter", 1500, 8, Mover.Rocket2, 4) { Extras = [Rocket(TypeRocket.AttackAfterCheck)] },
        new(30058, "javelin", 1500, 12, Mover.Rocket3, 4) { Extras = [Rocket(TypeRocket.AttackAfterEffectHasAngle)] },

        // What stands on the ground and shoots.
        new(30007, "turret", 18000, 3, Pin, 0, Turret("stream", 0, 0)) { Armor = 50 },
        new(30022, "sentry", 12500, 5, Pin, 0, Aimed("twin")) { Armor = 50 },
        new(30010, "bastion", 68888, 35, Pin, 0, Turret("ring", 0, 0.37f), Turret("stream", 0, -0.45f)),
        new(30020, "battery", 55000, 25, Pin, 0, Turret("seeker", -0.55f, 0), Turret("seeker", 0.55f, 0)),
        new(30026, "launcher", 22000, 18, Pin, 0, Aimed("rocket")),
        new(31009, "howitzer", 58000, 33, Pin, 0, Turret("ring", 0, 0)),
        new(31012, "station", 186000, 45, Pin, 0, Turret("ring", 0, 0)) { IgnoredBy = Missions, Extras = [Gold] },
        new(31014, "silo", 86000, 40, Pin, 0, Turret("rocket", -0.39f, -0.06f), Turret("rocket", 0.39f, -0.06f)) { IgnoredBy = Missions },
        new(31003, "mount", 22000, Never, Pin, 0, Turret("stream", 0, 0)),

        // What lies in the way.
        new(30009, "mine", 9000, 10, Pin, 0) { IgnoredBy = ~Drones, Body = 0.9f, Explosions = [91012], Extras = [Sleeper] },
        new(30015, "wreck", 19800, 3, Pin, 0) { IgnoredBy = Everyone, Extras = [Coin, Solid, Bump] },
        new(30016, "rock", 19800, 3, Pin, 0) { IgnoredBy = Everyone, Armor = 100, Extras = [Burst, Solid, Bump] },
        new(30029, "buoy", 10000, 6, Pin, 0) { IgnoredBy = Everyone, Armor = 100, Extras = [Swing(1.6f, 3.2f), Bump] },
        new(30031, "boulder", 20000, 20, Pin, 0) { IgnoredBy = ~Missiles, Scale = 1.2f, Extras = [Roll, Solid, Bump] },
        new(30032, "thorn", 20000, 25, Pin, 0) { IgnoredBy = Everyone, Extras = [Spin(40), Lethal] },
        new(30033, "grille", Indestructible, 30, Pin, 0) { IgnoredBy = Everyone, Extras = [Lethal] },
        new(30034, "slab", Indestructible, 14, Pin, 0) { IgnoredBy = Everyone, IsWall = true, Extras = [SlideAside] },
        new(30035, "rotor", Indestructible, 24, Pin, 0) { IgnoredBy = Everyone, Body = 0.3f, IsWall = true, Extras = [Blades] },
        new(30036, "fence", Indestructible, 34, Pin, 0) { IgnoredBy = Everyone, IsWall = true, Extras = [Fence] },
        new(30037, "vent", Indestructible, 44, Pin, 0) { IgnoredBy = Everyone, IsWall = true, Extras = [Vent] },
        new(30038, "drum", 15500, 12, Pin, 0) { IgnoredBy = Everyone, Explosions = [91012], Extras = [Bomb, Solid, Bump] },
        new(30039, "ruin", 300000, 40, Pin, 0) { IgnoredBy = Everyone, Extras = [Gold, Bump] },
        new(30040, "pillar", 255500, 40, Pin, 0, Turret("single", 0, 0)) { IgnoredBy = Everyone, Scale = 1.2f },
        new(30041, "dome", Indestructible, 54, Pin, 0, Turret("stream", 0, 0)) { IgnoredBy = Everyone, IsWall = true },

        // Machines of the road. Missions would count them, so no campaign layout lists one.
        new(30042, "piston", Indestructible, 20, Pin, 0) { IsWall = true, Extras = [Thrust] },
        new(30043, "crusher", Indestructible, 30, Pin, 0) { IsWall = true, Extras = [Jaws] },
        new(30044, "pendulum", Indestructible, 20, Pin, 0) { IsWall = true, Extras = [Swing(2.6f, 2.6f), Hazard(0.8f)] },
        new(30045, "sawrail", Indestructible, 30, Pin, 0) { IsWall = true, Extras = [Swing(3, 4), Spin(360), Hazard(0.8f)] },
        new(30046, "coil", Indestructible, 25, Pin, 0) { IsWall = true, Extras = [Arc] },
        new(30047, "beacon", Indestructible, 40, Pin, 0) { IsWall = true, Extras = [TurningLaser] },
        new(30048, "mortar", Indestructible, 25, Pin, 0, Turret("rocket", 0, 0)) { IsWall = true },
        new(30049, "whirl", Indestructible, 35, Pin, 0, Turret("ring", 0, 0)) { IsWall = true },
        new(30050, "shutter", Indestructible, 20, Pin, 0) { IsWall = true, Extras = [SlideAside] },
        new(30051, "turbine", Indestructible, 35, Pin, 0, "swirl") { IsWall = true, Extras = [Spin(120)] },
        new(30052, "grinder", Indestructible, 25, Pin, 0) { IsWall = true, Extras = [Swing(1.2f, 3), Hazard(0.9f)] },
        new(30053, "flank", Indestructible, 30, Pin, 0, Turret("side", 0, 0)) { IsWall = true },
        new(30054, "nest", Indestructible, 45, Pin, 0) { IsWall = true, Extras = [Carrier] },
        new(30055, "sweeper", Indestructible, 40, Pin, 0, Aimed("laser")) { IsWall = true },
        new(30056, "bunker", Indestructible, 20, Pin, 0, Turret("fan5", 0, 0)) { IsWall = true },
        new(30057, "idol", Indestructible, 45, Pin, 0, Turret("weave", 0, 0)) { IsWall = true },
    ];

    // The templates of bosses are their own; layouts only need their names.
    static readonly Dictionary<string, EnemyKind> byName =
        all.Concat(BossKinds.All.Select(boss => new EnemyKind(boss.Id, boss.Rig, 0, Never, Mover.Boss, 0))).ToDictionary(kind => kind.Name);

    /// <summary>
    /// The rows in the order of the table, without the boss entries that Find can return. It is the
    /// array itself and not a copy, so what it holds is shared by all callers. Code that needs
    /// bosses too has to go through Find or BossKinds.
    /// </summary>
    public static IReadOnlyList<EnemyKind> All => all;

    /// <summary>An enemy by the name that layouts use; null when there is none.</summary>
    public static EnemyKind? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>The pool ids of what one of these passes over.</summary>
    public static HashSet<int> AllIgnoredBy(Ignorer who) => [.. all.Where(kind => (kind.IgnoredBy & who) != 0).Select(kind => kind.Id)];

    /// <summary>
    /// A gun at a chosen place with Drawn set, which bare preset names and plain new Mount rows
    /// leave at its default. Several on one enemy are told apart by their offsets: the silo has two
    /// rocket turrets at x -0.39 and 0.39, both at y -0.06.
    /// </summary>
    static Mount Turret(string preset, float x, float y) => new(preset, x, y) { Drawn = true };
    /// <summary>
    /// Differs from Turret in the fourth argument, true here, and in its place, which is fixed at
    /// the centre. The sentry, the launcher and the sweeper use it, each as its only gun; a second
    /// one on the same enemy would lie exactly on the first, so an aimed gun off the centre needs a
    /// Mount written out in its row.
    /// </summary>
    static Mount Aimed(string preset) => new(preset, 0, 0, true) { Drawn = true };
}
