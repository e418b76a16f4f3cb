/*
 * Builds a layered sea in Layout and then drives it through one object, way, which sinks a unit
 * per real second. The sea sheet takes its movement from way through Background, and the group of
 * things through Follow_Transform. OnFrame lowers way and lifts things that have passed below the
 * view by a lap, so the same few pictures come by again and again. The mist slides at its own
 * speed, and the fights do not follow way.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The sea far below the home screens. It drifts by, with decks and ships on it and small fights among them.</summary>
public sealed class HomeBackdrop : Widget
{
    /// <summary>
    /// SeaHeight comes to 20.48 * 1.36 = 27.85 units and Lap to 55.71, so at 0.3 units a second a
    /// thing returns after about 186 seconds.
    /// </summary>
    const float Speed = 0.3f, MistSpeed = 0.8f, SeaScale = 1.36f, SeaHeight = 20.48f * SeaScale, Lap = 2 * SeaHeight;

    static readonly Color dusk = Color.Hex("A9B7D6");

    /// <summary>What lies on the sea: place within a lap, and size.</summary>
    static readonly (string Art, float X, float Y, float Scale)[] things =
    [
        ("deck", -2.4f, 4, 0.62f), ("pier", 1.2f, 4.2f, 0.62f), ("ship", 4.1f, -4, 0.55f), ("tanks", -4.2f, -8, 0.6f), ("ship", -1.2f, 13, 0.5f),
        ("deck", 3, 20, 0.6f), ("pier", -0.6f, 19.6f, 0.6f), ("ship", -4, 27, 0.55f), ("tanks", 2.4f, 34, 0.6f), ("lighthouse", -1.9f, 36, 0.6f),
    ];

    /// <summary>Where something explodes now and then.</summary>
    static readonly (float X, float Y)[] battles =
        [(-4.4f, 6.4f), (4.3f, 5.6f), (-0.4f, 6.8f), (0.2f, 0.9f), (-4.6f, 0.6f), (4.7f, 0.4f), (0, -2.9f), (-4.2f, -5.9f), (4.3f, -6.3f)];

    /// <summary>What the flight leaves behind, a unit a second; sea and things follow it slowly.</summary>
    SceneObject way = null!;
    SceneObject drifting = null!;

    public override void OnFrame()
    {
        way.LocalPosition -= new Vector3(0, Time.RealDelta, 0);
        // The things span 44 units, from -8 to 36, which is less than a lap; one that is lifted
        // therefore lands above all the others and the spacing holds.
        for (var i = 0; i < drifting.ChildCount; i++)
            if (drifting.Child(i) is { Position.Y: < -SeaHeight } passed)
                passed.LocalPosition += new Vector3(0, Lap, 0);
    }

    protected override void Layout()
    {
        Object.Add<SortGroup>();
        way = Object.Group(0, 0, "Way");
        var sea = AddSheet("harbour", dusk).Add<Background>();
        (sea.target, sea.speed) = (way, -Speed / SeaHeight);
        drifting = Object.Group(0, 0, "Things");
        // Speed serves here as a ratio: way sinks one unit a second, so a share of 0.3 gives 0.3
        // units a second. Only the vertical share is on by default.
        var follow = drifting.Add<Follow_Transform>();
        (follow.target, follow.ratio) = (way, Speed);
        foreach (var (art, x, y, scale) in things)
        {
            var thing = drifting.Picture(x, y, "terrain/harbour/" + art);
            (thing.Color, thing.Scale) = (dusk, new Vector2(scale));
        }
        var mist = AddSheet("clouds", Color.White.WithAlpha(0.16f));
        mist.Glow = 1;
        mist.Add<BackgroundSlide>().speed = MistSpeed / SeaHeight;
        foreach (var end in (ReadOnlySpan<int>)[1, -1])
        {
            var shade = Object.Edge(end > 0 ? Anchor.Top : Anchor.Bottom).Picture(0, end * 7.6f, "ui/shade");
            (shade.Size, shade.FlipY) = (new Vector2(16, 4), end < 0);
        }

        var fights = Object.Group(0, 0, "Fights");
        foreach (var (x, y) in battles)
            fights.Group(x, y, "Fight");
        // Must follow the groups above, because the spawner collects its children when it is
        // created.
        fights.Add<ExplosiveSpawner>();
    }

    Sprite AddSheet(string theme, Color color)
    {
        var sheet = Object.Picture(0, 0, $"terrain/{theme}/far");
        (sheet.Fit, sheet.Color, sheet.Scale) = (Fit.Tiled, color, new Vector2(SeaScale));
        return sheet;
    }
}
