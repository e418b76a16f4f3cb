/*
 * Supplies the palette and the building blocks for effects. Each shape returns an array of layers,
 * so that callers can join shapes with a spread and pass them through At or Later. Shapes of many
 * pieces go through Round, which spreads the pieces about the centre. Their variety comes from
 * Noise, which depends on nothing but its index, so an effect has the same shape each time it is
 * built.
 */
using System.Linq;

namespace Quorvane.Combat;

/// <summary>The colours and shapes that effects are put together from. Times are frames, lengths units.</summary>
static class EffectParts
{
    /// <summary>
    /// Radius of the ring drawing at a factor of 1. Dividing by it turns a radius in units into a
    /// factor: 11 becomes about 9.05.
    /// </summary>
    const float RingRadius = 1.216f;

    public static readonly Color fire = Color.Hex("FF4A10"), hot = Color.Hex("FFC070"), metal = Color.Hex("D9B8B0"), dark = Color.Hex("3A3440");
    public static readonly Color spill = Color.Hex("FF5A1E"), smoke = Color.Hex("7A6A78"), ember = Color.Hex("FF9A3C");
    public static readonly Color cyan = Color.Hex("5CE3FF"), pale = Color.Hex("BFEFFF"), blue = Color.Hex("22A6EE"), stun = Color.Hex("93A8FF");
    public static readonly Color lilac = Color.Hex("C79BFF"), gold = Color.Hex("FFD84F"), paleGold = Color.Hex("FFF3B0");

    public static EffectLayer[] Boom(float size, float start, Vector2 at)
    {
        // Small booms show six pictures in 18 frames, larger ones seven in 22. The layer's length
        // is the sum of these, so the series ends together with the layer.
        float[] frames = size <= 0.5f ? [3, 3, 3, 3, 3, 3] : [2, 2, 3, 3, 3, 4, 5];
        return
        [
            new("boom", frames.Sum())
            {
                Series = frames, Start = start, At = at, Glow = 0, EndAlpha = 0.6f, Spin = 12,
                From = new Vector2(size * 0.85f), To = new Vector2(size * 1.1f),
            },
        ];
    }

    public static EffectLayer[] Star(float size, float frames, Color color) =>
        [new("star", frames) { From = new Vector2(size), To = new Vector2(size * 0.8f), Color = color, EndAlpha = 0.5f }];

    public static EffectLayer[] Halo(float size, float frames, Color color, float alpha) =>
        [new("halo", frames) { From = new Vector2(size * 0.8f), To = new Vector2(size), Color = color, Alpha = alpha }];

    /// <summary>
    /// Both sizes are radii in units, not factors as in Star and Halo; a start of 0 lets the ring
    /// grow out of a point.
    /// </summary>
    public static EffectLayer[] Ring(float from, float to, float frames, Color color) =>
        [new("ring", frames) { From = new Vector2(from / RingRadius), To = new Vector2(to / RingRadius), Color = color }];

    // A ring seen from its side.
    public static EffectLayer[] Disc(float from, float to, float frames, float alpha) =>
        [new("ring", frames) { From = new Vector2(1, 0.3f) * (from / 2 / RingRadius), To = new Vector2(1, 0.3f) * (to / 2 / RingRadius), Color = pale,
            Alpha = alpha }];

    // Light on everything around, far wider than the fire.
    public static EffectLayer[] Ground(float size, float frames) =>
        [new("halo", frames) { From = new Vector2(size), To = new Vector2(size * 0.8f), Color = spill, Alpha = 0.6f }];

    /// <summary>
    /// The star shrinks while the halo grows, and both are gone within five frames.
    /// </summary>
    public static EffectLayer[] Flash(float size) =>
    [
        new("star", 5) { From = new Vector2(size), To = new Vector2(size * 0.5f), Color = hot, EndAlpha = 0.3f },
        new("halo", 4) { From = new Vector2(size * 0.9f), To = new Vector2(size * 1.1f), Color = Color.White, EndAlpha = 0.4f },
    ];

    /// <summary>
    /// Duration, reach and size read Noise at different offsets, so a far ember is not bound to be
    /// a big or a long one. Each lasts 60 to 100% of the given frames.
    /// </summary>
    public static EffectLayer[] Embers(int count, float reach, float frames, Color? color = null) =>
        Round(count, i => new EffectLayer("halo", frames * (0.6f + 0.4f * Noise(i + 2)))
        {
            Color = color ?? ember, Start = 2, Near = reach * 0.2f, Far = reach * (0.4f + 0.7f * Noise(i + 9)),
            From = new Vector2(0.2f + 0.16f * Noise(i + 1)), To = new Vector2(0.06f),
        });

