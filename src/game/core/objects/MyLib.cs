namespace Quorvane.Core;

/// <summary>Small things to do with scene objects and all that hangs on them. As a component it only carries <see cref="MoveFolow"/>.</summary>
public sealed class MyLib : Component
{
    const float Arrived = 0.1f;

    /// <summary>In megabytes.</summary>
    public static long SystemMemory => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;

    public static bool CheckDevice() => SystemMemory > 1000 && App.GraphicsMemory > 512;

    public static double Factorial(int n) => n < 2 ? 1 : n * Factorial(n - 1);
    public static float Combination(int k, int n) => (float)(Factorial(n) / (Factorial(k) * Factorial(n - k)));

    public static void FadeOpacity(SceneObject target, float alpha) => All<Drawable>(target).ForEach(part => part.Color = part.Color.WithAlpha(alpha));
    public static void TintColor(SceneObject target, Color color) => All<Drawable>(target).ForEach(part => part.Color = color);

    /// <summary>Gives all parts the effects of a model.</summary>
    public static void ChangeMatetiral(SceneObject target, Drawable model) =>
        All<Drawable>(target).ForEach(part => (part.Grey, part.White, part.Glow, part.HitColor) = (model.Grey, model.White, model.Glow, model.HitColor));

    /// <summary>Draws all pictures that much later than they were built to be.</summary>
    public static void SetLayer(SceneObject target, int layer) =>
        All<Sprite>(target).ForEach(part => part.Order = (PropertiesObject.Of(part.Object).layer ??= part.Order) + layer);

    /// <summary>Turns an object's right side towards a place, and gives the angle.</summary>
    public static float LookAt(SceneObject current, Vector3 target, float angleOffset) =>
        current.Angle = Maths.AngleOf((target - current.Position).XY()) + angleOffset;

    /// <summary>Lays an object from one place to another.</summary>
    /// <param name="pivot">Whether its origin is its middle.</param>
    /// <param name="isScale">Whether it is stretched; it is one unit long at scale 1.</param>
    public static void Connect(SceneObject fill, Vector3 start, Vector3 end, float angleOffset, bool pivot, bool isScale)
    {
        fill.Position = pivot ? (start + end) / 2 : start;
        LookAt(fill, end, angleOffset);
        if (isScale)
            fill.Scale = fill.Scale with { X = Vector3.Distance(start, end) };
    }

    /// <summary>The first hidden object of a list, else a new one, which joins the list while there is room.</summary>
    public static SceneObject PullingObject(List<SceneObject> list, Func<SceneObject> source, bool active = true, int most = int.MaxValue)
    {
        if (list.Find(one => Exists(one) && !one.ActiveSelf) is not { } taken)
        {
            taken = source();
            if (PropertiesObject.Of(taken).pulling = list.Count < most)
                list.Add(taken);
        }
        taken.SetActive(active);
        return taken;
    }

    /// <summary>Leads an object after another until it is there, the other is gone or the condition ends.</summary>
    /// <param name="smooth">Whether the speed is a share of the way instead of units.</param>
    public static void MoveFolow(
        SceneObject current, SceneObject target, float speed, bool smooth, Action<SceneObject>? afterMove = null, Func<bool>? condition = null)
    {
        Stop(current);
        (current.Get<MyLib>() ?? current.Add<MyLib>()).StartRoutine(Follow());

        IEnumerable<Wait> Follow()
        {
            while (condition?.Invoke() != false && Exists(target) && Vector3.Distance(current.Position, target.Position) > Arrived)
            {
                var step = speed * Time.Delta;
                current.Position = smooth ? Maths.Lerp(current.Position, target.Position, step) : Maths.MoveTowards(current.Position, target.Position, step);
                yield return Wait.Frame;
            }
            afterMove?.Invoke(target);
        }
    }

    public static void Stop(SceneObject current) => current.Get<MyLib>()?.StopRoutines();

    public static bool HasCollider(string nameObject, Vector2 position) => CollidersAt(position).Exists(one => one.Object.Name == nameObject);
    public static T? GetTypeOnPosition<T>(Vector2 position) where T : class => CollidersAt(position).Find(one => one.Get<T>() != null)?.Get<T>();

    /// <summary>The place that lies a distance behind the target.</summary>
    public static Vector2 GetOutSide(Vector2 position, Vector2 target, float distance) => GetPosPlugin.GetPosOutAB(position, target, distance);

    static List<Collider> CollidersAt(Vector2 position)
    {
        var found = new List<Collider>();
        Physics.AllAt(position, Layer.All, found);
        return found;
    }

    static List<T> All<T>(SceneObject target) where T : class
    {
        var parts = new List<T>();
        target.GetAll(parts, true);
        return parts;
    }
}
