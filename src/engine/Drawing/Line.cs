namespace Quorvane.Engine;

/// <summary>A drawn way through points in the world, or on its object.</summary>
public sealed class Line : Drawable
{
    public List<Vector3> Points { get; } = [];

    /// <summary>Whether the points are given on the object, and follow it.</summary>
    public bool Local { get; set; }

    /// <summary>Multiplies the thickness of the art, which runs along its longer side; 1 unit without art.</summary>
    public float Width { get; set; } = 1;
    public Color EndColor { get; set; } = Color.White;
    public Art? Art { get; set; }

    /// <summary>How often the art repeats over the whole line, and how far it is shifted.</summary>
    public float Tiling { get; set; } = 1;
    public float Offset { get; set; }

    public override Rect Bounds
    {
        get
        {
            if (Points.Count < 2)
                return Rect.Around(Position.XY(), Vector2.Zero);
            var half = new Vector2(Width * Ribbon.Thickness(Art) / 2);
            var bounds = new Rect(Place(0), Place(0));
            for (var i = 1; i < Points.Count; i++)
                bounds = bounds.With(new Rect(Place(i), Place(i)));
            return new Rect(bounds.Min - half, bounds.Max + half);
        }
    }

    internal override void Draw(DrawList list, in View view)
    {
        if (Points.Count < 2 || Width <= 0 || !view.Sees(Bounds) || !Begin(out var style, view))
            return;
        var way = Ribbon.Points(Points.Count);
        for (var i = 0; i < way.Length; i++)
            way[i] = Place(i);
        var width = Width * Ribbon.Thickness(Art);
        Ribbon.Draw(list, view, style, Art, way, (width, width), (Color.Faded(Fade), (Color * EndColor).Faded(Fade)), Tiling, Offset);
    }

    Vector2 Place(int index) => (Local ? Object.ToWorld(Points[index]) : Points[index]).XY();
}
