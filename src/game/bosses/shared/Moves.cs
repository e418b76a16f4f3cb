namespace Quorvane.Bosses;

/// <summary>The scripted flights of bosses and their parts: a step in each frame, never past the goal.</summary>
static class Moves
{
    /// <summary>To a point of the world, at the depth that it has.</summary>
    public static IEnumerable<Wait> To(SceneObject mover, Vector2 goal, float speed)
    {
        for (var isThere = mover.Position.XY() == goal; !isThere;)
        {
            isThere = Step(mover, goal, speed);
            yield return Wait.Frame;
        }
    }

    /// <summary>To a place that may move meanwhile.</summary>
    public static IEnumerable<Wait> After(SceneObject mover, SceneObject goal, float speed)
    {
        while (!Step(mover, goal.Position.XY(), speed))
            yield return Wait.Frame;
    }

    /// <summary>To a point below the same parent.</summary>
    public static IEnumerable<Wait> Beside(SceneObject mover, SceneObject point, float speed, float delay = 0, Action? arrived = null)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        while (!Maths.Same(mover.LocalPosition, point.LocalPosition))
        {
            mover.LocalPosition = Maths.MoveTowards(mover.LocalPosition, point.LocalPosition, speed * Time.Delta);
            yield return Wait.Frame;
        }
        arrived?.Invoke();
    }

    public static IEnumerable<Wait> Grow(SceneObject thing, float scale, float speed, float delay = 0)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        while (thing.Scale.X != scale)
        {
            thing.Scale = new Vector2(Maths.MoveTowards(thing.Scale.X, scale, speed * Time.Delta));
            yield return Wait.Frame;
        }
    }

    static bool Step(SceneObject mover, Vector2 goal, float speed)
    {
        var place = Maths.MoveTowards(mover.Position.XY(), goal, speed * Time.Delta);
        mover.Position = place.WithZ(mover.Position.Z);
        return place == goal;
    }
}
