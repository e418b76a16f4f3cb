using System.Linq;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>All bosses by their pool id. One that has no rig yet is replaced by the first, in other colours.</summary>
public static class BossKinds
{
    const string First = "boss1";

    static readonly (int Id, string Rig)[] all =
    [
        .. Enumerable.Range(1, 12).Select(i => (EnemyIds.Bosses + i, "boss" + i)),
        .. Enumerable.Range(1, 10).Select(i => (EnemyIds.MiniBosses + i, "mini" + i)),
    ];

    public static IEnumerable<(int Id, string Rig)> All => all;

    [Registers]
    static void Register()
    {
        var rigs = Assets.Files("rigs", ".json");
        foreach (var (id, rig) in all)
            if (rigs.Contains(rig))
                Templates.Add(id, () => BossBuilder.Build(rig));
            else
                Templates.Add(id, () => StandIn(id));
    }

    static SceneObject StandIn(int id)
    {
        var root = BossBuilder.Build(First);
        root.Get<ObjectPool>()!.id = id;
        root.Add<RestingPlace>();
        var hue = id % 13 / 13f * MathF.Tau;
        var tint = new Color(0.78f + 0.22f * MathF.Cos(hue), 0.78f + 0.22f * MathF.Cos(hue + 2.1f), 0.78f + 0.22f * MathF.Cos(hue + 4.2f));
        var sprites = new List<Sprite>();
        root.GetAll(sprites, true);
        foreach (var sprite in sprites)
            if (sprite.Glow == 0)
                sprite.Color *= tint;
        return root;
    }
}
