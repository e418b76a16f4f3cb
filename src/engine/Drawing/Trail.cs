/*
 * Records where its object has been and draws a ribbon through those points. Advance drops points
 * that are too old and adds the present place once it is far enough from the last; Draw joins them
 * to the object. The points lie in a ring of two parallel arrays, oldest at first, and Place turns
 * an age index into a slot.
 */
namespace Quorvane.Engine;

/// <summary>What an object leaves behind when it moves; empty at each activation. It exists only where somebody looks.</summary>
public sealed class Trail : VisualEffect
{
    /// <summary>
    /// Least distance between neighbouring points, so a resting object doesn't pile them up.
    /// </summary>
    const float Apart = 0.05f;

    Vector2[] places = new Vector2[16];
    double[] times = new double[16];
    int first, count;

    /// <summary>Seconds until a point is gone.</summary>
    public float Life { get; set; } = 0.3f;

    /// <summary>At the object; the trail runs out in a point.</summary>
    public float Width { get; set; } = 0.2f;
    public Art? Art { get; set; }
    public float Offset { get; set; }

    public override Rect Bounds
    {
        get
        {
            var here = Position.XY();
            var bounds = new Rect(here, here);
            for (var i = 0; i < count; i++)
                bounds = bounds.With(new Rect(Place(i), Place(i)));
            return new Rect(bounds.Min - new Vector2(Width / 2), bounds.Max + new Vector2(Width / 2));
        }
    }

    public void Clear() => count = 0;

    internal override void Activating() => Clear();

    internal override void Advance()
    {
        // Times rise from the oldest on, so the search can stop at the first point still alive.
        while (count > 0 && Time.Exact - times[first] > Life)
            Forget();
        var here = Position.XY();
        if (count > 0 && Vector2.DistanceSquared(here, Place(count - 1)) < Apart * Apart)
            return;
        if (count == places.Length)
            Grow();
        // The slot after the newest, wrapped round: with 16 slots, first at 14 and count 3, it is
        // slot 1.
        var next = (first + count++) % places.Length;
        (places[next], times[next]) = (here, Time.Exact);
    }

    internal override void Draw(DrawList list, in View view)
    {
        if (count == 0 || !view.Sees(Bounds) || !Begin(out var style, view))
            return;
        // The ribbon starts at the object itself and goes back in time, so the oldest point comes
        // last, where width and alpha reach 0.
        var way = Ribbon.Points(count + 1);
        way[0] = Position.XY();
        for (var i = 0; i < count; i++)
            way[count - i] = Place(i);
        Ribbon.Draw(list, view, style, Art, way, (Width, 0), (Color.Faded(Fade), Color.WithAlpha(0)), 1, Offset);
    }

    Vector2 Place(int index) => places[(first + index) % places.Length];

    void Forget()
    {
        first = (first + 1) % places.Length;
        count--;
    }

    /// <summary>
    /// Call it only when the ring is full: the old length is taken to be count. Copying oldest
    /// first unrolls the ring, so first can return to 0.
    /// </summary>
    void Grow()
    {
        var (oldPlaces, oldTimes) = (places, times);
        places = new Vector2[count * 2];
        times = new double[count * 2];
        for (var i = 0; i < count; i++)
            (places[i], times[i]) = (oldPlaces[(first + i) % count], oldTimes[(first + i) % count]);
        first = 0;
    }
}
