/*
 * Registers a builder for each map of the game and assembles the map when its template is made.
 * Build creates the root with its MapController, then adds scenery from the theme's file, a veil
 * over it, and the road on which layouts, boost and gate travel. The helpers hand their layers to
 * the controller, which does the scrolling. Scenery draws its numbers from a stream seeded by
 * theme and variant, so the same map gets the same numbers each time.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Makes all maps from the ten themes: a variant has its region, its own order of landmarks and its tint.</summary>
public static class TerrainBuilder
{
    const float TileHeight = 20.48f, FieldWidth = 2 * Field.Side, FarWidth = 1.08f;

    // Exact, so that landmarks don't slide over a ground of their own speed.
    const float LoopPerUnit = 1 / (MapController.LoopScale * TileHeight);
    const float GroundSpeed = 1.4f, WaveSpeed = 2, GateSpeed = 16, Veil = 0.14f, FightVeil = 0.3f, CloudAlpha = 0.1f;
    /// <summary>
    /// Themes count from 0, so 7 and 8 are the two without ground.
    /// </summary>
    const int Themes = 10, Variants = 10, TileCount = 3, ChallengeVariant = 5, FightVariant = 9, FirstWithoutGround = 7, LastWithoutGround = 8;

    // The darkest colour of each theme.
    static readonly Color[] veils =
    [
        Color.Hex("04142A"), Color.Hex("19141F"), Color.Hex("0C1B30"), Color.Hex("05170F"), Color.Hex("04191E"),
        Color.Hex("120C13"), Color.Hex("0D1126"), Color.Hex("0C0A1E"), Color.Hex("08061A"), Color.Hex("100C12"),
    ];

    [Registers]
    static void Register()
    {
        for (var i = 0; i < Themes * Variants; i++)
        {
            // A for loop has a single i for all its lambdas, and they run after the loop has
            // ended, so each needs a copy. Map 47, for example, becomes theme 4, variant 7.
            var map = i;
            Templates.Add($"Datas/Maps/Terrains/Map-{i:0000}", () => Build(map / Variants, map % Variants, Veil));
        }
        // Only themes 0 to 7 have a boss map. Their heavier veil also keeps clouds away, as
        // BuildScenery checks for it.
        for (var i = 0; i < 8; i++)
        {
            var theme = i;
            Templates.Add($"Datas/Maps/Map_FightBosses/Map-{i:0000}", () => Build(theme, FightVariant, FightVeil));
        }
        for (var i = 0; i < Themes; i++)
        {
            var theme = i;
            Templates.Add($"Datas/Maps/Map_Challange/Map-{i:0000}", () => Build(theme, ChallengeVariant, Veil));
        }
    }

    public static SceneObject Build(int theme, int variant, float veil)
    {
        var root = new SceneObject($"Map {theme}-{variant}");
        var map = root.Add<MapController>();
        // The first layout is put here; the controller then moves this point up by the length of
        // each one it adds.
        map.startPosition = new Vector3(0, 13, 0);
        map.hasGround = theme is < FirstWithoutGround or > LastWithoutGround;
        // Its own numbers, so that the game's chance doesn't depend on the scenery.
        var chance = new RandomStream((ulong)(theme * Variants + variant + 1));
        // A theme without a file still gives a playable frame: veil and road are added in any
        // case.
        if (TerrainFile.Read(theme) is { } file)
            BuildScenery(root, map, file, variant, veil, chance);
        AddVeil(root, veils[theme], veil);
        AddRoad(root, map);
        return root;
    }

    static void BuildScenery(SceneObject root, MapController map, TerrainFile file, int variant, float veil, RandomStream chance)
    {
        var region = file.RegionOf(variant);
        // Variant 0 has the first tint of the file and variant 9 the last; variant 3 lies a third
        // of the way between. With a single tint in the file, all variants look alike.
        var tint = Color.Lerp(Color.Hex(file.Tint[0]), Color.Hex(file.Tint[^1]), variant / (Variants - 1f));

        var far = AddLayer(root, "far", 9).Add<Sprite>();
        far.Art = Assets.Get<Art>($"terrain/{file.Name}/{region.Far.Art}");
        (far.Fit, far.Color, far.FlipX) = (Fit.Tiled, tint, variant % 2 == 1);
        far.Size = new Vector2(FieldWidth * FarWidth, TileHeight);
        // The controller multiplies by LoopScale, which cancels out here: the offset grows by
        // speed / 20.48 a second, which is one tile height of travel for each whole step.
        map.backgroundLoops.Add(new BackgroundLoop(far, region.Far.Speed * LoopPerUnit));

        // Each layer gets a stream of its own, since landmarks go on drawing from it during play
        // and would otherwise disturb each other's order. The depth falls by 0.1 a layer, from
        // 8.8.
        for (var i = 0; i < region.Layers.Length; i++)
            AddLandmarks(AddLayer(root, "ground " + i, 8.8f - i * 0.1f), map, file, region.Layers[i], tint, new RandomStream(chance.Next()));
        if (region.Weather is { } weather)
            AddWeather(AddLayer(root, "weather", 8.3f), map, weather);
        // What follows is only for the eye. The layers above have already drawn their seeds, so
        // they come out the same with or without a picture.
        if (!Host.HasPicture)
            return;
        // The veil of a boss map equals FightVeil, so the test fails there and no cloud is made.
        for (var i = 0; i < file.Clouds && veil < FightVeil; i++)
            AddCloud(root, file, chance);
        foreach (var flyer in file.Flyers)
            AddFlyer(root, file, flyer, chance);
        if (file.Meteors > 0)
        {
            var generator = new SceneObject("meteors", root) { Angle = -100, LocalPosition = new Vector3(0, 0, 8) };
            generator.Add<MeteoriteGenerator>();
        }
    }

    static SceneObject AddLayer(SceneObject root, string name, float depth, int order = -2)
    {
        var layer = new SceneObject(name, root) { LocalPosition = new Vector3(0, 0, depth) };
        layer.Add<SortGroup>().Order = order;
        return layer;
    }

    static void AddLandmarks(SceneObject on, MapController map, TerrainFile file, TerrainFile.Layer layer, Color tint, RandomStream chance)
    {
        var pieces = new List<Landmarks.Piece>();
        foreach (var name in layer.Pieces)
        {
            var path = $"terrain/{file.Name}/{name}";
            // For a piece that isn't listed, turn is left at 0, and Landmarks skips such tops when
            // it rotates them.
            var top = file.Turning.TryGetValue(name, out var turn) ? Assets.Get<Art>(path + "-top") : null;
            // A piece whose picture isn't found is left out; with none left, Landmarks lays
            // nothing.
            if (Assets.Get<Art>(path) is { } art)
                pieces.Add(new(art, file.Shores.Contains(name), top, turn));
        }
        var landmarks = on.Add<Landmarks>();
        (landmarks.pieces, landmarks.chance, landmarks.tint) = ([.. pieces], chance, tint * Color.Hex(layer.Tint));
        (landmarks.gap, landmarks.scale) = (Math.Max(layer.Gap, 0), layer.Scale);
        // The map takes the children of its layers for tiles, so the pieces follow an empty one.
        landmarks.way = new SceneObject("way", map.Object);
        // Landmarks copies the height of this object each frame, so the layer's speed reaches the
        // pieces through it.
        map.allMoveLayers.Add(new MapLayer(landmarks.way, layer.Speed));
    }

    static void AddWeather(SceneObject on, MapController map, TerrainFile.WeatherLayer weather)
    {
        // The tiles lie at 0, 20.48 and 40.96. The controller lifts one that sinks below -20.48 by
        // three heights, 61.44, so it lands on top of the others. Count and height must therefore
        // match the controller's own constants.
        for (var i = 0; i < TileCount; i++)
        {
            var tile = new SceneObject("tile", on) { LocalPosition = new Vector3(0, i * TileHeight, 0) }.Add<Sprite>();
            tile.Art = Assets.Get<Art>("terrain/weather/" + weather.Art);
            (tile.Color, tile.Size) = (Color.Hex(weather.Tint).WithAlpha(weather.Alpha), new Vector2(FieldWidth * FarWidth, TileHeight));
        }
        map.allMoveLayers.Add(new MapLayer(on, weather.Speed));
    }

    static void AddVeil(SceneObject root, Color color, float alpha)
    {
        var veil = AddLayer(root, "veil", 8).Add<Sprite>();
        (veil.Art, veil.Color, veil.Size) = (Assets.Get<Art>("ui/white"), color.WithAlpha(alpha), new Vector2(14, 24));
    }

    static void AddCloud(SceneObject root, TerrainFile file, RandomStream chance)
    {
        var on = AddLayer(root, "cloud", GameLayer.layerCloud, 1);
        // Added to the position, not set, so that the depth from AddLayer is kept.
        on.LocalPosition += new Vector3(chance.Range(-4f, 4f), chance.Range(-12f, 12f), 0);
        var picture = on.Add<Sprite>();
        picture.Art = Assets.Find<Art>($"terrain/{file.Name}/cloud") ?? Assets.Get<Art>("terrain/harbour/cloud");
        picture.Color = Color.Hex(file.Tint[^1]).WithAlpha(CloudAlpha);
        on.Scale = new Vector2(chance.Range(1.4f, 2.2f));
        on.Add<Cloud>().speed = chance.Range(2.6f, 3.8f);
    }

    static void AddFlyer(SceneObject root, TerrainFile file, string name, RandomStream chance)
    {
        var on = AddLayer(root, name, 7.9f);
        var picture = on.Add<Sprite>();
        picture.Art = Assets.Find<Art>($"terrain/{file.Name}/{name}") ?? Assets.Get<Art>("terrain/harbour/gull");
        var flyer = on.Add<Helicoper>();
        flyer.speed = 2.4f;
        flyer.trellmarks = new Trellmark[2];
        for (var i = 0; i < flyer.trellmarks.Length; i++)
        {
            flyer.trellmarks[i] = new SceneObject("path", root).Add<Trellmark>();
            // With x = 3 and y = 0, the path runs through (-9, 9), (3, 4), (9, -6) and (-3, -12):
            // in from the upper left, across, and out below.
            var (x, y) = (chance.Range(2f, 4f), chance.Range(-4f, 4f));
            flyer.trellmarks[i].bezierPath = BezierPath.Through([new(-x - 6, y + 9), new(x, y + 4), new(x + 6, y - 6), new(-x, y - 12)], true);
        }
    }

    // What the layouts, the boost and the end of the stage need.
    static void AddRoad(SceneObject root, MapController map)
    {
        map.parentMaps = new SceneObject("parentMaps", root);
        map.parentSpeedBoost = new SceneObject("parentSpeedBoost", root);
        // Both move at the same speed and are empty here, so the controller finds no tiles in them
        // from this method.
        map.allMoveLayers.Add(new MapLayer(map.parentMaps, GroundSpeed));
        map.allMoveLayers.Add(new MapLayer(map.parentSpeedBoost, GroundSpeed));

        var finish = new SceneObject("finish", root);
        // The gate hangs under a parent that scrolls at 16. On victory the controller switches it
        // on at height 20, and FlagFinish slows the whole map as it nears the middle.
        map.finishObj = new SceneObject("gate", finish);
        map.finishObj.Add<SortGroup>().Order = -1;
        map.finishObj.Add<Sprite>().Art = Assets.Get<Art>("road/finish");
        map.finishObj.Add<FlagFinish>();
        map.finishObj.SetActive(false);
        map.allMoveLayers.Add(new MapLayer(finish, GateSpeed));

        var waves = new SceneObject("waves", root);
        map.parentWaves = new SceneObject("parentWaves", waves);
        // Kept out of allMoveLayers, because the controller lowers the layouts by a rule of its
        // own: they stand still in a rush or while spawning is held.
        map.enemyParentMove = new MapLayer(waves, WaveSpeed);

        map.bootsFastEffect = AddLayer(root, "speed lines", 7.5f, 1);
        map.bootsFastEffect.Add<SpeedLines>();
        // Stays off until BootsFast switches it on, which also lays the streaks out afresh.
        map.bootsFastEffect.SetActive(false);
    }
}
