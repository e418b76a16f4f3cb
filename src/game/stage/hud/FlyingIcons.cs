/*
 * Registers one template for each flying icon, made of a pool id, a trail, a halo and the picture,
 * with trail and halo in the same colour. FlyIns gets them from the pool by id.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The templates of what flies from the ship into the display.</summary>
static class FlyingIcons
{
    const int AboveBattle = 3;

    /// <summary>
    /// The ids repeat the constants in FlyIns, so a change in one place needs the same change in
    /// the other.
    /// </summary>
    static readonly (int Id, string Art, string Color)[] all =
    [
        (90017, "items/70003", "5CE3FF"), (90018, "items/70006", "6BF08A"), (90019, "items/70004", "FFD84F"),
        (93005, "items/70005", "C78BFF"), (93008, "items/70008", "5CE3FF"), (93009, "items/71001", "5CE3FF"), (93012, "items/70009", "FFD84F"),
    ];

    [Registers]
    static void Register()
    {
        foreach (var (id, art, color) in all)
            Templates.Add(id, () => Build(id, art, Color.Hex(color)));
    }

    static SceneObject Build(int id, string art, Color color)
    {
        var root = new SceneObject(id.ToString());
        // Carries the number under which the template is registered.
        root.Add<ObjectPool>().id = id;
        root.Add<Sub_Object>();
        root.Add<SortGroup>().Order = AboveBattle;
        var trail = root.Add<Trail>();
        (trail.Art, trail.Color, trail.Glow, trail.Width, trail.Life) = (Assets.Get<Art>("effects/trail"), color, 1, 0.9f, 0.2f);
        var halo = root.Picture(0, 0, "effects/halo", 1.5f);
        (halo.Color, halo.Glow) = (color.WithAlpha(0.7f), 1);
        root.Picture(0, 0, art, 0.62f);
        return root;
    }
}
