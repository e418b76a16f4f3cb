namespace Quorvane.Bosses;

/// <summary>
/// Makes what hurts the ship by touch: a collider on the default layer that hears the ship alone. All bosses make theirs here,
/// so that what their touches cost can be compared.
/// </summary>
public static class Hazards
{
    /// <summary>What the first moment of a touch costs, and each physics step of it, before the run makes them stronger.</summary>
    public readonly record struct Cost(float Enter, float Stay = 0);

    /// <summary>Blades, claws and thorns: about one bullet, and it pays to get out of them.</summary>
    public static readonly Cost Blade = new(220, 3);

    /// <summary>What runs over the ship and is gone: crests, strikes, lightning.</summary>
    public static readonly Cost Blow = new(280);

    /// <summary>Meteors come by the dozen.</summary>
    public static readonly Cost Rock = new(160);

    public static BoxCollider AddBox(SceneObject on, Vector2 size, Cost cost) => Arm(AddBox(on, size), cost);

    /// <summary>Without a cost: for those that bring their own way to hurt.</summary>
    public static BoxCollider AddBox(SceneObject on, Vector2 size)
    {
        var box = Listen<BoxCollider>(on);
        box.Size = size;
        return box;
    }

    public static CircleCollider AddCircle(SceneObject on, float radius, Cost cost) => Arm(AddCircle(on, radius), cost);

    public static CircleCollider AddCircle(SceneObject on, float radius)
    {
        var circle = Listen<CircleCollider>(on);
        circle.Radius = radius;
        return circle;
    }

    static T Listen<T>(SceneObject on) where T : Collider, new()
    {
        on.Layer = Layer.Default;
        var collider = on.Add<T>();
        collider.Hears = Layer.Player;
        return collider;
    }

    static T Arm<T>(T collider, Cost cost) where T : Collider
    {
        var contact = collider.Add<Boss6_Sword>();
        (contact.enterDamage, contact.stayDamage) = cost;
        return collider;
    }
}
