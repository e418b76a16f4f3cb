/*
 * Registers two pooled templates: the escort ship, with its collider, flames, hull and health bar,
 * and a sign with the challenge's name and short text. The builders wire the parts that
 * ShipProtect works with, its physics, renderers and bar, by hand, so a part replaced here must be
 * assigned again.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>The escort ship, and the sign that says what it is about.</summary>
static class EscortTemplates
{
    const float BarHeight = 1.75f, BarBorder = 0.06f, SignTime = 3;

    static readonly Vector2 body = new(1.5f, 2.4f), bar = new(2.2f, 0.14f);
    static readonly Vector3 nozzle = new(0.25f, -1.24f, 0);

    [Registers]
    static void Register()
    {
        // The numbers are repeated as pool ids inside the builders and must stay equal to them.
        Templates.Add(90039, BuildShip);
        Templates.Add(90040, BuildSign);
    }

    static SceneObject BuildShip()
    {
        var root = new SceneObject("escort") { Layer = Layer.Player };
        root.Add<ObjectPool>().id = 90039;
        root.Add<SortGroup>();
        var ship = root.Add<ShipProtect>();
        root.Add<Sub_ShipProtect>();
        ship.physicsScript = root.Add<Ship_Physics>();
        // The ship sits on the player's layer, while its trigger box listens for the enemy layer.
        var box = root.Add<BoxCollider>();
        (box.Size, box.IsTrigger, box.Hears) = (body, true, Layer.Enemy);
        root.Add<Obj_Collider>().rootTransform = root;

        // The side mirrors the nozzle: X becomes -0.25 and then 0.25.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The tuple's targets are evaluated from left to right, so Add has made the sprite by
            // the time Get looks for it.
            var flame = new SceneObject("flame", new SceneObject("nozzle", root) { LocalPosition = nozzle with { X = side * nozzle.X } });
            (flame.Add<Sprite>().Art, flame.Get<Sprite>()!.Glow) = (Assets.Get<Art>("effects/flame"), 1);
            flame.Add<ShipFlame>().nozzle = 0;
        }
        var hull = new SceneObject("hull", root).Add<Sprite>();
        hull.Art = Assets.Get<Art>("road/escort");
        ship.hitableRenderers = [hull];

        var frame = new SceneObject("bar", root) { LocalPosition = new Vector3(0, BarHeight, 0) };
        // The border is added to the whole size, so 2.2 by 0.14 becomes 2.26 by 0.2, which leaves
        // 0.03 showing on each side of the fill.
        Paint(frame, Palette.Night, bar + new Vector2(BarBorder));
        // The assignment inside the call gives the ship the same full size that the fill is
        // painted with.
        ship.hpProgressBarRenderer = Paint(new SceneObject("fill", frame), Palette.Cyan, ship.size = bar);
        return root;
    }

    static SceneObject BuildSign()
    {
        var root = new SceneObject("sign");
        root.Add<ObjectPool>().id = 90040;
        root.Add<Sub_Effect>();
        // The sign gets a lifetime of 3, whereas the ship has no timer.
        root.Add<Effect_Timer>().SetLifeTime(SignTime);
        root.Add<SortGroup>().Order = 1;
        var rig = Rigs.Build("sign", root).Node("body");
        rig.Text(0, 0.55f, "txt_challange_name_0", TextStyles.Title, 9);
        rig.Text(0, -0.45f, "txt_challange_short_0", TextStyles.BattleNumber, 4.4f);
        return root;
    }

    static Sprite Paint(SceneObject on, Color color, Vector2 size)
    {
        var sprite = on.Add<Sprite>();
        (sprite.Art, sprite.Color, sprite.Size) = (Assets.Get<Art>("ui/white"), color, size);
        return sprite;
    }
}
