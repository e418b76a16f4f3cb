/*
 * Turns a layout into a tree of scene objects: a root with the Wave, markers for start and end,
 * and one child for each record. Make hands Build to Templates.Make as the factory, and Build
 * calls AddRecord for each record. Boosts, barriers and drops are finished there; the other verbs
 * get a Call_Data, which AddRecord fills before AddSpawner adds the points and the spawner that
 * suits the verb. Positions are local to their parent, so what hangs below a record counts from
 * that record's height.
 */
namespace Quorvane.Enemies;

/// <summary>Makes the objects of a layout.</summary>
public static class WaveBuilder
{
    const float MapSpeed = 1.4f, EntryHeight = -8, RoadAbove = 3, FarthestLowArrow = 3.4f;
    const float BossHeight = 5.4f, FlyingBossHeight = 12;

    /// <summary>It is active and stands at the origin; the map puts it in its place.</summary>
    public static Wave Make(WaveLayout layout, string name) => Templates.Make(() => Build(layout, name), name)!.Get<Wave>()!;

    static SceneObject Build(WaveLayout layout, string name)
    {
        var root = new SceneObject(name);
        var wave = root.Add<Wave>();
        wave.startPoint = new SceneObject("Start", root);
        AddMarker(new SceneObject("start", wave.startPoint) { LocalPosition = new Vector3(0, layout.Start, 0) }, SpawnTypes.StartWavePoint);
        wave.endPoint = new SceneObject("End", root) { LocalPosition = new Vector3(0, layout.Length, 0) };
        AddMarker(wave.endPoint, SpawnTypes.EndMapPoint);
        wave.endPoint.SetActive(false);
        foreach (var record in layout.Records)
            AddRecord(root, record);
        return root;
    }

    static void AddMarker(SceneObject on, SpawnTypes type)
    {
        AddCall(on).spawnType = type;
        on.Add<Spawner>();
    }

    /// <summary>
    /// The point and its data sit on the same object and are linked here; AddRecord later fetches
    /// the Call_Point again to hand it the warnings.
    /// </summary>
    static Call_Data AddCall(SceneObject on)
    {
        var data = on.Add<Call_Data>();
        on.Add<Call_Point>().dataScript = data;
        return data;
    }

    static void AddRecord(SceneObject root, WaveRecord record)
    {
        var on = new SceneObject(record.Verb.ToString(), root) { LocalPosition = new Vector3(0, record.Height, 0) };
        // These three verbs return early: they get no Call_Data, so enemies, pace and warnings of
        // such a record are not used.
        switch (record.Verb)
        {
            case Verb.Boost:
                AddRoadObject<Call_SpeedBoost>(on, record);
                return;
            case Verb.Barrier:
                AddRoadObject<Call_Barrier>(on, record);
                return;
            case Verb.Drop:
                // A drop has no point object of its own, so the object itself moves to the x of
                // the first point; the y of that point is ignored.
                on.LocalPosition = new Vector3(record.Points[0].Place.X, record.Height, 0);
                on.Add<Call_ItemRandom>().idSources = [.. record.Objects];
                return;
        }

        var data = AddCall(on);
        // The two lists run in parallel: entry i of listBringItems belongs to enemy i, so neither
        // may be filtered or sorted alone.
        data.listIdEnemies = [.. record.Enemies.ConvertAll(enemy => enemy.Id)];
        data.listBringItems = [.. record.Carries];
        data.rate = record.Every;
        // This must be set before AddSpawner, which hangs its points below it.
        data.parentPoints = new SceneObject("Points", on);
        AddSpawner(on, data, record);

        var warn = new SceneObject("Warn", on);
        // A warning at (5, -2) is drawn in to (3.4, -2), while one at (5, 2) stays where it is.
        on.Get<Call_Point>()!.warningPoints = [.. record.Warnings.ConvertAll(point => AddPoint(warn, BesideButtons(point.Place), point.Angle))];
    }

    // In the lower half an arrow at the edge would lie under the skill buttons, which stand on either side.
    static Vector2 BesideButtons(Vector2 place) => place.Y < 0 ? place with { X = Math.Clamp(place.X, -FarthestLowArrow, FarthestLowArrow) } : place;

