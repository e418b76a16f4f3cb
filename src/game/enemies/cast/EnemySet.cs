using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>The components and parts that every enemy, boss and boss part has. To be used while a template is built.</summary>
public static class EnemySet
{
    const float BarGap = 0.25f, BarHeight = 0.12f;

    static readonly Color barBack = Color.Hex("140A1C"), barFill = Color.Hex("E2402F");

    /// <summary>An enemy with the plain entrance and end.</summary>
    public static SceneObject Make(string name, int id) => Make<Enemy_Appear, Enemy_Destroy>(name, id);

    /// <typeparam name="TAppear">Its entrance: the director of a boss.</typeparam>
    /// <typeparam name="TDestroy">Its end.</typeparam>
    public static SceneObject Make<TAppear, TDestroy>(string name, int id) where TAppear : Enemy_Appear, new() where TDestroy : Enemy_Destroy, new()
    {
        var root = new SceneObject(name) { Layer = Layer.Enemy };
        Equip(root, id, typeof(TAppear), typeof(TDestroy));
        root.Add<SortGroup>();
        return root;
    }

    /// <summary>Makes an object an enemy. Parts of bosses are enemies of their own, with id 0.</summary>
    public static void Equip(SceneObject on, int id, Type appear, Type destroy)
    {
        var pooled = on.Add<ObjectPool>();
        (pooled.id, pooled.singleUse) = (id, EnemyIds.IsBossOrMiniBoss(id));
        on.Add<Enemy_Sub>();
        on.Add<Enemy_Controller>();
        on.Add<Enemy_Datas>();
        on.Add<Enemy_Health>();
        on.Add(appear);
        on.Add<Enemy_Physics>().autoCacheColliders = true;
        on.Add<Enemy_Movement>().parentRotate = on;
        on.Add<Enemy_Display>();
        on.Add(destroy);
        on.Add<Enemy_Burned>();
        on.Add<Enemy_Stun>();
        on.Add<AutoHideCollider2D>().parent = on;
    }

    /// <summary>The part that is seen, turned and hit. The first one also is where explosions appear.</summary>
    /// <param name="share">How much of the picture counts as a hit.</param>
    public static SceneObject AddBody(SceneObject root, Art? art, float scale, float share, Tag tag)
    {
        var body = new SceneObject("body", root) { Scale = new Vector2(scale), Tag = tag };
        var sprite = body.Add<Sprite>();
        sprite.Art = art;
        var size = art?.Size ?? Vector2.One;
        if (MathF.Abs(size.X - size.Y) < 0.1f)
            body.Add<CircleCollider>().Radius = size.X * share / 2;
        else
            body.Add<BoxCollider>().Size = size * share;
        body.Add<Obj_Collider>().rootTransform = root;
        root.Get<Enemy_Movement>()!.parentRotate = body;
        root.Get<Enemy_Display>()!.hitableRenderers = [sprite];
        return body;
    }

    /// <param name="above">Height over the middle of the enemy.</param>
    public static void AddBar(SceneObject root, float above)
    {
        var display = root.Get<Enemy_Display>()!;
        var bar = new SceneObject("bar", new SceneObject("holder", root)) { LocalPosition = new Vector3(0, above + BarGap, 0) };
        Paint(bar, barBack, display.size + new Vector2(BarHeight / 2), 20);
        display.hpProgressBarRenderer = Paint(new SceneObject("fill", bar), barFill, display.size, 21);
    }

    static Sprite Paint(SceneObject on, Color color, Vector2 size, int order)
    {
        var sprite = on.Add<Sprite>();
        (sprite.Art, sprite.Color, sprite.Size, sprite.Order) = (Assets.Get<Art>("ui/white"), color, size, order);
        return sprite;
    }
}
