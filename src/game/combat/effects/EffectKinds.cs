/*
 * Keeps a table with one row for each effect and registers a factory for each row. Build joins the
 * layers of a row into one list for EffectShow and adds a timer or a shockwave only where the row
 * asks for it. The layers come from the helpers below and from EffectParts; At and Later move
 * finished layers in place and time, so that big explosions are put together from small ones. They
 * are made once, with the table, and shared by all objects built from a row.
 */
using System.Linq;
using Quorvane.Core;
using static Quorvane.Combat.EffectParts;

namespace Quorvane.Combat;

/// <summary>The sparks, explosions and waves of the battle, by pool id: one row an effect, built from ten small drawings.</summary>
static class EffectKinds
{
    /// <summary>
    /// One row of the table. A Life of 0 means no timer and a Wave of 0 no shockwave. Parts holds
    /// one array for each helper call, which Build flattens.
    /// </summary>
    sealed record Kind(int Id, float Life, params EffectLayer[][] Parts)
    {
        public bool Turned { get; init; } = true;
        public bool Loop { get; init; }
        public float Wave { get; init; }
    }

    /// <summary>
    /// After the id comes the life, then the layers. Frame counts inside the layers are sixtieths
    /// of a second: the ring of 99000 runs 26 frames, about 0.43 seconds.
    /// </summary>
    static readonly Kind[] all =
    [
        new(Effects.Spark, 0.25f, Spark(0.5f, 10)) { Turned = false },
        new(1090005, 0.25f, Star(0.9f, 6, cyan), Streaks(8, 1.1f, 12, 0.55f, pale)),
        new(90002, 0, Flames()) { Turned = false, Loop = true },
        new(90034, 0, Halo(3, 24, stun, 0.7f), Ring(1.1f, 0.5f, 24, stun), Arcs(7, 0.9f, 24, pale)) { Loop = true },
        new(90024, 0.6f, Ring(0, 11, 30, pale), Later(Ring(0, 9, 27, cyan), 3), Halo(12, 30, blue, 0.35f), Streaks(24, 8, 30, 1.8f, cyan)) { Wave = 11 },
        new(90041, 0.8f, Star(1.2f, 5, pale), Ring(0.2f, 1.6f, 20, cyan), Chips(8, 1.8f, 40, pale), Streaks(8, 1.8f, 18, 0.7f, gold)),

        new(91000, 0.5f, Halo(2.4f, 16, blue, 0.9f), Star(1.2f, 8, pale), Arcs(6, 0.8f, 24, pale)),
        new(99000, 0.5f, Ring(0.1f, 1, 26, cyan)),
        new(91001, 0.5f, Small()),
        new(91002, 0.9f, Burst()),
        new(91003, 0.9f, Burst(), Later(Ring(0.6f, 3.4f, 24, hot), 2)),
        new(91004, 0.6f, Halo(24, 5, Color.White, 0.5f), Halo(14, 32, blue, 1), Star(4, 8, pale), Ring(0, 9, 30, cyan), Later(Ring(0, 7.5f, 28, blue), 3),
            Later(Ring(0, 5, 24, pale), 6),
            Streaks(40, 7.5f, 32, 2.4f, cyan), Arcs(12, 3.4f, 26, pale), Embers(18, 5, 34, cyan)) { Wave = 9 },
        new(91005, 1.2f, Large(7, 1.6f)),
        new(91006, 2.8f, Scattered(16, 3.2f, 96), Later(Large(7, 2.2f), 90), Later(Large(5, 3.2f), 104), Later(Ring(0.5f, 9, 40, hot), 104)),
        new(91007, 1, Medium()),
        new(91008, 0.9f, Pop()),
        new(91009, 1, Medium()),
        new(91010, 0.5f, Star(0.8f, 4, fire), Streaks(8, 1.2f, 16, 0.6f, hot), Chips(6, 1, 28, dark)),
        new(91011, 0.9f, Pop(), Chips(12, 2.2f, 46, metal)),
        new(91012, 1.2f, Medium(), Smoke(3, 0.6f, 60)),
        new(91013, 0.8f, Star(1.6f, 5, pale), Halo(2.6f, 14, stun, 0.8f), Arcs(7, 1.1f, 26, pale), Streaks(8, 1.6f, 20, 0.7f, stun)),
        new(91014, 0.5f, Star(0.9f, 5, lilac), Halo(1.8f, 12, lilac, 0.5f), Ring(0.2f, 1.3f, 18, lilac), Streaks(10, 1.3f, 16, 0.5f, lilac)),
        new(Effects.Staged, 1.4f, Staged()),
        new(Effects.RailHit, 0.4f, Halo(2.6f, 12, blue, 0.7f), Star(1.3f, 6, pale), Later(Ring(0.15f, 1, 12, blue), 1), Streaks(12, 1.7f, 16, 0.9f, cyan),
            Embers(6, 1.2f, 22, pale)),
        new(Effects.Glint, 0.4f, Halo(1.1f, 10, gold, 0.8f), Star(0.75f, 8, paleGold), Embers(6, 0.8f, 22, gold)),
        new(Effects.Gain, 0.6f, Halo(3, 16, blue, 0.8f), Star(1.5f, 8, pale), Ring(0.3f, 1.5f, 18, cyan), Later(Ring(0.2f, 1.1f, 18, pale), 5),
            Streaks(12, 1.7f, 20, 0.7f, pale), Embers(8, 1.4f, 32, gold)),
        new(Effects.AirRing, 0.35f, Disc(0.35f, 1.5f, 18, 0.7f)) { Turned = false },
    ];

