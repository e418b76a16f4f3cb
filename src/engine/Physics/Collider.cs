namespace Quorvane.Engine;

/// <summary>A shape that others can touch, hit or press. It follows its object and is never pushed.</summary>
public abstract class Collider : Component
{
    Vector2 offset;
    Layer hears = Layer.All & ~Layer.UI;

    /// <summary>Only two solid ones tell each other of a solid contact; every other pair gets the trigger notices.</summary>
    public bool IsTrigger { get; set; } = true;

    public Vector2 Offset
    {
        get => offset;
        set
        {
            offset = value;
            ShapeChanged();
        }
    }

    /// <summary>Whose contacts this object is told of.</summary>
    public Layer Hears
    {
        get => hears;
        set => hears = value;
    }

    /// <summary>In the world.</summary>
    public Rect Bounds => Physics.BoundsOf(this);

    internal override void ActivityChanged(bool active)
    {
        if (active) Physics.Add(this);
        else Physics.Remove(this);
    }

    private protected void ShapeChanged() => Physics.Changed(this);
}

public sealed class BoxCollider : Collider
{
    Vector2 size = Vector2.One;

    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            ShapeChanged();
        }
    }
}

public sealed class CircleCollider : Collider
{
    float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            ShapeChanged();
        }
    }
}

/// <summary>Where a line met a collider.</summary>
public readonly record struct Hit(Collider Collider, Vector2 Point, float Distance);
