/*
 * Adds each finished sideways swipe to the way still to go and walks that off at Speed, so quick
 * swipes add up and opposite ones cancel out.
 */
namespace Quorvane.Core;

/// <summary>Walks one unit to the side for each swipe.</summary>
public sealed class swipeTest : PointerWidget
{
    const float ShortestSwipe = 1, Speed = 0.5f;

    float way;

    protected override void Follow()
    {
        var swipe = PointerAt - PressedAt;
        // A swipe of (2, 1) counts; (2, -3) is more upright than sideways and doesn't.
        if (Input.PointerUp && Math.Abs(swipe.X) > Math.Max(ShortestSwipe, Math.Abs(swipe.Y)))
            way += Math.Sign(swipe.X);
        var step = Maths.MoveTowards(0, way, Speed * Time.Delta);
        way -= step;
        Position += new Vector3(step, 0, 0);
    }
}
