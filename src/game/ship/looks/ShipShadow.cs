/*
 * Hangs one shadow on the controller and gives it the angle, scale and portrait of the ship that
 * flies. Cast builds it; OnLate compares ship.player with the last one seen and calls Follow on a
 * change, so parts are looked up only then.
 */
using Quorvane.Enemies;

namespace Quorvane.Ship;

/// <summary>The shadow of whichever ship flies; none where there is no ground. It folds and leans with the ship.</summary>
public sealed class ShipShadow : Component
{
    const float Size = 0.9f, Alpha = 0.34f;

    static readonly Vector3 offset = new(0.46f, -0.7f, 0);

    Player_Controller ship = null!;
    Sprite picture = null!;
    SceneObject? flying, skeleton, hull;

    public static void Cast(Player_Controller ship)
    {
        var on = new SceneObject("shadow", ship.Object) { LocalPosition = offset, Layer = Layer.Default };
        on.Add<SortGroup>().Order = -1;
        var shadow = on.Add<ShipShadow>();
        shadow.ship = ship;
        shadow.picture = on.Add<Sprite>();
        shadow.picture.Color = Color.Black.WithAlpha(Alpha);
    }

    public override void OnLate()
    {
        if (ship.player != flying)
            Follow(ship.player);
        // Enabled implies a skeleton, which is why the lines below use it unchecked; a ship
        // without a hull counts as scale 1.
        picture.Enabled = skeleton is { ActiveInTree: true } && MapController.HasGround;
        if (!picture.Enabled)
            return;
        Angle = skeleton!.Angle;
        Scale = skeleton.WorldScale * (hull?.Scale ?? Vector2.One) * Size;
    }

    void Follow(SceneObject? next)
    {
        flying = next;
        skeleton = next?.Find("skeleton");
        hull = skeleton?.Find("hull");
        // Without a Player_Attack the picture keeps its last art.
        if (next?.Get<Player_Attack>() is { } weapon)
            picture.Art = Assets.Get<Art>($"ships/{weapon.id}/portrait");
    }
}
