/*
 * Registers one builder for each id in missing; the lambda defers Build until the registry calls
 * it. Build then assembles the whole machine under one root: data, tinted body, bar, three guns,
 * sway and explosion.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Plain machines in place of bosses that have no template of their own yet, so that their stages end. A boss that is built leaves this list.</summary>
static class BossStandIns
{
    const float HitPoints = 360_000, Size = 2, Pause = 0.6f;

    static readonly int[] missing =
    [
        39001, 39002, 39003, 39004, 39005, 39006, 39007, 39008, 39009, 39010, 39011, 39012,
        37001, 37002, 37003, 37004, 37005, 37006, 37007, 37008, 37009, 37010,
    ];

    [Registers]
    static void Register()
    {
        foreach (var id in missing)
            Templates.Add(id, () => Build(id));
    }

    static SceneObject Build(int id)
    {
        var root = EnemySet.Make<StandInAppear, Enemy_Destroy>($"boss {id}", id);
        root.Get<Enemy_Datas>()!.StartHealthPoint = HitPoints;
        var body = EnemySet.AddBody(root, Assets.Get<Art>("enemies/colossus"), Size, 0.75f, Tag.Boss);
        // The remainder picks one of 13 steps round the colour circle: 39001 gives 1, 39012 gives
        // 12, and 37001 gives 3, the same tint as 39003. Each channel stays between 0.6 and 1.
        var hue = id % 13 / 13f * MathF.Tau;
        body.Get<Sprite>()!.Color = new Color(0.8f + 0.2f * MathF.Cos(hue), 0.8f + 0.2f * MathF.Cos(hue + 2.1f), 0.8f + 0.2f * MathF.Cos(hue + 4.2f));
        EnemySet.AddBar(root, -4);
        foreach (var (preset, x) in new[] { ("fan5", 0f), ("twin", -2f), ("twin", 2f) })
        {
            // Dividing by Size puts the twin guns at -1 and 1 in the body's own units.
            var gun = new SceneObject("gun", body) { LocalPosition = new Vector3(x / Size, 0.4f, -0.01f), Layer = Layer.Default };
            Combat.GunPresets.Mount(preset, gun);
        }
        body.Add<Sway>().period = 6;
        var explosion = root.Add<Enemy_EfxDestroyed>();
        explosion.soundDestroy = [AllClipName.Sfx_FullExplosive];
        explosion.allDestroyEffects = [91006];
        return root;
    }
}