    public static IEnumerable<int> Ids => all.Select(kind => kind.Id);

    [Registers]
    static void Register()
    {
        // Each pass of the loop has a kind of its own, so each factory keeps the row it was made
        // for.
        foreach (var kind in all)
            Templates.Add(kind.Id, () => Build(kind));
    }

    static SceneObject Build(Kind kind)
    {
        var root = new SceneObject(kind.Id.ToString());
        root.Add<ObjectPool>().id = kind.Id;
        root.Add<Sub_Effect>();
        var show = root.Add<EffectShow>();
        show.turned = kind.Turned;
        show.loop = kind.Loop;
        // Only the hit spark sets this, and its layers are also the only ones marked as Tinted.
        show.spark = kind.Id == Effects.Spark;
        // The order of the row is kept, both between the parts and inside each of them.
        show.SetLayers([.. kind.Parts.SelectMany(part => part)]);
        // Those without a life go back with whoever took them.
        if (kind.Life > 0)
            root.Add<Effect_Timer>().SetLifeTime(kind.Life);
        // The border equals the radius that the widest ring of the row grows to, 11 for 90024 and
        // 9 for 91004. Change both together, or the picture and the wave part ways.
        if (kind.Wave > 0)
            root.Add<Energy_Shockwave>().border = kind.Wave;
        return root;
    }

    // The blow of a small missile.
    static EffectLayer[] Small() => [.. Star(0.9f, 3, hot), .. Boom(0.5f, 0, Vector2.Zero), .. Streaks(5, 1, 14, 0.6f, hot)];

    // The end of a small machine: a flash, a torn cloud, a wave, glowing scraps.
    static EffectLayer[] Pop() =>
    [
        .. Ground(5, 16), .. Smoke(4, 0.5f, 44, 0.55f), .. Boom(0.7f, 0, Vector2.Zero), .. Boom(0.46f, 3, new Vector2(0.34f, 0.16f)),
        .. Boom(0.4f, 5, new Vector2(-0.25f, -0.3f)),
        .. Later(Ring(0.4f, 1.35f, 15, hot), 1), .. Streaks(11, 1.7f, 18, 0.9f, hot), .. Embers(7, 1.5f, 32), .. Chips(4, 1.6f, 34, metal), .. Flash(1.5f),
    ];

    /// <summary>
    /// The second boom follows four frames after the first, up and to the right. At a size of 0.5
    /// it just falls under the shorter series in Boom.
    /// </summary>
    static EffectLayer[] Burst() =>
    [
        .. Ground(6, 16), .. Smoke(3, 0.5f, 44, 0.65f), .. Boom(0.85f, 0, Vector2.Zero), .. Boom(0.5f, 4, new Vector2(0.4f, 0.25f)),
        .. Later(Ring(0.4f, 1.6f, 16, hot), 1), .. Streaks(12, 2, 20, 1, hot), .. Embers(7, 1.7f, 36), .. Flash(1.7f),
    ];

    /// <summary>
    /// Four booms start at frames 0, 3, 5 and 8, each in another place, so the fire seems to roll
    /// about its middle. The smoke lasts longest: its sixth puff starts at frame 16 and ends at 72.
    /// </summary>
    static EffectLayer[] Medium() =>
    [
        .. Ground(8, 22), .. Smoke(6, 0.8f, 56, 0.85f), .. Boom(1, 0, Vector2.Zero), .. Boom(0.64f, 3, new Vector2(0.46f, 0.28f)),
        .. Boom(0.54f, 5, new Vector2(-0.44f, 0.22f)),
        .. Boom(0.58f, 8, new Vector2(0.1f, -0.46f)), .. Later(Ring(0.6f, 2.2f, 20, hot), 2), .. Streaks(18, 2.6f, 24, 1.2f, hot), .. Embers(12, 2.3f, 44),
        .. Chips(6, 2.5f, 42, metal), .. Flash(2.2f),
    ];

