/*
 * Each frame works out the position afresh from the time since the last enabling; the home
 * position is taken only once, so enabling again restarts the cycle from the same place.
 */
namespace Quorvane.Enemies;

/// <summary>Moves its object out and back again, with a rest at both ends.</summary>
public sealed class Shuttle : Component
{
    public Vector2 way;
    public float moveTime = 1, restTime = 1;

    Vector3? home;
    float since;

    public override void OnEnable()
    {
        home ??= LocalPosition;
        since = Time.Now;
    }

    public override void OnFrame()
    {
        var t = (Time.Now - since) % (2 * (moveTime + restTime));
        // With both times 1, t = 0.5 gives -0.5, clamped to home; 2.5 gives 1.5, clamped to the
        // far end; 3.5 gives 0.5, halfway back.
        var share = t < restTime + moveTime ? (t - restTime) / moveTime : 1 - (t - 2 * restTime - moveTime) / moveTime;
        share = Math.Clamp(share, 0, 1);
        LocalPosition = home!.Value + (way * (share * share * (3 - 2 * share))).WithZ();
    }
}
