/*
 * Registers a builder for each coin and each entry of DropTable.listItems. Build puts the logic on
 * the root and the pictures on a child, and hands the same Item_Movement to Sub_Item, which steers
 * it, and to LootShow, which reads it.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The templates of all pick-ups.</summary>
static class PickUps
{
    const float Reach = 0.35f;

    /// <summary>
    /// Items_Manager scatters the first two by these same numbers, so they must change together.
    /// </summary>
    static readonly int[] coins = [70001, 70002, 70011];
    static readonly Color gold = Color.Hex("FFD84F"), green = Color.Hex("6BF08A"), cyan = Color.Hex("5CE3FF");

    [Registers]
    static void Register()
    {
        foreach (var id in coins)
            Templates.Add(id, () => Build(id, true));
        foreach (var id in DropTable.listItems)
            Templates.Add(id, () => Build(id, false));
    }

    static SceneObject Build(int id, bool isCoin)
    {
        var root = new SceneObject(id.ToString()) { Layer = Layer.Item, Tag = Tag.Item };
        root.Add<ObjectPool>().id = id;
        var item = root.Add<Sub_Item>();
        item.movementScript = root.Add<Item_Movement>();
        item.movementScript.isCoin = isCoin;
        root.Add<CircleCollider>().Radius = Reach;
        root.Add<Effect_Timer>().poolType = PoolTypes.Border;

        var show = root.Add<LootShow>();
        show.motion = item.movementScript;
        // LootShow lifts only this child, so the root and its collider stay on the ground during
        // the hop.
        show.hopping = new SceneObject("hopping", root);
        var halo = Draw(show.hopping, "effects/halo", 0);
        (halo.Glow, halo.Size) = (1, new Vector2(isCoin ? 1 : 1.6f));
        // The first match wins: 70006 is green, coins, 70005 and 70009 are gold, and the rest
        // cyan.
        halo.Color = (id == 70006 ? green : isCoin || id is 70005 or 70009 ? gold : cyan).WithAlpha(0.4f);
        show.face = Draw(show.hopping, "items/" + id, 1).Object;
        return root;
    }

    static Sprite Draw(SceneObject parent, string art, int order)
    {
        var sprite = new SceneObject(art, parent).Add<Sprite>();
        (sprite.Art, sprite.Order) = (Assets.Get<Art>(art), order);
        return sprite;
    }
}