    // Bursts here and there first, then the whole.
    static EffectLayer[] Staged() =>
    [
        .. Pop(), .. Later(At(Small(), new Vector2(0.9f, 0.7f)), 5), .. Later(At(Small(), new Vector2(-0.8f, 0.4f)), 9),
        .. Later(At(Small(), new Vector2(0.3f, -0.9f)), 13),
        .. Later(Medium(), 18), .. Later(Ring(0.8f, 3.8f, 30, hot), 20),
    ];

    /// <summary>
    /// The first boom sits in the middle, the others are scattered within the spread, and their
    /// sizes go round 1.2, 1.45 and 1.7. The power of 1.6 crowds their starts towards the
    /// beginning: of seven, the first three start at about 0, 1.3 and 4 frames and the last at
    /// 23.4.
    /// </summary>
    static EffectLayer[] Large(int booms, float spread)
    {
        List<EffectLayer> layers = [.. Ground(14, 40), .. Smoke(9, spread, 70, 1.3f), .. Halo(26, 4, Color.White, 0.4f), .. Halo(5, 16, fire, 1)];
        for (var i = 0; i < booms; i++)
            layers.AddRange(Boom(1.2f + 0.25f * (i % 3), 30 * MathF.Pow(i / (float)booms, 1.6f), i == 0 ? Vector2.Zero : Scatter(i, spread)));
        return [.. layers, .. Ring(0.4f, 4.8f, 34, hot), .. Later(Ring(0.3f, 4, 30, hot), 8), .. Streaks(30, 5, 34, 1.6f, hot), .. Embers(20, 4.4f, 60),
            .. Chips(12, 3.6f, 56, metal), .. Flash(3.2f)];
    }

    /// <summary>
    /// Small bursts at even intervals over the given frames. Sixteen over 96 start six frames
    /// apart, the last at frame 90, which is just when the first large explosion of 91006 begins. A
    /// change to either number shifts that meeting.
    /// </summary>
    static EffectLayer[] Scattered(int booms, float spread, float frames)
    {
        List<EffectLayer> layers = [];
        for (var i = 0; i < booms; i++)
        {
            // Steps of three turn each place by 412.5 degrees, which is 52.5 past the one before,
            // so neighbours in time do not burst on the same spot.
            var place = Scatter(i * 3 + 1, spread);
            // Boom takes the place as an argument and the others get it through At. Later then
            // delays the whole group at once, so that its pictures stay in step.
            layers.AddRange(Later([.. At(Halo(4, 10, spill, 0.6f), place), .. Boom(0.75f + 0.15f * (i % 4), 0, place), .. At(Star(1.2f, 4, hot), place),
                .. At(Streaks(5, 1.4f, 16, 0.8f, hot), place)], i * frames / booms));
        }
        return [.. layers];
    }

    // A star on the spot and three streaks that fly back.
    static EffectLayer[] Spark(float size, float frames) =>
    [
        new("halo", frames * 0.7f) { From = new Vector2(size * 2), To = new Vector2(size * 2.6f), Tinted = true, Alpha = 0.6f },
        new("star", frames * 0.6f) { From = new Vector2(size * 2), To = new Vector2(size * 0.8f), Tinted = true },
        .. Enumerable.Range(0, 7).Select(i => new EffectLayer("streak", frames)
        {
            Heading = 26 * (i - 3) + 9 * (i % 2), Near = 0.05f, Far = 0.6f + 0.22f * (i * 2 % 5 % 3), Tinted = true,
            From = new Vector2(0.7f, 0.6f), To = new Vector2(0.25f, 0.4f),
        }),
    ];

    /// <summary>
    /// Four small booms start five frames apart and last 18 each, so they overlap and the loop
    /// shows no gap between them. They alternate left and right, 0.3 out for the first two and 0.12
    /// for the others, while each sits 0.15 higher; the flame narrows towards its top.
    /// </summary>
    static EffectLayer[] Flames() =>
        [.. Enumerable.Range(0, 4)
            .SelectMany(i => Later(Boom(0.22f, 0, new Vector2(0.3f * (i % 2 == 0 ? -1 : 1) * (i < 2 ? 1 : 0.4f), 0.15f * i - 0.2f)), i * 5))];
}
