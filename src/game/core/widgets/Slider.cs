namespace Quorvane.Core;

/// <summary>A handle on a track, for a value in steps. With one step from 0 to 1 it is a switch.</summary>
public sealed class Slider : PointerWidget
{
    const float HandleDepth = -0.2f, LeastStep = 0.0001f, TapTravel = 0.2f;

    public Sprite? fillRenderer;

    /// <summary>The handle, and the track it runs on.</summary>
    public BoxCollider handleBox = null!, backgroundBox = null!;

    /// <summary>Shown while the value is above a half, and otherwise.</summary>
    public SceneObject? leftObj, rightObj;

    public DirectionSlider directionSlider;

    /// <summary>Hears every value that is written, changed or not.</summary>
    public Action<float>? onChange;
    public float maxValue = 1, step = 0.1f;

    float value;
    Vector2? offset;
    float valueBefore, across;
    bool hasStarted;

    public float Value
    {
        get => value;
        set
        {
            var by = Math.Max(step, LeastStep);
            this.value = by * Maths.Round(value / by);
            onChange?.Invoke(this.value);
            Draw();
        }
    }

    /// <summary>Shows a value without telling anyone.</summary>
    public void Show(float shown)
    {
        var heard = onChange;
        onChange = null;
        Value = shown;
        onChange = heard;
    }

    public float GetValueFromPosition(Vector3 position)
    {
        var (low, high) = Ends();
        return maxValue * (Along(position.XY()) - low) / (high - low);
    }

    public override void OnDisable() => offset = null;

    protected override void Follow()
    {
        if (Input.PointerDown)
        {
            var hit = Touched;
            valueBefore = value;
            offset = hit == handleBox ? PointerAt - handleBox.LocalPosition.XY() : hit == backgroundBox ? Vector2.Zero : null;
        }
        if (offset is not { } grab)
            return;
        if (Input.PointerHeld)
            Value = Math.Clamp(GetValueFromPosition((PointerAt - grab).WithZ()), 0, maxValue);
        else
        {
            offset = null;
            // A tap turns a switch over, wherever on it the finger lands.
            if (IsSwitch && value == valueBefore && Vector2.Distance(PointerAt, PressedAt) < TapTravel)
                Value = maxValue - value;
        }
    }

    bool IsSwitch => step == maxValue;

    float Along(Vector2 point) => directionSlider == DirectionSlider.horizontal ? point.X : point.Y;

    // Between which places the middle of the handle travels.
    (float, float) Ends()
    {
        var middle = Along(backgroundBox.LocalPosition.XY() + backgroundBox.Offset);
        var way = Along(backgroundBox.Size - handleBox.Size) / 2;
        return (middle - way, middle + way);
    }

    void Draw()
    {
        if (!hasStarted)
        {
            hasStarted = true;
            across = directionSlider == DirectionSlider.horizontal ? handleBox.LocalPosition.Y : handleBox.LocalPosition.X;
        }
        var (low, high) = Ends();
        var share = value / maxValue;
        var along = low + (high - low) * share;
        handleBox.LocalPosition = directionSlider == DirectionSlider.horizontal ? new(along, across, HandleDepth) : new(across, along, HandleDepth);
        if (fillRenderer != null)
            fillRenderer.Fill = Math.Clamp(share, 0, 1);
        leftObj?.SetActive(value > 0.5f);
        rightObj?.SetActive(value <= 0.5f);
    }
}
