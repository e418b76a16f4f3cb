namespace Quorvane.Core;

/// <summary>Flies an icon along a curve to a counter and hides it there.</summary>
public sealed class EffectMove : Component
{
    const float UnitsPerSpeed = 0.1f, StartAlpha = 0.5f, AlphaShare = 2.5f;

    public Action? onEnd;

    readonly List<Vector3> route = [];

    public void Move(Vector3 positionMediate, SceneObject end, float speed) => StartRoutine(MoveControl(positionMediate, end, Math.Max(1, speed)));

    IEnumerable<Wait> MoveControl(Vector3 scatter, SceneObject end, float speed)
    {
        // All at the depth of the counter, which the icon could otherwise only reach slowly.
        var goal = end.Position;
        GetPosPlugin.GetLisPosBezier([Position with { Z = goal.Z }, scatter with { Z = goal.Z }, goal], route, speed * UnitsPerSpeed);
        var picture = Get<Sprite>()!;
        var alpha = StartAlpha;
        for (var i = 0; i < route.Count; i += (int)speed)
        {
            picture.Color = Color.White.WithAlpha(Math.Min(1, alpha));
            alpha += AlphaShare / route.Count;
            Position = route[i];
            yield return Wait.Frame;
        }
        while (Exists(end) && !Maths.Same(Position, end.Position))
        {
            Position = Maths.MoveTowards(Position, end.Position, speed * UnitsPerSpeed);
            yield return Wait.Frame;
        }
        onEnd?.Invoke();
        SetActive(false);
    }
}
