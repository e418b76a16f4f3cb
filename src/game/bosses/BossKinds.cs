using System.Linq;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>All bosses by their pool id, each with the name of its rig, by which layouts call it.</summary>
public static class BossKinds
{
    static readonly (int Id, string Rig)[] all =
    [
        .. Enumerable.Range(1, 12).Select(i => (EnemyIds.Bosses + i, "boss" + i)),
        .. Enumerable.Range(1, 10).Select(i => (EnemyIds.MiniBosses + i, "mini" + i)),

        // No wave releases these; the gallery shows them.
        (39013, "boss4-lite"), (39014, "boss6-small"), (39015, "boss1-old"), (37011, "mini1-old"),
    ];

    public static IEnumerable<(int Id, string Rig)> All => all;

    [Registers]
    static void Register()
    {
        foreach (var (id, rig) in all)
            Templates.Add(id, () => BossBuilder.Build(rig));
    }
}
