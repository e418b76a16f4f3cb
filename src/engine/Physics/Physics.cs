namespace Quorvane.Engine;

/// <summary>Overlaps, lines and contacts between colliders that code moves.</summary>
public static class Physics
{
    public static Collider? At(Vector2 point, Layer mask) => null;
    public static Collider? InBox(Vector2 centre, Vector2 size, float angle, Layer mask) => null;
    public static Collider? InCircle(Vector2 centre, float radius, Layer mask) => null;
    public static bool Line(Vector2 from, Vector2 to, Layer mask, out Hit first)
    {
        first = default;
        return false;
    }

    public static int AllAt(Vector2 point, Layer mask, List<Collider> into, int max = int.MaxValue) => 0;
    public static int AllInBox(Vector2 centre, Vector2 size, float angle, Layer mask, List<Collider> into, int max = int.MaxValue) => 0;
    public static int AllInCircle(Vector2 centre, float radius, Layer mask, List<Collider> into, int max = int.MaxValue) => 0;
    public static int AllOnLine(Vector2 from, Vector2 to, Layer mask, List<Hit> into, int max = int.MaxValue) => 0;

    internal static Rect BoundsOf(Collider collider) => Rect.Around(collider.Position.XY() + collider.Offset, Vector2.One);
    internal static void Moved(SceneObject moved) { }
    internal static void Add(Collider collider) { }
    internal static void Remove(Collider collider) { }
    internal static void Changed(Collider collider) { }
    internal static void Notify() { }
    internal static void Clear() { }
}