    /// <summary>
    /// Length goes into the second component of the size only, between half and one and a half
    /// times the value given; the width is the same for all.
    /// </summary>
    public static EffectLayer[] Streaks(int count, float reach, float frames, float length, Color color) =>
        Round(count, i => new EffectLayer("streak", frames * (0.75f + 0.25f * Noise(i)))
        {
            Color = color, Near = reach * 0.3f, Far = reach * (0.65f + 0.5f * Noise(i + 7)),
            From = new Vector2(0.7f, length * (0.5f + Noise(i + 4))), To = new Vector2(0.25f, length * 0.5f),
        });

    /// <summary>
    /// Noise less a half lets chips turn either way, by up to 450 degrees in their time.
    /// </summary>
    public static EffectLayer[] Chips(int count, float reach, float frames, Color color) =>
        Round(count, i => new EffectLayer("chip", frames)
        {
            Color = color, Glow = 0, Start = 4, Near = reach * 0.35f, Far = reach * (0.6f + 0.5f * Noise(i + 3)), Spin = 900 * (Noise(i) - 0.5f),
            From = new Vector2(0.6f + 0.5f * Noise(i + 5), 0.35f + 0.3f * Noise(i + 8)), To = new Vector2(0.3f, 0.2f),
        });

    /// <summary>
    /// The puffs start two frames apart from frame 6 on, so a higher count also makes the smoke
    /// last longer.
    /// </summary>
    public static EffectLayer[] Smoke(int count, float spread, float frames, float size = 1) =>
        Round(count, i => new EffectLayer("smoke", frames)
        {
            Color = smoke, Alpha = 0.6f, Glow = 0, Start = 6 + i * 2, Near = spread * 0.3f, Far = spread, Spin = 40,
            From = new Vector2(size * 0.7f), To = new Vector2(size * 1.6f),
        });

    /// <summary>
    /// An arc lives for half of the frames and starts somewhere in the first half, so none outlasts
    /// the whole. With 24 frames each takes 12 and starts before frame 12.
    /// </summary>
    public static EffectLayer[] Arcs(int count, float size, float frames, Color color) =>
        Round(count, i => new EffectLayer("arc", frames / 2)
        {
            Color = color, Start = frames / 2 * Noise(i), Near = size * 0.5f, Far = size * 0.7f, From = new Vector2(size * 0.6f),
            To = new Vector2(size * 0.45f),
        });

    /// <summary>
    /// Replaces the place of each layer instead of adding to it. Shapes whose booms lie apart, such
    /// as Medium, would fall together on one spot.
    /// </summary>
    public static EffectLayer[] At(EffectLayer[] layers, Vector2 place) => [.. layers.Select(layer => layer with { At = place })];

    /// <summary>
    /// Adds to the start that a layer already has, so delays inside a shape survive and calls can
    /// be nested. The layers passed in stay unchanged.
    /// </summary>
    public static EffectLayer[] Later(EffectLayer[] layers, float frames) => [.. layers.Select(layer => layer with { Start = layer.Start + frames })];

    /// <summary>
    /// Each piece gets an equal sector and is shifted by at most 0.9 of it, so pieces keep their
    /// order and leave no large gap. With eight, a sector is 45 degrees and the first piece stands
    /// at about 6.8. Heading and Spare from make are overwritten; every second piece is spare,
    /// which thins the circle evenly.
    /// </summary>
    public static EffectLayer[] Round(int count, Func<int, EffectLayer> make) =>
        [.. Enumerable.Range(0, count).Select(i => make(i) with { Heading = (i + 0.9f * Noise(i + 11)) * 360 / count, Spare = i % 2 == 1 })];

    /// <summary>
    /// Turning by 137.5 degrees, the golden angle, keeps successive places apart. The square root
    /// spreads them evenly over the disc, where a plain factor would crowd the middle; none lies
    /// farther out than spread.
    /// </summary>
    public static Vector2 Scatter(int i, float spread) => Maths.Up(i * 137.5f) * (spread * MathF.Sqrt(Noise(i + 2)));

    /// <summary>
    /// Not random: the same index gives the same value. For indexes from zero up it is at least 0
    /// and below 1, such as 0.37 for 0 and about 0.99 for 1.
    /// </summary>
    public static float Noise(int i) => (i * 0.618034f + 0.37f) % 1;
}
