namespace Quorvane.Core;

/// <summary>Lets the content of the view beside it drift, faster and faster up to a speed, once the player has left it alone.</summary>
public sealed class ScrollView_AutoScroll : Component
{
    public float speed = 1, timeDelay = 1;

    ScrollView? scrollView;
    float sincePress, pace;

    public override void OnLate()
    {
        if (Input.PointerDown)
            sincePress = pace = 0;
        if (Input.PointerHeld || sincePress <= timeDelay)
        {
            sincePress += Time.Delta;
            return;
        }
        (scrollView ??= Get<ScrollView>()!).Shift(pace * Time.Delta);
        if (pace < speed)
            pace += Time.Delta;
    }
}
