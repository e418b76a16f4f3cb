using System.Linq;
using Quorvane.Combat;
using static Quorvane.Combat.EffectParts;

namespace Quorvane.Ship;

/// <summary>What the talents look like, without their rules: the battle and the previews show the same. Waves end where the damage does.</summary>
public static class TalentLooks
{
    const float BoltLength = 4.86f;

    static readonly Vector2 laserSize = new(1.5f, 20);
    static readonly Color deep = Color.Hex("1A5CFF"), violet = Color.Hex("7A5CFF"), mint = Color.Hex("7BF0C8"), steam = Color.Hex("B9CCE8");

    public static SceneObject AddMine(SceneObject on)
    {
        Rigs.Build("talent-mine", on);
        return on;
    }

    // Fire in the middle, and a ring of further bursts that runs after the wave.
    public static SceneObject AddMineBlast(SceneObject on) => Show(on,
        Halo(20, 26, spill, 0.55f), Smoke(8, 2.4f, 56, 1.5f), Front(8, 30, ember, 0.9f), Ring(0.5f, 8, 24, pale),
        Bursts(7, 2.4f, 4, 1.05f), Bursts(11, 4.6f, 10, 0.8f), Bursts(14, 6.6f, 17, 0.55f), Boom(2.1f, 0, Vector2.Zero),
        Streaks(36, 7.4f, 30, 2.2f, hot), Embers(24, 6, 56), Chips(10, 4.5f, 50, pale), Flash(5));

    public static SceneObject AddRocketStart(SceneObject on) => Show(on,
        [new("smoke", 34) { Color = steam, Alpha = 0.5f, Glow = 0, Heading = 180, Far = 1.3f, Spin = 60, From = new Vector2(0.3f), To = new Vector2(1) }],
        Halo(2.4f, 9, blue, 0.8f), Star(1.1f, 6, pale), Ring(0.1f, 0.9f, 12, cyan));

    public static SceneObject AddStun(SceneObject on) => Show(on,
        Halo(24, 30, violet, 0.6f), Front(8, 28, violet, 1), Ring(0.5f, 8, 22, stun), Later(Ring(0.5f, 8, 26, pale), 8),
        Bolts(9, 8, 0, pale), Bolts(7, 7, 9, stun), Bolts(5, 5.5f, 19, lilac), Later(Crackle(22, 7.2f), 14),
        Plasma(2.4f, 22, violet, 200), Embers(20, 6.5f, 44, stun), Halo(5, 14, pale, 1), Star(5, 12, pale));

    /// <summary>Its first child is the shimmer, which may be scaled; the border shows how far the zone protects.</summary>
    public static SceneObject AddZone(SceneObject on)
    {
        Rigs.Build("talent-zone", on);
        Show(new SceneObject("opening", on), Halo(9, 22, mint, 0.6f), Front(5, 22, mint, 0.7f), Streaks(18, 4.4f, 20, 1.4f, mint), Star(3, 9, pale));
        return on;
    }

    /// <summary>Its clip calls ActiveLaser and Off on the object.</summary>
    public static TalentBeam AddLaser(SceneObject on)
    {
        var muzzle = Rigs.Build("talent-laser", on).Node("muzzle");
        var beam = muzzle.Add<TalentBeam>();
        (beam.line, beam.size) = (muzzle.Add<BeamLine>(), laserSize);
        return beam;
    }

    // A white sky for a moment, a blue sun, three waves, and bursts all over what they have crossed.
    public static SceneObject AddMegaBomb(SceneObject on) => Show(on,
        Halo(40, 70, deep, 0.8f), Front(10, 34, cyan, 1), Later(Front(10, 44, deep, 1), 9), Later(Front(8, 50, violet, 0.7f), 20),
        Ring(0.5f, 10.5f, 24, Color.White),
        Bursts(9, 4.6f, 9, 1.15f), Bursts(13, 7, 16, 1), Bursts(16, 9.2f, 25, 0.85f),
        Plasma(6.5f, 62, deep, 50), Plasma(5, 50, cyan, -80), Plasma(3.2f, 36, Color.White, 120),
        Streaks(48, 10, 40, 4, pale), Embers(36, 9, 96, cyan),
        [new("star", 30) { From = new Vector2(26, 2.4f), To = new Vector2(34, 0.3f), Color = pale }],
        Star(11, 16, Color.White), Halo(70, 9, Color.White, 0.75f));

    /// <summary>What becomes of an enemy in a preview.</summary>
    public static void AddVictim(SceneObject on, bool isStunned)
    {
        if (isStunned)
            Show(on, Arcs(5, 1.1f, 24, stun)).Get<EffectShow>()!.loop = true;
        else
            Show(on, Boom(1.4f, 0, Vector2.Zero), Streaks(10, 2.6f, 22, 1.4f, hot), Flash(2));
    }

    /// <summary>The torn front of a wave.</summary>
    static EffectLayer[] Front(float radius, float frames, Color color, float alpha) =>
        [Ring(0.3f, radius * 1.06f, frames, color)[0] with { Art = "front", Alpha = alpha, Spin = 14, Heading = frames * 37 }];

    static EffectLayer[] Plasma(float radius, float frames, Color color, float spin) =>
        [Ring(radius * 0.3f, radius, frames, color)[0] with { Art = "plasma", Spin = spin, Heading = spin }];

    static EffectLayer[] Bursts(int count, float radius, float start, float size) =>
    [
        .. Enumerable.Range(0, count).SelectMany(i => Boom(size * (0.75f + 0.5f * Noise(i + count)), start + 7 * Noise(3 * i),
            Maths.Up((i + Noise(i + 5)) * 360 / count) * radius * (0.85f + 0.25f * Noise(2 * i + count)))),
    ];

    /// <summary>Forked lightning from the middle outwards, which jumps between its three shapes.</summary>
    static EffectLayer[] Bolts(int count, float reach, float start, Color color) => Round(count, i => new EffectLayer("bolt", 12 + 6 * Noise(i))
    {
        Series = [3 + i % 3, 4, 9],
        Start = start + 3 * Noise(i + 4),
        Color = color,
        EndAlpha = 0.35f,
        From = new Vector2(i % 2 == 0 ? 1.2f : -1.2f, 0.5f * reach / BoltLength),
        To = new Vector2(i % 2 == 0 ? 1.5f : -1.5f, (0.85f + 0.2f * Noise(i + 1)) * reach / BoltLength),
    });

    /// <summary>What is left in the air behind the wave.</summary>
    static EffectLayer[] Crackle(int count, float spread) =>
    [
        .. Enumerable.Range(0, count).Select(i => new EffectLayer("arc", 12)
        {
            At = Maths.Up(i * 137.5f) * spread * MathF.Sqrt((i + 1f) / count), Heading = i * 67, Start = 30f * i / count,
            Color = stun, From = new Vector2(0.9f), To = new Vector2(0.7f), EndAlpha = 0.3f,
        }),
    ];

    static SceneObject Show(SceneObject on, params EffectLayer[][] parts)
    {
        on.Add<EffectShow>().SetLayers([.. parts.SelectMany(part => part)]);
        return on;
    }
}
