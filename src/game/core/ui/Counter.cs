namespace Quorvane.Core;

/// <summary>An icon and a number, which runs to a new value and is a little larger meanwhile.</summary>
public sealed class Counter : Component
{
    const int RunFrames = 30;
    const float Grown = 1.15f;

    public Label label = null!;
    public Sprite icon = null!;

    int shown = -1, from, to;
    int frame = RunFrames;

    /// <summary>Writing lets the number run there; the first value is there at once.</summary>
    public int Value
    {
        get => to;
        set
        {
            if (value == to && shown >= 0)
                return;
            to = value;
            from = shown;
            frame = shown < 0 || !ActiveInTree ? RunFrames : 0;
            if (frame == RunFrames)
                Write(value);
        }
    }

    public override void OnFrame()
    {
        if (frame >= RunFrames)
            return;
        frame++;
        Write((int)(from + (to - (long)from) * frame / RunFrames));
        label.Object.Scale = new Vector2(frame < RunFrames ? Grown : 1);
    }

    public override void OnDisable()
    {
        frame = RunFrames;
        label.Object.Scale = Vector2.One;
        if (shown >= 0)
            Write(to);
    }

    void Write(int value)
    {
        if (shown == value)
            return;
        shown = value;
        label.Set($"{value}");
    }
}
