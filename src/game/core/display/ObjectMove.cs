/*
 * Runs one routine, Move, which the public methods start through Begin with their own delay, time
 * limit and way of ending. Begin stops the move before it, so the callback of a replaced move
 * isn't called.
 */
namespace Quorvane.Core;

/// <summary>Moves its object to a target and tells when it is there. A new request replaces the one before.</summary>
public sealed class ObjectMove : Component
{
    public float speed = 10;

    Routine moving;

    public void SetMoveToTarget(Vector3 start, SceneObject target, Action? ended) =>
        Begin(start, Move(target, target.Position, 0, float.MaxValue, true, ended));

    public void SetMoveToTargetDelay(Vector3 start, SceneObject target, float delay, Action? ended) =>
        Begin(start, Move(target, target.Position, delay, float.MaxValue, true, ended));

    /// <summary>Chases the target for that many seconds, whether it is reached or not.</summary>
    public void SetMoveToTarget(Vector3 start, SceneObject target, float timeOut, Action? ended) =>
        Begin(start, Move(target, target.Position, 0, timeOut, false, ended));

    public void SetMoveToPosition(Vector3 start, Vector3 target, Action? ended) => Begin(start, Move(null, target, 0, float.MaxValue, true, ended));

    void Begin(Vector3 start, IEnumerable<Wait> move)
    {
        moving.Stop();
        // Placed before it is shown, so that it doesn't appear at its old place.
        Position = start;
        SetActive(true);
        moving = StartRoutine(move);
    }

    IEnumerable<Wait> Move(SceneObject? target, Vector3 place, float delay, float timeOut, bool endsThere, Action? ended)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // Counted only after the delay. With float.MaxValue the limit is out of reach, and arrival
        // alone ends the move.
        var until = Time.Now + timeOut;
        while (!Time.Reached(until))
        {
            // If the target vanishes, the last known place stays the goal.
            if (Exists(target))
                place = target!.Position;
            // Checked before the step, so a move that starts at its goal ends without waiting a
            // frame.
            if (endsThere && Maths.Same(Position, place))
                break;
            Position = Maths.MoveTowards(Position, place, speed * Time.Delta);
            yield return Wait.Frame;
        }
        ended?.Invoke();
    }
}
