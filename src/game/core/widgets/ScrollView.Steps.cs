namespace Quorvane.Core;

// The view as a carousel: equal steps, counted from where the content was built, of which one is in the middle.
public sealed partial class ScrollView
{
    const float StepSpeed = 5;

    /// <summary>Whether the content settles on a step when the finger lets go.</summary>
    public bool fixedStep;

    /// <summary>The least square of the finger's last way that counts as a flick to the next step.</summary>
    public float forceScroll = 0.2f;

    /// <summary>Hear the place and the number of each step that a glide brings to the middle.</summary>
    public Action<Vector3>? onLookCenter;
    public Action<int>? onCenter;

    float step = 1;
    int centred;

    public float distanceStep
    {
        get => step;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegativeOrZero(value);
            step = value;
        }
    }

    public void MoveToIndex(int index)
    {
        StopMotions();
        MoveViewPort(PlaceOfStep(index), StepSpeed);
    }

    public void MoveToHome() => MoveToIndex(0);

    /// <summary>Glides to a place given in the measures of the view.</summary>
    public void MoveViewPort(Vector3 point, float speed)
    {
        if (ActiveInTree)
            Glide(InBounds(Axis * point.XY()), speed, 0);
    }

    Vector3 PlaceOfStep(int index) => viewPortStartPos - (Axis * (step * index)).WithZ();
    int StepAt(Vector2 place) => (int)Maths.Round(Vector2.Dot(viewPortStartPos.XY() - place, Axis) / step);

    void Settle(Vector2 flick) => MoveToIndex(StepAt(flick.LengthSquared() < forceScroll ? Place() : Place() + Vector2.Normalize(flick) * step));

    void ReportStep()
    {
        var now = StepAt(Place());
        if (now == centred)
            return;
        centred = now;
        onLookCenter?.Invoke(PlaceOfStep(now));
        onCenter?.Invoke(now);
    }
}