    /// <summary>
    /// Needs one object id and one point in the record. The point lies RoadAbove higher than
    /// written: x = 2 at y = 0 becomes (2, 3) from the record's height.
    /// </summary>
    static void AddRoadObject<T>(SceneObject on, WaveRecord record) where T : Call_Barrier, new()
    {
        var caller = on.Add<T>();
        caller.idSource = record.Objects[0];
        caller.posSpawn = AddPoint(on, record.Points[0].Place + new Vector2(0, RoadAbove));
    }

    static void AddSpawner(SceneObject on, Call_Data data, WaveRecord record)
    {
        var points = data.parentPoints!;
        switch (record.Verb)
        {
            case Verb.Path:
                data.spawnType = SpawnTypes.Path;
                data.pathScript = on.Add<Trellmark>();
                data.pathScript.bezierPath = record.Path!;
                on.Add<Path_Spawner>();
                break;
            case Verb.Way:
                data.spawnType = SpawnTypes.Points;
                for (var i = 0; i < record.Lines.Length; i++)
                    // The markers have sunk by then.
                    AddWay(new SceneObject("line", points), record.Lines[i], MapSpeed * record.Every * i);
                on.Add<Waypoints_Spawner>();
                break;
            case Verb.Train:
                data.spawnType = SpawnTypes.Points;
                // A train has a single line, so its points hang directly below the parent, without
                // the group that a way puts between.
                AddWay(points, [.. record.Points.ConvertAll(point => point.Place)], 0);
                on.Add<PointToPoint_Spawner>();
                break;
            case Verb.Air:
                AddScreenPoints(points, record);
                on.Add<AirFree_Spawner>();
                break;
            case Verb.Boss:
                AddScreenPoints(points, record);
                var boss = on.Add<AirFree_Spawner>();
                boss.isBoss = true;
                // The first enemy alone decides the height, so a boss record needs at least one.
                boss.yBoss = HeightOf(record.Enemies[0].Name);
                break;
            case Verb.Pin:
                foreach (var point in record.Points)
                    AddPoint(points, point.Place, point.Angle);
                on.Add<PinMap_Spawner>();
                break;
            case Verb.Ground:
                // Angles are turned by a quarter here, unlike those of pins: 90 in the record
                // becomes 0, and 0 becomes -90.
                foreach (var point in record.Points)
                    AddPoint(points, point.Place, point.Angle - 90);
                on.Add<PinTerrain_Spawner>();
                break;
            default:
                // Only Rocket0 to Rocket3 get here, as AddRecord has dealt with boosts, barriers
                // and drops. A new verb without a case of its own would be taken for a rocket.
                data.spawnType = SpawnTypes.Rocket;
                foreach (var point in record.Points)
                    AddPoint(points, point.Place, point.Angle);
                // The difference is the value of TypeRocket: Rocket2 - Rocket0 = 2 is
                // AttackAfterCheck. So the four rocket verbs must stay side by side and in the
                // order of that enum.
                on.Add<Rocket_Spawner>().typeRocket = (TypeRocket)(record.Verb - Verb.Rocket0);
                break;
        }
    }

    // The first point becomes the entry above the second.
    static void AddWay(SceneObject group, Vector2[] line, float raised)
    {
        // The entry takes its x from the first place but its height from EntryHeight, so a line of
        // three places gives four points. An empty line would fail here.
        AddPoint(group, new Vector2(line[0].X, EntryHeight - Call_Point.SpawnHeight + raised));
        foreach (var place in line)
            AddPoint(group, place + new Vector2(0, raised - Call_Point.SpawnHeight));
    }

    static void AddScreenPoints(SceneObject points, WaveRecord record)
    {
        foreach (var point in record.Points)
            AddPoint(points, point.Place - new Vector2(0, Call_Point.SpawnHeight), point.Angle);
    }

    /// <summary>
    /// The object is returned because warnings and road objects keep a reference to it; the other
    /// callers only need it to hang below the parent.
    /// </summary>
    static SceneObject AddPoint(SceneObject parent, Vector2 place, float angle = 0) =>
        new("point", parent) { LocalPosition = place.WithZ(), LocalAngle = angle };

    /// <summary>Where a boss is released: those that fly in begin above the picture.</summary>
    public static float HeightOf(string boss) =>
        boss is "mini3" or "mini5" or "mini6" or "mini7" or "mini8" or "mini10" ? FlyingBossHeight : BossHeight;
}
