namespace Quorvane.Combat;

/// <summary>Does the same thing again and again, so that one can look at it.</summary>
sealed class Repeater : Component
{
    public Action act = null!;
    public float pause = 1;

    float next;

    public override void OnPhysics()
    {
        if (!Time.Reached(next))
            return;
        next = Time.Now + pause;
        act();
    }
}
