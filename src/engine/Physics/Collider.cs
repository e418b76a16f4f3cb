namespace Quorvane.Engine;

/// <summary>A shape that others can touch, hit or press. It follows its object and is never pushed.</summary>
public abstract class Collider : Component
{
    static int numbers;

    internal readonly int Number = ++numbers;
    internal Shape Shape;
    internal bool Stale = true;

    /// <summary>Where it is filed while it is active.</summary>
    internal LayerGrid? Grid;
    internal int MemberIndex = -1, HearerIndex = -1, Cell = -1, Life;
    internal Collider? NextInCell, LastInCell, NextOnObject;
    internal List<Contact>? Touching;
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
        set
        {
            hears = value;
            Contacts.Note(this);
        }
    }

    /// <summary>In the world.</summary>
    public Rect Bounds => Fresh().Bounds;

    internal ref readonly Shape Fresh()
    {
        if (Stale)
        {
            Stale = false;
            var place = Object.Position;
            Shape = Measure(offset == Vector2.Zero ? new Vector2(place.X, place.Y) : Object.ToWorld(offset.WithZ()).XY(), Object.WorldScale);
        }
        return ref Shape;
    }

    internal void Shift(Vector2 to)
    {
        if (offset == Vector2.Zero)
            Shape.Centre = to;
        else
            Stale = true;
    }

    internal override void ActivityChanged(bool active)
    {
        if (active)
            Physics.Add(this);
        else
            Physics.Remove(this);
    }

    private protected abstract Shape Measure(Vector2 centre, Vector2 scale);

    private protected void ShapeChanged()
    {
        Stale = true;
        if (On)
            Physics.Note(this);
    }
}
